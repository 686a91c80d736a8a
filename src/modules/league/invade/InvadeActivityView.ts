import { buttonList, fullDlg } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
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

const InvadeActivityViewSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(3030), help: ViewMapingIndex.LeagueShiLian },
    buttonList('tabList', { names: [tr(3000), tr(3001), tr(3002)], views: [about, ranks, rewards] }),
    group('contentGroup', whole),
  ),
);

/** The invasion trial: how it goes, its ranking and its rewards. */
export class InvadeActivityView extends viewOf(InvadeActivityViewSkin)<InvadeController> {
  protected override childrenCreated(): void {
    this.setResGp('release_invade');
    const { contentGroup: page } = this;
    App.ViewManager.registerSub(holder, about, { InvadeActivityIntroduceView }, page);
    App.ViewManager.registerSub(holder, ranks, { InvadeActivityRankView }, page);
    App.ViewManager.registerSub(holder, rewards, { InvadeActivityAwardView }, page);
  }

  override open(): void {
    super.open();
    this.tabList.openSeclectView(about);
    this.updateByModel();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(InvadeConst.INVADE_LOAD_REQ);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabList.updateBtnRedPoint(rewards, Number(model.getIsCanGetRankAward() || model.getIsCanGetAward()));
  }
}
