import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { clock } from '#engine/clock.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { HomeConst } from '../HomeConst.ts';
import { HomeUtils } from '../HomeUtils.ts';
import { BuildQueuesSkin } from './BuildQueuesSkin.ts';
import type { QueueItem } from './QueueItem.ts';

/** Milliseconds in which a second tap, on either builder, does not count. */
const tapDelay = 500;
/** Where a builder sleeps: his breath rises over his picture. */
const bed = [12, 42] as const;

/** The two builders. A tap leads to what one works on, or to what he could do next. */
export class BuildQueues extends withSkin(Component, BuildQueuesSkin) {
  /** Place of the next proposal among all buildings that can be raised. */
  private queJumpIdx = 0;
  private lastClickTime = Number.NEGATIVE_INFINITY;

  protected override childrenCreated(): void {
    this.build1.on('tap', () => this.tapped(this.onBuild1Action));
    this.build2.on('tap', () => this.tapped(this.onBuild2Action));
    fingerWaitsAt(this.build1, 'homebase_fir_build');
  }

  private get builders(): readonly QueueItem[] {
    return [this.build1, this.build2];
  }

  updateQueueByBuildModel(): void {
    const city = modelOfCity();
    const hasSecond = city.getIsOpenSecondQueue();
    for (const [at, builder] of this.builders.entries()) {
      const work = city.buildUpdingList.find(({ queueId }) => queueId === at + 1);
      if (work) builder.work(work);
      else builder.rest(at === 1 && !hasSecond ? 1382 : 1374);
      if (work || (at === 1 && !hasSecond)) HomeUtils.removeSleepEffect(builder.iconGp);
      else HomeUtils.showSleepEffect(builder.iconGp, ...bed);
    }
    this.build2.iconGp.grey = !hasSecond;
    if (!hasSecond) this.rentTip.hide();
  }

  private tapped(action: () => void): void {
    if (clock.now() - this.lastClickTime < tapDelay) return;
    this.lastClickTime = clock.now();
    action.call(this);
  }

  onBuild1Action(): void {
    this.lead(0);
    fingerTapped('homebase_fir_build');
  }

  onBuild2Action(): void {
    const kind = modelOfCity().getSecondQueueOpenType();
    if (kind === 0) {
      HomeUtils.openHireSecondQueue();
      return;
    }
    if (kind === 1) this.rentTip.show();
    this.lead(1);
  }

  private lead(at: 0 | 1): void {
    const works = modelOfCity().buildUpdingList;
    const building = works.find(({ queueId }) => queueId === at + 1) ?? this.getNextUpgradeBuild();
    if (!building) return;
    App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, building);
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
  }

  /** All that can be raised in turn, from the lowest on. */
  getNextUpgradeBuild(): BuildVo | undefined {
    const buildings = modelOfCity().getCanUpgradeBuilds();
    const at = this.queJumpIdx < buildings.length ? this.queJumpIdx : 0;
    this.queJumpIdx = at + 1;
    return buildings[at] ?? modelOfCity().getLowestBuild();
  }
}
