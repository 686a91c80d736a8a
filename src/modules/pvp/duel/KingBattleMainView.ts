import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { KingBattleController } from './KingBattleController.ts';
import { KingBattleView } from './match/KingBattleView.ts';
import { KingBattlePrizeView } from './prizes/KingBattlePrizeView.ts';
import { KingBattleRankView } from './prizes/KingBattleRankView.ts';
import { KingBattleShopView } from './prizes/KingBattleShopView.ts';

const { KingBattleMain, KingBattle, KingBattleRank, KingBattlePrize, KingBattleShop } = ViewConst;

const KingBattleMainSkin = tabbedPage({
  silk: 'war',
  title: tr(10723),
  help: ViewMapingIndex.KingBattle,
  names: [tr(10701), tr(10702), tr(10703), tr(10402)],
  views: [KingBattle, KingBattleRank, KingBattlePrize, KingBattleShop],
  leastHeight: 0,
});

/** The king's duel: the search for a rival, ranking, rewards and its shop. */
export class KingBattleMainView extends viewOf(KingBattleMainSkin)<KingBattleController> {
  protected override childrenCreated(): void {
    this.setResGp('release_kingbattle');
    const { pageGp } = this;
    App.ViewManager.registerSub(KingBattleMain, KingBattle, { KingBattleView }, pageGp);
    App.ViewManager.registerSub(KingBattleMain, KingBattleRank, { KingBattleRankView }, pageGp);
    App.ViewManager.registerSub(KingBattleMain, KingBattlePrize, { KingBattlePrizeView }, pageGp);
    App.ViewManager.registerSub(KingBattleMain, KingBattleShop, { KingBattleShopView }, pageGp);
    this.tabs.onSelectHandler = (tab) => this.showTab(tab as ViewId);
  }

  override open(tab: ViewId = KingBattle, detail?: unknown): void {
    super.open();
    this.updateByModel();
    this.showTab(tab, detail);
  }

  private showTab(tab: ViewId, detail?: unknown): void {
    this.tabs.openSeclectView(tab, detail);
    this.dlg.bgImgStr = tab === KingBattle ? 'v1_bg_wzdj_beijing_jpg' : 'v1_bg_zhubeijing_png';
  }

  override updateByModel(): void {
    this.tabs.updateBtnRedPoint(KingBattlePrize, this.controller.model.getSegmentAwardNum());
  }
}
