import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { InvadeActivityAwardView } from './InvadeActivityAwardView.ts';
import { InvadeActivityIntroduceView } from './InvadeActivityIntroduceView.ts';
import { InvadeActivityRankView } from './InvadeActivityRankView.ts';
import { InvadeConst } from './InvadeConst.ts';
import type { InvadeController } from './InvadeController.ts';

const {
  InvadeActivity: holder,
  InvadeActivityIntroduce: about,
  InvadeActivityRank: ranks,
  InvadeActivityAward: rewards,
} = ViewConst;

const InvadeActivityViewSkin = tabbedPage({
  silk: 'war',
  title: tr(3030),
  help: ViewMapingIndex.LeagueShiLian,
  names: [tr(3000), tr(3001), tr(3002)],
  views: [about, ranks, rewards],
  leastHeight: 0,
});

/** The invasion trial: how it goes, its ranking and its rewards. */
export class InvadeActivityView extends viewOf(InvadeActivityViewSkin)<InvadeController> {
  protected override childrenCreated(): void {
    this.setResGp('release_invade');
    const { pageGp } = this;
    App.ViewManager.registerSub(holder, about, { InvadeActivityIntroduceView }, pageGp);
    App.ViewManager.registerSub(holder, ranks, { InvadeActivityRankView }, pageGp);
    App.ViewManager.registerSub(holder, rewards, { InvadeActivityAwardView }, pageGp);
  }

  override open(): void {
    super.open();
    this.tabs.openSeclectView(about);
    this.updateByModel();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(InvadeConst.INVADE_LOAD_REQ);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(rewards, Number(model.getIsCanGetRankAward() || model.getIsCanGetAward()));
  }
}
