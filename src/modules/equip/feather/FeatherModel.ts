import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { FeatherSortType } from './FeatherConst.ts';
import type { FeatherUpdate, SoulRecord, WingRecord } from './messages.ts';
import { FeatherConfVo } from './records/FeatherConfVo.ts';
import { FeatherVo } from './records/FeatherVo.ts';
import { SoulVo } from './records/SoulVo.ts';

interface Sortable {
  readonly id: number;
  readonly quality: number;
  readonly w: number | string;
  readonly star?: number;
  readonly sl?: number;
}

const worn = ({ w }: Sortable) => (w ? 1 : 0);
const bestFirst = (a: Sortable, b: Sortable) =>
  b.quality - a.quality || (b.star ?? 0) - (a.star ?? 0) || (b.sl ?? 0) - (a.sl ?? 0);

const orders: Record<FeatherSortType, (a: Sortable, b: Sortable) => number> = {
  [FeatherSortType.w_up]: (a, b) => worn(b) - worn(a) || bestFirst(a, b),
  [FeatherSortType.w_back]: (a, b) => worn(a) - worn(b) || bestFirst(a, b),
  [FeatherSortType.Enhanced]: (a, b) => a.quality - b.quality || (a.sl ?? 0) - (b.sl ?? 0) || a.id - b.id,
};

/** The player's wings and souls, and the state of his summons. */
export class FeatherModel extends BaseModel {
  readonly featherDict = new Map<string, FeatherVo>();
  readonly soulDict = new Map<string, SoulVo>();
  /** Absent until the first reply. */
  featherConfVo: FeatherConfVo | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(
      ViewConst.HomeBase,
      ViewConst.FeatherMain,
      ViewConst.FeatherBuy,
      ViewConst.FeatherSet,
      ViewConst.FeatherStore,
      ViewConst.FeatherBuySelect,
      ViewConst.FeatherEnhancedView,
    );
  }

  // ---- what the server tells ----

  refreshFeatherDict(records: readonly WingRecord[] | undefined): void {
    if (!records) return;
    this.featherDict.clear();
    this.addFeatherByPack(records);
  }

  refreshSoulDict(records: readonly SoulRecord[] | undefined): void {
    if (!records) return;
    this.soulDict.clear();
    this.addSoulByPack(records);
  }

  /** Only changes what is known: new wings and souls come with the push of changed items. */
  updateFeather(update: FeatherUpdate): void {
    this.updateFeatherConfVo(update);
    this.updateFeatherDict(update.fs);
    this.updateSoulDict(update.ss);
  }

  updateFeatherConfVo(update: FeatherUpdate | undefined): void {
    if (!update) return;
    if (this.featherConfVo) this.featherConfVo.updateData(update);
    else this.featherConfVo = new FeatherConfVo(update);
  }

  updateFeatherDict(records: readonly WingRecord[] | undefined): void {
    for (const record of records ?? []) this.featherDict.get(record.u ?? '')?.update(record);
  }

  updateSoulDict(records: readonly SoulRecord[] | undefined): void {
    for (const record of records ?? []) this.soulDict.get(record.u ?? '')?.update(record);
  }

  addFeatherByPack(records: readonly WingRecord[]): void {
    for (const record of records)
      if (record.u && !this.featherDict.has(record.u)) this.featherDict.set(record.u, new FeatherVo(record));
    this.updateFeatherDict(records);
  }

  addSoulByPack(records: readonly SoulRecord[]): void {
    for (const record of records)
      if (record.u && !this.soulDict.has(record.u)) this.soulDict.set(record.u, new SoulVo(record));
    this.updateSoulDict(records);
  }

  delFeatherByPack(uids: readonly string[]): void {
    for (const uid of uids) this.featherDict.delete(uid);
  }

  delSoulByPack(uids: readonly string[]): void {
    for (const uid of uids) this.soulDict.delete(uid);
  }

  // ---- what screens ask ----

  getFeatherVoByHid = (hero: number): FeatherVo | undefined => this.getFeatherVos().find(({ w }) => w && w === hero);
  getFeatherVoByUid = (uid: string): FeatherVo | undefined => this.featherDict.get(uid);
  getFeatherVos = (onlyFree = false): FeatherVo[] => [...this.featherDict.values()].filter(({ w }) => !(onlyFree && w));
  getStoreFeatherVos = (): FeatherVo[] => this.getFeatherVos(true);

  getSoulVoByUid = (uid: string): SoulVo | undefined => this.soulDict.get(uid);
  getSoulVos = (onlyFree = false): SoulVo[] => [...this.soulDict.values()].filter(({ w }) => !(onlyFree && w));
  getStoreSoulVos = (): SoulVo[] => this.getSoulVos(true);

  /** Also of somebody else's wings, which bring their souls along. */
  getSoulsOf = ({ souls }: FeatherVo): SoulVo[] =>
    souls.flatMap((soul) => (typeof soul === 'string' ? (this.soulDict.get(soul) ?? []) : new SoulVo(soul)));

  sortFeather = <Thing extends Sortable>(list: Thing[], order: FeatherSortType = FeatherSortType.w_up): Thing[] =>
    list.sort(orders[order]);

  /** Wings hold only one soul of each attribute and kind of value. */
  isExistSameType = (wing: FeatherVo, soul: SoulVo): boolean =>
    this.getSoulsOf(wing).some(({ attrId, attrType }) => attrId === soul.attrId && attrType === soul.attrType);

  isCanCallFeather = (): boolean => (this.featherConfVo?.freeNum ?? 0) > 0;
}

registerClass('FeatherModel', FeatherModel);
