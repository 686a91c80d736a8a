import { App } from '#framework/App.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { MissionDailyView } from './daily/MissionDailyView.ts';
import { MissionAchievementView } from './list/MissionAchievementView.ts';
import { MissionBaseView } from './list/MissionBaseView.ts';
import type { MissionController } from './MissionController.ts';
import { MissionMainSkin } from './MissionMainSkin.ts';

const { MissionMain, MissionBase, MissionDaily, MissionAchievement } = ViewConst;

const systemOfTab: Readonly<Record<number, number>> = {
  [MissionDaily]: SystemId.dailyQuests,
  [MissionAchievement]: SystemId.achievements,
};

/** All tasks, on three pages. */
export class MissionMainView extends viewOf(MissionMainSkin)<MissionController> {
  protected override childrenCreated(): void {
    this.setResGp('release_mission');
    App.ViewManager.registerSub(MissionMain, MissionBase, { MissionBaseView }, this.contentGrp);
    App.ViewManager.registerSub(MissionMain, MissionDaily, { MissionDailyView }, this.contentGrp);
    App.ViewManager.registerSub(MissionMain, MissionAchievement, { MissionAchievementView }, this.contentGrp);
    this.tabList.onSelectHandler = (tab) => {
      if (AvatarUtil.getIsSysOpen(systemOfTab[tab])) this.tabList.openSeclectView(tab);
    };
  }

  override open(tab: number = MissionBase): void {
    super.open();
    this.tabList.openSeclectView(tab);
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabList.updateBtnRedPoint(MissionBase, model.getMissionRedNum() + model.getSideRedNum());
    this.tabList.updateBtnRedPoint(MissionDaily, model.getDailyPrizeRed() + model.getDailyBoxRed());
    this.tabList.updateBtnRedPoint(MissionAchievement, model.getAchiRedNum());
  }
}
