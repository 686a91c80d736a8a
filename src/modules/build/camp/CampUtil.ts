import { ItemConfig } from '#common/items/ItemConfig.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { OfficialEffect } from '#framework/ids/OfficialEffect.ts';
import { modelOf } from '#framework/modelOf.ts';
import { getMaxVip, getVipInfo, getVipInfoByVipLevel } from '#modules/avatar/profile/config/vip.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import { type Cost, getEffByBuildId, getNeedCostRes, priceOfSoldier, troopsOf } from '../build/tables/prices.ts';
import { buffSum } from '../build/tables/tables.ts';
import { CampBingType } from './CampBingType.ts';
import type { CampVo } from './CampVo.ts';

interface Kind {
  readonly type: CampBingType;
  readonly official: OfficialEffect;
  /** Texts: the troops, and their barracks. */
  readonly name: number;
  readonly camp: number;
  /** Pictures: the name in brush strokes, and a soldier. */
  readonly title: string;
  readonly figure: string;
}

const infantry: Kind = {
  type: CampBingType.INFANTRY,
  official: OfficialEffect.INFANTRY,
  name: 5809,
  camp: 5821,
  title: 'v1_font_bingying_bubing_png',
  figure: 'v1_img_bubing_role_png',
};
const kinds: Readonly<Record<number, Kind>> = {
  [BuildId.INFANTRY]: infantry,
  [BuildId.SOWAR]: {
    type: CampBingType.SOWAR,
    official: OfficialEffect.SOWAR,
    name: 5810,
    camp: 5823,
    title: 'v1_font_bingying_qibing_png',
    figure: 'v1_img_qibing_role_png',
  },
  [BuildId.ARCHER]: {
    type: CampBingType.ARCHER,
    official: OfficialEffect.ARCHER,
    name: 5808,
    camp: 5822,
    title: 'v1_font_bingying_gongbing_png',
    figure: 'v1_img_gongbing_role_png',
  },
  [BuildId.SCHEMER]: {
    type: CampBingType.SCHEMER,
    official: OfficialEffect.ADVISER,
    name: 5811,
    camp: 5824,
    title: 'v1_font_bingying_ceshi_png',
    figure: 'v1_img_moushi_role_png',
  },
};

/** Type of the buffs that make training faster. */
const trainSpeed = 28;

/** What the officers add to the training of a barracks. */
function officers(building: number): number {
  const heroes = modelOf(ControllerConst.Hero);
  return heroes?.getOfficialAddById(kinds[building]?.official) ?? 0;
}

/** What the lord's buffs and officers add to it, wherever the barracks stand. */
export const trainingBonus = (building: number): number =>
  buffSum(trainSpeed, getEffByBuildId(building)) + officers(building);

/** What a barracks has won by being rebuilt. */
function reformSpeed(building: number): number {
  const camp = CampUtil.getCampVo(building);
  return Number((camp && BuildConfig.getReformData(camp.type, camp.rl)?.[2]) ?? 0);
}

/** The rules of training. Barracks go by their building (`BuildId`), troops by the barracks that train them. */
export const CampUtil = {
  /** Teams that a barracks can have with a VIP level; without one with the player's. */
  getCampRecruitTeamNum: (vip = 0): number => (vip ? getVipInfo(vip) : getVipInfoByVipLevel())?.trainqueue ?? 0,
  getMaxCountCampTeam: (): number => getVipInfo(getMaxVip())?.trainqueue ?? 0,

  getCampVo: (building: number): CampVo | undefined => modelOfCity().getBuildDataById(building) as CampVo | undefined,

  /** What one soldier costs: items and amounts as texts. The caller may change the list. */
  getTrainResById: (building: number): string[][] => copyTab(priceOfSoldier(building)) as string[][],
  getNeedCostRes,
  getEffById: getEffByBuildId,

  /** The player's troops of a kind. */
  getBingNumByBuildId: (building: number): number =>
    modelOf(ControllerConst.Avatar)?.getAvatarRes(troopsOf(building)) ?? 0,
  getBingNumByType: (type: CampBingType): number =>
    CampUtil.getBingNumByBuildId(Number(Object.keys(kinds).find((id) => kinds[Number(id)]?.type === type))),

  /** Seconds in which a barracks of that level trains `count` troops. Bonuses are added in this order. */
  getTrainTime(count: number, level = 1, building = 0): number {
    const faster =
      1 +
      BuildConfig.getTrainSpeedValueByLv(level) +
      buffSum(trainSpeed, getEffByBuildId(building)) +
      officers(building) +
      reformSpeed(building);
    return Math.ceil((60 / (BuildConfig.getRecruitBaseSpeed() * faster)) * count);
  },

  /** What it costs to have them at once. */
  getTrainCostByNum: (count: number, level: number, building: number): Cost =>
    BuildConfig.getCostByTime(CampUtil.getTrainTime(count, level, building)),

  getBingNameById: (building: number): string => textOf(kinds[building]?.name),
  /** Title of the barracks. */
  getCampNameById: (building: number): string => textOf(kinds[building]?.camp),
  getNameById: (building: number): string => kinds[building]?.title ?? '',
  getImgNameById: (building: number): string => (kinds[building] && ItemConfig.getItemIcon(troopsOf(building))) ?? '',
  getBingImg: (building: number): string => (kinds[building] ?? infantry).figure,
  /** Icon of a team, by the place of its barracks, which has the building's number. */
  getSourceById: (place: number): string => CampUtil.getImgNameById(place) || CampUtil.getImgNameById(BuildId.INFANTRY),
};

const textOf = (text: number | undefined) => (text ? App.tr(text) : '');
