import type { Pair } from '#common/cells/pairs.ts';
import { toNumbers, toPair } from '#common/cells/pairs.ts';
import { rowsOf, settingsOf } from '#common/cells/tables.ts';
import { product } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { getBuildDataByLv } from '#modules/build/build/tables/levels.ts';
import type { Ladder } from '../strengthen/levelRules.ts';
import { climb } from '../strengthen/levelRules.ts';
import { salePrice } from '../strengthen/salePrice.ts';
import { FeatherItemType, FeatherShowType } from './FeatherConst.ts';
import { summonPrice } from './FeatherRules.ts';
import type { SoulRecord, WingRecord } from './messages.ts';
import { FeatherVo } from './records/FeatherVo.ts';
import { featherTables } from './records/featherTables.ts';
import { SoulVo } from './records/SoulVo.ts';
import type { FeatherSetting, SoulRow, WingAttrRow, WingRow } from './rows.ts';

export interface FeatherCost {
  readonly costID: number;
  readonly costNum: number;
}

const cost = ({ k, v }: Pair, times = 1): FeatherCost => ({ costID: k, costNum: product(v, times) });
const setting = (name: FeatherSetting) => String(FeatherConfig.getInitValue(name) ?? '');
const hallLevel = () => modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.FEATHER)?.level ?? 0;

/** Low and high summons that the discount event adds. */
function eventSummons(): number[] {
  const event = modelOf(ControllerConst.FeatherFoster);
  return event?.isRunning ? toNumbers(event.actData?.otherParam, ';') : [];
}

/** The tables of wings and their souls, and what follows from them. */
export class FeatherConfig {
  static initConfig(tables: Tables): void {
    featherTables.init = settingsOf(tables, 'feather_init');
    featherTables.base = rowsOf(tables, 'feather_base');
    featherTables.soul = rowsOf(tables, 'feather_soul');
    featherTables.level = rowsOf(tables, 'feather_level');
    featherTables.attr = rowsOf(tables, 'feather_attr');
  }

  static getAttrData = (key: number): WingAttrRow | undefined => featherTables.attr[key];
  static getInitValue = (name: FeatherSetting): string | number | undefined => featherTables.init[name]?.value;

  /** Only wings have the columns of their clips. */
  static getFeatherData = (id: number): WingRow | (SoulRow & Partial<WingRow>) | undefined =>
    featherTables.base[id] ?? featherTables.soul[id];

  static getFeatherItemType(id: number): FeatherItemType | 0 {
    if (id >= 81_001 && id < 81_999) return FeatherItemType.Feather;
    return id >= 82_001 && id < 82_999 ? FeatherItemType.Soul : 0;
  }

  static getStoreLimit(kind: FeatherItemType | 0): number {
    return kind ? Number(setting(kind === FeatherItemType.Feather ? 'wingDepot' : 'soulDepot')) : 0;
  }

  // ---- summons ----

  static getLowLimitTimes = (): number =>
    (eventSummons()[0] ?? 0) + Number(getBuildDataByLv(hallLevel() || 1)?.summon1 ?? 0);
  static getHighLimitTimes = (): number =>
    (eventSummons()[1] ?? 0) + Number(AvatarConfig.getVipInfoByVipLevel()?.summon2 ?? 0);

  /** The number of fragments up to which new ones come by themselves. */
  static getFragmentNum = (): number => Number(getBuildDataByLv(hallLevel())?.feather ?? 0);

  static getLowCost = (used: number): FeatherCost => cost(summonPrice(setting('summon1'), used));
  static getHighCost = (used: number): FeatherCost => cost(summonPrice(setting('summon2'), used));
  static getOneCost = (): FeatherCost => FeatherConfig.getTenCost(1);
  static getTenCost = (fragments: number): FeatherCost => cost(toPair(setting('appraisal')), fragments);

  // ---- levels of souls ----

  static getEnhancedCost(exp: number): FeatherCost {
    const { costID, costNum } = cost(toPair(setting('needMoney')), exp);
    return { costID, costNum: salePrice(costNum, ControllerConst.FeatherFoster, 2) };
  }

  /** Experience from that level to the next; 1 at the highest. */
  static getFeatherLvUpExp = (level: number, quality: number): number =>
    Number(featherTables.level[level + 1]?.[`exp${quality}`] ?? 1);
  static getFeatherMaxLv = (): number => Math.max(0, ...Object.keys(featherTables.level).map(Number));
  static isMaxLv = (level: number): boolean => level >= FeatherConfig.getFeatherMaxLv();

  static getLadder = (quality: number): Ladder => ({
    need: (level) => FeatherConfig.getFeatherLvUpExp(level - 1, quality),
    cap: FeatherConfig.getFeatherMaxLv(),
  });

  /** The level and bar that a soul would have with `added` experience. */
  static getProData({ sl, exp, quality }: SoulVo, added: number): { lv: number; showExp: number; isFullLv: boolean } {
    const reached = climb(sl, exp + added, FeatherConfig.getLadder(quality));
    const isFullLv = FeatherConfig.isMaxLv(reached.lv);
    return { lv: reached.lv, showExp: isFullLv && reached.lv > sl ? 1 : reached.exp, isFullLv };
  }

  // ---- records ----

  /** From the server's record of the very thing; without one as it stands in the table. */
  static getFeatherOrSoulVo(id: number, record: WingRecord | SoulRecord = { i: id }): FeatherVo | SoulVo | undefined {
    const kind = FeatherConfig.getFeatherItemType(id);
    if (!kind) return undefined;
    return kind === FeatherItemType.Feather ? new FeatherVo(record) : new SoulVo(record);
  }

  /** `who` is the hero for whom wings are chosen, or the uid of the wings into whose `socket` a soul is to go. */
  static openDetailView(
    record: FeatherVo | SoulVo,
    mode: FeatherShowType = FeatherShowType.shared,
    who?: number | string,
    socket?: number,
  ): void {
    if (!FeatherConfig.getFeatherItemType(record.id)) return;
    if (record instanceof SoulVo)
      App.ViewManager.open(ViewConst.FeatherSoulDetailView, record, mode, String(who ?? ''), socket);
    else if (record.uid || record.star)
      App.ViewManager.open(ViewConst.FeatherDetailView, record, mode, Number(who ?? 0));
    else App.ViewManager.open(ViewConst.FeatherShowView, record);
  }
}
