import { isValue } from '#common/records/copyTab.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BuildCell, START_SUBURB_CELL } from '#framework/ids/BuildCell.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildConfig } from './BuildConfig.ts';
import { BuildConst } from './BuildConst.ts';
import { BuildState } from './BuildState.ts';
import { BuildUtil } from './BuildUtil.ts';
import type { BuildingRecord, CityUpdate } from './messages.ts';
import { lowest } from './model/CityBuildings.ts';
import { CityWorks } from './model/CityWorks.ts';
import { offerFirstTopUp, topUpPalaceLevel } from './model/firstTopUp.ts';
import type { BuildVo } from './records/BuildVo.ts';
import { SuburbVo } from './records/SuburbVo.ts';
import type { JailRow } from './tables/rows.ts';

const listeners = [
  ViewConst.HomeHead,
  ViewConst.HomeBase,
  ViewConst.HomeUi,
  ViewConst.CampNew,
  ViewConst.StorageView,
  ViewConst.BuildUpgrade,
  ViewConst.SpeedUp,
  ViewConst.TnolyResearchView,
  ViewConst.PrisonMain,
  ViewConst.CaptiveOperateView,
  ViewConst.HeroRevivalView,
  ViewConst.ProductionView,
  ViewConst.OverView,
  ViewConst.BuildReformView,
  ViewConst.BuildDecorateView,
  ViewConst.GrowFundView,
  ViewConst.TrapMainView,
  ViewConst.OfficialInterior,
  ViewConst.OfficialMilitary,
];

const stores: Readonly<Record<number, 'stoWood' | 'stoStone' | 'stoIron' | 'stoFood' | 'stoSilver'>> = {
  [ResourceConst.WOOD]: 'stoWood',
  [ResourceConst.STONE]: 'stoStone',
  [ResourceConst.IRON]: 'stoIron',
  [ResourceConst.FOOD]: 'stoFood',
  [ResourceConst.SILVER]: 'stoSilver',
};

/** The lord's city. Every message about buildings changes it through `refreshBuildDataByService`. */
export class BuildModel extends CityWorks {
  /** How often the player has heard of the first top-up before he raised his palace. */
  private buildCanUpgrade_PALACE = 0;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(...listeners);
  }

  override takeOver(before: this): void {
    this.buildCanUpgrade_PALACE = before.buildCanUpgrade_PALACE;
  }

  // ---- what the server says ----

  /** `flag` 1: the building in `bv` has just reached its level, and the city shows it. */
  refreshBuildDataByService({ bs, uls, bv, bqs, bqVo, hTime, bds, uid }: CityUpdate, flag: 0 | 1 = 0): void {
    for (const record of bs ?? []) this.refreshBuilding(record);
    for (const place of uls ?? []) this.unlock(place);
    if (bv) this.refreshBuilding(bv, flag);
    if (bqs) this.refreshBuildUpdingLists(bqs);
    if (bqVo) this.refreshWorkingBuild(bqVo);
    if (isValue(hTime)) this.refreshRentQueueTime(hTime);
    if (bds) {
      this.bds = bds;
      this.bdsLastLoadTime = DateUtils.getTime();
    }
    if (isValue(uid)) this.uid = uid;
  }

  private unlock(place: number): void {
    const building = this.getSomeBuildByCell(place);
    if (!building?.isLock) return;
    building.isLock = false;
    this.notify(BuildConst.BUILD_INFO_REFRESH, place);
  }

  private refreshBuilding(record: BuildingRecord, flag: 0 | 1 = 0): void {
    if (record.loc > START_SUBURB_CELL) this.refreshBuildSuburb(record, flag);
    else this.refreshBuildDatas(record, flag);
  }

  refreshBuildDatas(record: BuildingRecord, flag: 0 | 1 = 0): void {
    const building = record.tid ? this.allBuilds[record.tid] : undefined;
    if (building) this.refreshRecord(building, record, flag);
  }

  refreshBuildSuburb(record: BuildingRecord, flag: 0 | 1 = 0): void {
    const plot = record.loc && record.tid ? this.getSuburbByCell(record.loc) : undefined;
    if (!plot) return;
    const base = BuildConfig.getBaseById(record.tid);
    if (base && (!plot.id || !plot.isCreated)) plot.initData({ ...base, ...BuildConfig.location[record.loc] });
    this.refreshRecord(plot, record, flag);
  }

  private refreshRecord(building: BuildVo, record: BuildingRecord, flag: 0 | 1): void {
    building.refreshDatasByService(record);
    const { location } = building;
    this.notify(BuildConst.BUILD_INFO_REFRESH, location, flag);
    if (building.isLock) {
      building.isLock = false;
      this.notify(BuildConst.BUILD_UNLOCK_MSG, location);
    }
    if (building.isCreated) return;
    building.isCreated = true;
    this.notify(BuildConst.BUILD_UNLOCK_MSG, location, 1);
  }

  /** A plot is empty again. */
  removeBuild(place: number): void {
    this.getSuburbByCell(place)?.doRemove();
  }

  // ---- what the city yields and holds ----

  /** Output of a resource in an hour, without the gains of rebuilding. */
  getResBaseOutputByResId(resource: number): number {
    const building = BuildUtil.getBuildIdByRes(resource);
    return building ? this.getResBaseOutputByBuildId(building) : 0;
  }
  getResBaseOutputByBuildId(building: number): number {
    const records = this.isSuburbBuild(building) ? this.plotsWith(building) : [this.allBuilds[building]];
    return records.reduce(
      (sum, record) => sum + (record instanceof SuburbVo ? record.getBuildBaseOutput(record.level) : 0),
      0,
    );
  }

  /** How much of a resource has room. */
  getResStora(resource: number): number {
    const key = stores[resource];
    return (key && this.getBuildDataById(BuildId.WAREHOUSE)?.[key]) || 0;
  }
  /** How much of each resource no enemy can take. */
  getResSafe(): number {
    return this.getBuildDataById(BuildId.WAREHOUSE)?.protect ?? 0;
  }

  /** How much of a resource may be changed into another at once. */
  getExchangeMax(): number {
    return BuildConfig.getExchangeMaxByLv(this.getBuildNowLv(BuildId.WAREHOUSE));
  }

  // ---- prison ----

  private get jail(): JailRow | undefined {
    return BuildConfig.getJailDataByLv(this.getBuildNowLv(BuildId.PRISON));
  }
  getCaptiveMax(): number {
    return this.jail?.captive ?? 0;
  }
  getLabourMax(): number {
    return this.jail?.labour ?? 0;
  }
  getTokenLimit(): number {
    return this.jail?.tokenlimit ?? 0;
  }
  /** The next level that has room for more captives. */
  getNextUnLockedJailData(): JailRow | undefined {
    const level = this.getBuildNowLv(BuildId.PRISON);
    return Object.values(BuildConfig.jail).find((row) => row.level > level && row.captive > this.getCaptiveMax());
  }

  // ---- what to raise next ----

  private get restingBuilds(): BuildVo[] {
    const all = [...Object.values(this.allBuilds), ...Object.values(this.allSuburbBuilds)];
    return all.filter(({ state }) => state === BuildState.FREE);
  }

  /** Whether there is any level left for a builder to begin, now or later. */
  hasMoreToBuild(): boolean {
    return this.restingBuilds.some((building) => building.canUp === 1 && !building.isReachMaxLevel());
  }

  /** All buildings that can have their next level now, the lowest first. */
  getCanUpgradeBuilds(): BuildVo[] {
    return this.restingBuilds
      .filter((building) => building.getIsCanUpgrade(true))
      .sort((a, b) => a.level - b.level || a.id - b.id);
  }
  getOneCanUpgradeBuild(): BuildVo | undefined {
    return this.getCanUpgradeBuilds()[0] ?? this.getLowestBuild();
  }
  /** The lowest that is open at all; plots count even if nothing stands there. */
  getLowestBuild(): BuildVo | undefined {
    const isLow = ({ isLock, level }: BuildVo) => !isLock && level < 100;
    const buildings = Object.values(this.allBuilds).filter((building) => isLow(building) && building.canUp === 1);
    return lowest([...buildings, ...Object.values(this.allSuburbBuilds).filter(isLow)]);
  }

  /** False if the player first hears of the first top-up, which is once. Then this upgrade is not asked for. */
  buildCanUpgrade(place: number): boolean {
    if (place !== BuildCell.PALACE || this.buildCanUpgrade_PALACE > 0) return true;
    const level = topUpPalaceLevel();
    if (level === undefined || this.getBuildNowLv(BuildId.PALACE) + 1 !== level) return true;
    this.buildCanUpgrade_PALACE++;
    offerFirstTopUp(level);
    return false;
  }
}

registerClass('BuildModel', BuildModel);
