import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { dotKeyOf } from '#modules/world/world/rules/WorldGrid.ts';
import { ArmyVo } from './ArmyVo.ts';
import { FightVo } from './FightVo.ts';
import { Lifetime } from './Lifetime.ts';
import { MailConfig, type ReportRow } from './MailConfig.ts';
import { ReportFields } from './ReportFields.ts';
import type { FightRecord, ReportRecord, Spoil } from './wire.ts';

/** A resource that was gained (`type` 1) or lost (2). */
export interface ResourceChange {
  readonly id: number;
  readonly value: number;
  readonly type: 1 | 2;
}

const { SILVER, IRON, STONE, WOOD, FOOD, MEDAL } = ResourceConst;
const resources: readonly number[] = [SILVER, IRON, STONE, WOOD, FOOD, MEDAL];
const isResource = ({ k }: Spoil): boolean => resources.includes(Number(k));

/** The report of a battle, a scout or a gathering. Other modes build it from their own data to use the same screens. */
export class ReportMsg extends ReportFields {
  /** The report stands in the list of saved ones. A copy does not take this over. */
  isCollect = false;
  #life = new Lifetime();
  #armys: readonly ArmyVo[] = [];
  #fightRecords: readonly FightRecord[] | undefined;
  /** Made when first asked for: a box of a thousand reports is listed without any. */
  #fights: readonly FightVo[] | undefined;

  /** From another report it makes a copy. */
  constructor(source: ReportRecord | ReportMsg) {
    super();
    this.update(source);
  }

  /** Keys that the source lacks keep their values. */
  update(source: ReportRecord | ReportMsg): void {
    if (source instanceof ReportMsg) {
      assign<ReportMsg>(this, source, { isCollect: this.isCollect });
      [this.#life, this.#armys] = [source.#life, source.#armys];
      [this.#fightRecords, this.#fights] = [source.#fightRecords, undefined];
      return;
    }
    const { f, armys, ...plain } = source;
    assign<ReportMsg>(this, plain);
    if (plain.ep !== undefined) this.#life = new Lifetime(plain.ep);
    if (armys) this.#armys = armys.map((army) => new ArmyVo(army));
    if (f) [this.#fightRecords, this.#fights] = [f, undefined];
  }

  getFightTop(): readonly FightVo[] | undefined {
    this.#fights ??= this.#fightRecords?.map((fight) => new FightVo(fight));
    return this.#fights;
  }

  getArmys(): readonly ArmyVo[] {
    return this.#armys;
  }

  /** Milliseconds until the server deletes it. */
  getEndTime(): number {
    return this.#life.left;
  }

  /** Milliseconds since it was written. The device's clock may differ from the server's: the life left tells it. */
  getAge(): number {
    return 1000 * MailConfig.getInitValue('mailTime') - this.getEndTime();
  }

  getDotKey(): number | undefined {
    return this.tp && dotKeyOf(this.tp.x, this.tp.y);
  }

  getIsRead(): boolean {
    return !!this.ir;
  }

  setIsRead(isRead: boolean): void {
    this.ir = Number(isRead);
  }

  getSave(): boolean {
    return !!this.is;
  }

  setIsSave(isSaved: boolean): void {
    this.is = Number(isSaved);
  }

  // ---- its words ----

  private template(): ReportRow | undefined {
    return this.imt ? MailConfig.getSysMail(this.getTid()) : MailConfig.getReportData(this.getTid());
  }

  getTitle(): string {
    return this.template()?.title ?? '';
  }

  getContent(): string {
    return this.template()?.content ?? '';
  }

  getImgIcon(): string {
    return this.template()?.icon ?? '';
  }

  /** The content with its values, as markup. */
  getFilledContent(values = this.getFill()): string {
    return StringUtils.format(this.getContent(), values.map(String).map(escapeMarkup));
  }

  // ---- gains and losses ----

  isAllOb(): readonly Spoil[] | undefined {
    return this.ob ?? this.lo;
  }

  /** All gains of the report but merit. */
  isAllTool(): Spoil[] {
    return this.ob?.filter(({ k }) => k !== MEDAL) ?? [];
  }

  /** Merit. */
  getJunGong(): number | undefined {
    return this.ob?.findLast(({ k }) => k === MEDAL)?.v;
  }

  /** 1: the resources that were lost, or else those that were gained. 2: all other things, gained or lost. */
  getFightObtainAndTool(kind: 1): ResourceChange[] | undefined;
  getFightObtainAndTool(kind: 2): Spoil[];
  getFightObtainAndTool(kind: 1 | 2): ResourceChange[] | Spoil[] | undefined {
    const { ob = [], lo = [] } = this;
    if (kind !== 1) return [...ob, ...lo].filter((spoil) => !isResource(spoil));
    if (ob.length + lo.length === 0) return undefined;
    const type = lo.some(isResource) ? 2 : 1;
    return (type === 2 ? lo : ob)
      .filter(isResource)
      .map(({ k, v }): ResourceChange => ({ id: Number(k), value: v, type }));
  }
}
