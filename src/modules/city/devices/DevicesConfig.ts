import { toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { getBuildDataByLv } from '#modules/build/build/tables/levels.ts';
import { attrRatios } from '#modules/equip/attributes/gearAttrs.ts';
import { starCosts, starRatio } from './deviceRules.ts';
import type {
  DeviceLevelRow,
  DeviceRow,
  DeviceSetting,
  DeviceSkillPowerRow,
  DeviceStarRow,
  DeviceSuitRow,
} from './rows.ts';

/** Pictures by quality, from 0: the small frame, the large one, the glow. */
const looks: readonly (readonly [small: string, large: string, glow?: string])[] = [
  ['sd_img_wkuang8_png', 'sd_img_kuang1_png'],
  ['sd_img_wkuang2_png', 'sd_img_kuang2_png'],
  ['sd_img_wkuang3_png', 'sd_img_kuang3_png'],
  ['sd_img_wkuang4_png', 'sd_img_kuang4_png'],
  ['sd_img_wkuang5_png', 'sd_img_kuang5_png', 'sb_db_zs_001'],
  ['sd_img_wkuang6_png', 'sd_img_kuang6_png', 'sb_db_hs_002'],
  ['sd_img_wkuang7_png', 'sd_img_kuang7_png', 'sb_db_cs_004'],
  ['sd_img_wkuang8_png', 'sd_img_kuang8_png', 'sb_db_hs_003'],
];
const lookOf = (quality = 0) => looks[quality] ?? looks[0];

/** The tables of devices, and what the Device Yard gives at its level. */
export class DevicesConfig {
  static init: Settings<'devices_init'> = {};
  static base: Rows<DeviceRow> = {};
  static strprob: Rows<DeviceLevelRow> = {};
  static starprob: Rows<DeviceStarRow> = {};
  static suit: Rows<DeviceSuitRow> = {};
  static skillstr: Rows<DeviceSkillPowerRow> = {};
  static ratios = attrRatios('', '');

  static initConfig(tables: Tables): void {
    DevicesConfig.init = settingsOf(tables, 'devices_init');
    DevicesConfig.base = rowsOf(tables, 'devices_base');
    DevicesConfig.strprob = rowsOf(tables, 'devices_strprob');
    DevicesConfig.starprob = rowsOf(tables, 'devices_starprob');
    DevicesConfig.suit = rowsOf(tables, 'devices_suit');
    DevicesConfig.skillstr = rowsOf(tables, 'devices_skillstr');
    const { getInitValue: value } = DevicesConfig;
    DevicesConfig.ratios = attrRatios(value('valueRatio'), value('percentRatio'));
  }

  static getInitValue = (name: DeviceSetting): string => String(DevicesConfig.init[name]?.value ?? '');
  static getConfVo = (id: number): DeviceRow | undefined => DevicesConfig.base[id];
  /** The device that is made of a piece. */
  static getBase = (piece: number): DeviceRow | undefined =>
    Object.values(DevicesConfig.base).find(({ pieceid }) => pieceid === piece);

  // ---- the Device Yard ----

  /** What its level gives; nothing while it does not stand. */
  static getYard = () =>
    getBuildDataByLv(modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.DEVICES)?.level ?? 0);
  static getMySlotNum = (): number => Number(DevicesConfig.getYard()?.slotnum ?? 0);
  /** Against its name it tells whether the slot is open. */
  static getNeedLV = (slot: number): boolean => slot <= DevicesConfig.getMySlotNum();
  /** The level that opens a slot. */
  static getBuildUpLv = (slot: number): number | undefined =>
    toPairList(DevicesConfig.getInitValue('slotLv').replaceAll(',', ';')).find(({ k }) => k === slot)?.v;

  // ---- growth ----

  static getStrengthConf(quality: number, level: number): DeviceLevelRow | undefined;
  static getStrengthConf(quality: number, level: number, onlyCost: true): string | undefined;
  static getStrengthConf(quality: number, level: number, onlyCost = false): DeviceLevelRow | string | undefined {
    const row = Object.values(DevicesConfig.strprob).find((each) => each.quality === quality && each.level === level);
    return onlyCost ? row?.cost : row;
  }

  static getStarCost = (id: number, star: number): string | undefined =>
    starCosts(DevicesConfig.starprob[id]).get(star);
  static getStarRatio = (id: number, star: number): number => starRatio(DevicesConfig.starprob[id], star);
  static getFullStarNum = (id: number): number => starCosts(DevicesConfig.starprob[id]).size;

  static getSkillLv = (star: number): number => star * Number(DevicesConfig.getInitValue('levelUp'));
  static getSkillScore = (quality: number, level: number): number =>
    Object.values(DevicesConfig.skillstr).find((row) => row.quality === quality && row.skilllevel === level)
      ?.strength ?? 0;

  /** The sets of one kind for which there are slots enough. */
  static getUpgradeConfList(kind: number): DeviceSuitRow[] {
    const open = DevicesConfig.getMySlotNum();
    return Object.values(DevicesConfig.suit).filter(({ type, equipnum }) => type === kind && equipnum <= open);
  }

  // ---- looks ----

  static getFrameByQuality = (quality = 0): string => lookOf(quality)?.[0] ?? '';
  static getBigFrameByQuality = (quality = 0): string => lookOf(quality)?.[1] ?? '';
  static getEffByQuality = (quality = 0): string | undefined => lookOf(quality)?.[2];
}
