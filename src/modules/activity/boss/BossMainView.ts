import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BossController } from './BossController.ts';
import { BossBattleView } from './battle/BossBattleView.ts';
import { BossRewardView } from './rewards/BossRewardView.ts';

const { BossMain, BossBattle, BossReward } = ViewConst;

const BossMainSkin = tabbedPage({
  silk: 'war',
  title: tr(5926),
  help: ViewMapingIndex.BossMain,
  names: [tr(5901), tr(5902)],
  views: [BossBattle, BossReward],
});

/** The world boss: the fight, and what it brings. */
export class BossMainView extends viewOf(BossMainSkin)<BossController> {
  protected override childrenCreated(): void {
    this.setResGp('release_boss');
    App.ViewManager.registerSub(BossMain, BossBattle, { BossBattleView }, this.pageGp);
    App.ViewManager.registerSub(BossMain, BossReward, { BossRewardView }, this.pageGp);
  }

  override open(): void {
    super.open();
    this.updateByModel();
    this.tabs.openSeclectView(BossBattle);
  }

  override updateByModel(): void {
    this.tabs.updateBtnRedPoint(BossReward, this.controller.model.getRedNum(true));
  }
}
