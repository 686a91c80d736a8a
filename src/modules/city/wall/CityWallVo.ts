import type { Pair } from '#common/cells/pairs.ts';
import { isValue } from '#common/records/copyTab.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import type { TrapType } from './CityWallConst.ts';
import { CityWallUtil } from './CityWallUtil.ts';
import { DefendArmyVo } from './DefendArmyVo.ts';
import type { WallUpdate } from './messages.ts';
import { TrapMakeQueVo, TrapState } from './TrapMakeQueVo.ts';

type Armies = Record<number, DefendArmyVo>;

const numbered = (order: readonly DefendArmyVo[]): Armies =>
  Object.fromEntries(order.map((army, at) => [at + 1, army]));

/** What defends the city: armies and traps. All of it is unset until the server has told of it. */
export class CityWallVo {
  /** Armies, traps defend the city. */
  openDefd: boolean | undefined;
  openTrap: boolean | undefined;
  /** `ArmyOrderType` */
  orderType: number | undefined;
  /** The server's own notes. */
  defendSeting: unknown;
  traps: readonly Pair[] | undefined;
  trapMakeQues: readonly TrapMakeQueVo[] | undefined;
  /** By the position in which they fight. The player moves those of `tempArmys` until he saves or drops their order. */
  armys: Armies = {};
  tempArmys: Armies = {};
  armysLength = 0;

  refreshDatasByService({ ds, ts, rl, def, tr, q, uq, rm, or }: WallUpdate): void {
    if (isValue(ds)) this.openDefd = ds === 1;
    if (isValue(ts)) this.openTrap = ts === 1;
    if (isValue(rl)) this.orderType = rl;
    if (def) this.defendSeting = def;
    if (tr) this.traps = tr;
    if (q) this.trapMakeQues = q.map((record) => new TrapMakeQueVo(record));
    for (const record of uq ?? []) this.updateBatch(record);
    if (rm) this.trapMakeQues = this.trapMakeQues?.filter(({ uid }) => !rm.includes(uid));
    if (!or) return;
    const order = this.isDefArmyPosChanged() ? Object.values(this.tempArmys).map(({ uid }) => uid) : undefined;
    this.armys = Object.fromEntries(or.map(({ k, v }) => [k, new DefendArmyVo(v)]));
    this.armysLength = or.length;
    this.dropOrder();
    if (order) this.keepOrder(order);
  }

  /** News leave alone the order that the player is making. Who has come since then stands behind the others. */
  private keepOrder(order: readonly number[]): void {
    const place = ({ uid }: DefendArmyVo) => (order.includes(uid) ? order.indexOf(uid) : order.length);
    this.tempArmys = numbered(sortedBy(Object.values(this.armys), place));
  }

  private updateBatch(record: NonNullable<WallUpdate['uq']>[0]): void {
    const known = this.trapMakeQues?.find(({ uid }) => uid === record.uid);
    if (known) known.update(record);
    else if (this.trapMakeQues) this.trapMakeQues = [...this.trapMakeQues, new TrapMakeQueVo(record)];
  }

  // ---- armies ----

  /** Whether the player has changed the order of the armies and not saved it. */
  isDefArmyPosChanged(): boolean {
    return Object.entries(this.tempArmys).some(([at, { uid }]) => this.armys[Number(at)]?.uid !== uid);
  }

  /** Moves an army in the order that is not saved yet. */
  moveArmy(from: number, to: number): void {
    const order = Object.values(this.tempArmys);
    order.splice(to - 1, 0, ...order.splice(from - 1, 1));
    this.tempArmys = numbered(order);
  }

  /** Forgets the order that is not saved. */
  dropOrder(): void {
    this.tempArmys = { ...this.armys };
  }

  // ---- traps ----

  getTrapMakeQueVoMarking(): TrapMakeQueVo | undefined {
    return this.trapMakeQues?.find(({ stat }) => stat === TrapState.making);
  }
  getHasTrapMaking(): boolean {
    return !!this.getTrapMakeQueVoMarking();
  }

  getTrapMakeQueVoCanGet(): TrapMakeQueVo | undefined {
    return this.trapMakeQues?.find(({ stat }) => stat === TrapState.ready);
  }
  getHasTrapMakeQueVoCanGet(): boolean {
    return !!this.getTrapMakeQueVoCanGet();
  }

  getTrapCurrNum(kind: TrapType): number {
    return this.traps?.findLast(({ k }) => k === kind)?.v ?? 0;
  }

  /** The kind of which there are fewest; nothing while there is room for none. */
  getTrapInSpace(): TrapType | undefined {
    const room = CityWallUtil.getTrapCapacity();
    const count = (kind: TrapType) => this.getTrapCurrNum(kind);
    return CityWallUtil.kinds
      .filter((kind) => CityWallUtil.getMakeTrapId(kind) > 0 && count(kind) < room)
      .reduce<TrapType | undefined>((few, kind) => (few && count(few) <= count(kind) ? few : kind), undefined);
  }
  getHasTrapSpace(): boolean {
    return this.getTrapInSpace() !== undefined;
  }
}
