import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ItemRow } from '#common/items/ItemRow.ts';
import { getCountSplitStr } from '#common/text/amounts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ProductionConfig } from '#modules/city/production/ProductionConfig.ts';
import { ProductionConst } from '#modules/city/production/ProductionConst.ts';
import { CityWallConst } from '#modules/city/wall/CityWallConst.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import type { ScienceRow } from '#modules/home/research/ScienceConfig.ts';
import { TnolyConst } from '#modules/home/research/TnolyConst.ts';
import { TnolyUtils } from '#modules/home/research/TnolyUtils.ts';
import { CampConst } from '../../camp/CampConst.ts';
import { CampUtil } from '../../camp/CampUtil.ts';
import type { CampVo } from '../../camp/CampVo.ts';
import { HospitalConst } from '../../hospital/HospitalConst.ts';
import type { HospitalVo } from '../../hospital/HospitalVo.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildConst } from '../BuildConst.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { present } from '../records/modelOfCity.ts';
import { SpeedType } from '../SpeedType.ts';
import { portraitOf } from '../showData.ts';
import type { Cost } from '../tables/prices.ts';

/** Something that runs, and what makes it faster. */
export interface SpeedQueue {
  readonly title: number;
  /** What runs: a picture, with its quality if it is a thing; its name; what it becomes. */
  readonly picture: string;
  readonly quality?: number;
  readonly text: string;
  readonly next?: string;
  readonly items: readonly ItemRow[];
  /** Seconds. */
  left(): number;
  total(): number;
  price(seconds: number): Cost;
  finish(): void;
  /** With items that the player has, or that are bought for it. */
  shorten(item: number, count: number, buys: boolean): void;
}

/** What callers tell of a product or of traps in the making. */
export interface Making {
  readonly name: string;
  readonly icon: string;
  readonly quality: number;
  /** Id of the workshop's queue. */
  readonly id?: number;
  /** Uid of the traps. */
  readonly uid?: number;
  /** Seconds. */
  readonly totalTime: number;
}

/** The kind of a speed-up, as its module numbers them, with the items that it takes. */
type How<Kind> = [kind: Kind, item?: number, count?: number];

/** Quality of the frame round the signs of barracks, studies and healing. */
const quality = 3;

function building(given: BuildVo): SpeedQueue {
  const record = present(given);
  const { id, name, level, queueId = 0 } = record;
  const ask = (...how: How<1 | 2 | 3 | 4>) =>
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_ACCELERATE_REQ, queueId, ...how);
  return {
    title: 1375,
    picture: portraitOf(record, level + 1),
    text: App.tr(1349, name, level),
    next: App.tr(1350, level + 1),
    items: ItemConfig.buildSpeedItems,
    left: () => record.getUpLeftTime(),
    total: () => BuildConfig.getBuildUpTime(level + 1, id),
    price: BuildConfig.getCostByTime,
    finish: () => ask(2),
    shorten: (item, count, buys) => ask(buys ? 4 : 3, item, count),
  };
}

function training(given: CampVo): SpeedQueue {
  const record = present(given);
  const { id, level, location } = record;
  const ask = (...how: How<1 | 2 | 3>) =>
    App.ControllerManager.applyFunc(ControllerConst.Camp, CampConst.BUILD_TRAININGSPEED_REQ, location, ...how);
  return {
    title: 1376,
    picture: CampUtil.getImgNameById(id),
    quality,
    text: App.tr(1378, getCountSplitStr(record.getRecruitingQue()?.num ?? 0)),
    items: ItemConfig.recruitSpeedItems,
    left: () => record.getWordCd(),
    total: () => record.getRecruitingQue()?.getTotalTime(level, id) ?? 0,
    price: BuildConfig.getCostByTime,
    finish: () => ask(1),
    shorten: (item, count, buys) => ask(buys ? 3 : 2, item, count),
  };
}

function study({ name, icon }: ScienceRow): SpeedQueue {
  const model = () => modelOf(ControllerConst.Tnoly);
  const ask = (kind: 3 | 4 | 5, item?: number, count?: number) =>
    App.ControllerManager.applyFunc(
      ControllerConst.Tnoly,
      TnolyConst.SCIENCE_OPERATE_REQ,
      kind,
      model()?.ns ?? 0,
      item,
      count,
    );
  return {
    title: 1377,
    picture: icon,
    quality,
    text: App.tr(1370, name),
    items: ItemConfig.scienceSpeedItems,
    left: () => (model()?.ns && model()?.getLeftTime()) || 0,
    total: () => (model()?.ns && model()?.getResearchingTotalTime()) || 0,
    price: TnolyUtils.getCostGold,
    finish: () => ask(3),
    shorten: (item, count, buys) => ask(buys ? 5 : 4, item, count),
  };
}

const thing = ({ name, icon, quality, totalTime }: Making) => ({
  picture: icon,
  quality,
  text: App.tr(1370, name),
  total: () => totalTime,
});

function product(making: Making): SpeedQueue {
  const ask = (...how: How<1 | 2 | 3>) =>
    App.ControllerManager.applyFunc(
      ControllerConst.Production,
      ProductionConst.PRODUCTION_SPEED_REQ,
      making.id ?? 0,
      ...how,
    );
  return {
    ...thing(making),
    title: 9062,
    items: ItemConfig.productSpeedItems,
    left: () => ProductionConfig.getWorkshop()?.getLeftTime(making.id) ?? 0,
    price: ProductionConfig.getCostGold,
    finish: () => ask(1),
    shorten: (item, count, buys) => ask(buys ? 3 : 2, item, count),
  };
}

function traps(making: Making): SpeedQueue {
  const batch = () => CityWallUtil.getCwvo()?.trapMakeQues?.find(({ uid }) => uid === making.uid);
  const ask = (...how: How<1 | 2 | 3>) =>
    App.ControllerManager.applyFunc(ControllerConst.CityWall, CityWallConst.BUILD_TRAP_PROD_ACC_REQ, ...how);
  return {
    ...thing(making),
    title: 9081,
    items: ItemConfig.trapSpeedItems,
    left: () => (batch()?.getMakeCd() ?? 0) / 1000,
    price: BuildConfig.getCostByTime,
    finish: () => ask(1),
    shorten: (item, count, buys) => ask(buys ? 3 : 2, item, count),
  };
}

function healing(given: HospitalVo): SpeedQueue {
  const record = present(given);
  const ask = (...how: How<1 | 2 | 3>) =>
    App.ControllerManager.applyFunc(ControllerConst.Hospital, HospitalConst.BUILD_HEALSPEED_REQ, ...how);
  const { icon = '', quality = 0 } = record.getHealConf() ?? {};
  return {
    title: 9013,
    picture: icon,
    quality,
    text: App.tr(9014, getCountSplitStr(record.getHealNum())),
    items: ItemConfig.hospitalSpeedItems,
    left: () => record.getLeftTime() ?? 0,
    total: () => record.ht,
    price: BuildConfig.getCostByTime,
    finish: () => ask(1),
    shorten: (item, count, buys) => ask(buys ? 3 : 2, item, count),
  };
}

const queues: Readonly<Record<SpeedType, (running: never) => SpeedQueue>> = {
  [SpeedType.BUILD_LEVELUP]: building,
  [SpeedType.RECRUIT_SOLDIER]: training,
  [SpeedType.SCIENCE_SPEED]: study,
  [SpeedType.PRODUCT_SPEED]: product,
  [SpeedType.TRAP_SPEED]: traps,
  [SpeedType.HOSPITAL_SPEED]: healing,
};

export const speedQueue = (running: object, kind: SpeedType): SpeedQueue => queues[kind](running as never);
