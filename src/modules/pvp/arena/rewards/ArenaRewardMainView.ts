import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { subTabs } from '../../shared/subTabs.ts';
import type { ArenaController } from '../ArenaController.ts';
import { ArenaLuckyRewardView, ArenaRankRewardView, ArenaScoreRewardView } from './rewardViews.ts';

const { ArenaRewardMain, ArenaScoreRewardView: ofScore } = ViewConst;
const { ArenaRankRewardView: ofPlaces, ArenaLuckyRewardView: ofLuck } = ViewConst;
const tabs = [ofScore, ofPlaces, ofLuck] as const;

/** What score, place and luck have brought. */
export class ArenaRewardMainView extends viewOf(subTabs([tr(10409), tr(10410), tr(10411)], tabs))<ArenaController> {
  protected override childrenCreated(): void {
    const { contentGroup: page } = this;
    App.ViewManager.registerSub(ArenaRewardMain, ofScore, { ArenaScoreRewardView }, page);
    App.ViewManager.registerSub(ArenaRewardMain, ofPlaces, { ArenaRankRewardView }, page);
    App.ViewManager.registerSub(ArenaRewardMain, ofLuck, { ArenaLuckyRewardView }, page);
  }

  override open(tab: ViewId = ofScore): void {
    super.open();
    this.tabList.openSeclectView(tab);
    this.updateByModel();
  }

  override updateByModel(): void {
    for (const tab of tabs) this.tabList.updateBtnRedPoint(tab, this.controller.model.getRewardRed(tab), 2);
  }
}
