import { DateUtils } from '#common/time/DateUtils.ts';
import { getVipInfoByVipLevel } from '#modules/avatar/profile/config/vip.ts';
import { BuildConst } from '../BuildConst.ts';
import { BuildState } from '../BuildState.ts';
import type { BuildingWork } from '../messages.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { CityBuildings } from './CityBuildings.ts';

/** The builders and what they work on, and the looks of the city that the player owns. */
export class CityWorks extends CityBuildings {
  /** Buildings that are built or raised now; two at most. */
  buildUpdingList: BuildVo[] = [];
  /** 0 while an upgrade was asked for and the reply is still due. */
  switch: 0 | 1 = 1;
  /** Seconds for which the second builder was still hired at `rentQueueLastLoadTime`. */
  rentQueueTime = 0;
  rentQueueLastLoadTime = 0;
  /** Owned decorations, with the milliseconds that were left at `bdsLastLoadTime`; -1 for ever. */
  bds: readonly { readonly id: number; readonly t: number }[] = [];
  bdsLastLoadTime = 0;
  /** The decoration in use. */
  uid = 0;

  // ---- works ----

  getBuildUpdingTid(place: number): number | undefined {
    return this.getUpingBuildByCell(place)?.id;
  }
  getUpingBuildByCell(place: number | undefined): BuildVo | undefined {
    return place ? this.buildUpdingList.find(({ location }) => location === place) : undefined;
  }

  /** All works that there are now. */
  refreshBuildUpdingLists(works: readonly BuildingWork[]): void {
    const places = new Set<number>();
    for (const building of this.buildUpdingList) {
      building.setBuildState(BuildState.FREE);
      places.add(building.location);
    }
    this.buildUpdingList = [];
    for (const work of works) {
      const building = this.getSomeBuildByCell(work.loc);
      if (!building) continue;
      this.buildUpdingList.push(building);
      building.refreshUpingDatas(work);
      places.add(building.location);
    }
    for (const place of places) this.notify(BuildConst.BUILD_INFO_REFRESH, place);
  }

  /** One work has changed. That it has ended comes with the list of all. */
  refreshWorkingBuild(work: BuildingWork): void {
    const building = work.ft ? this.getUpingBuildByCell(work.loc) : undefined;
    if (!building) return;
    building.refreshUpingDatas(work);
    this.notify(BuildConst.BUILD_INFO_REFRESH, work.loc);
  }

  // ---- builders ----

  refreshRentQueueTime(seconds: number): void {
    this.rentQueueTime = seconds;
    this.rentQueueLastLoadTime = DateUtils.getTime(true);
    this.notify(BuildConst.RENT_QUEUE_CD_REFRESH);
  }

  /** Seconds for which the second builder is still hired. */
  getRentQueueCD(): number {
    if (!this.rentQueueTime) return 0;
    return Math.max(0, this.rentQueueTime - (DateUtils.getTime(true) - this.rentQueueLastLoadTime));
  }

  /** Why there is a second builder: 2 for good by the VIP level, 1 hired, 0 there is none. */
  getSecondQueueOpenType(): 0 | 1 | 2 {
    if ((getVipInfoByVipLevel()?.queuenum ?? 0) > 1) return 2;
    return this.getRentQueueCD() > 0 ? 1 : 0;
  }
  getIsOpenSecondQueue(): boolean {
    return this.getSecondQueueOpenType() > 0;
  }

  /** Whether a builder has nothing to do. */
  getHasFreeWorkingQueue(): boolean {
    const works = this.buildUpdingList.length;
    return works === 0 || (works === 1 && this.getIsOpenSecondQueue());
  }

  // ---- decorations ----

  isOpenDecorate(id: number): boolean {
    return this.bds.some((owned) => owned.id === id);
  }

  /** Milliseconds left: -1 for ever, 0 for one that is not owned. */
  getDecorateCd(id: number): number {
    const left = this.bds.find((owned) => owned.id === id)?.t ?? 0;
    return left === -1 ? -1 : Math.max(0, left - (DateUtils.getTime() - this.bdsLastLoadTime));
  }
}
