import { buttonList, fullDlg } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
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

const KingBattleMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(10723), help: ViewMapingIndex.KingBattle },
    group('contentGroup', whole),
    buttonList('tabList', {
      names: [tr(10701), tr(10702), tr(10703), tr(10402)],
      views: [KingBattle, KingBattleRank, KingBattlePrize, KingBattleShop],
    }),
  ),
);

/** The king's duel: the search for a rival, ranking, rewards and its shop. */
export class KingBattleMainView extends viewOf(KingBattleMainSkin)<KingBattleController> {
  protected override childrenCreated(): void {
    this.setResGp('release_kingbattle');
    const { contentGroup: page } = this;
    App.ViewManager.registerSub(KingBattleMain, KingBattle, { KingBattleView }, page);
    App.ViewManager.registerSub(KingBattleMain, KingBattleRank, { KingBattleRankView }, page);
    App.ViewManager.registerSub(KingBattleMain, KingBattlePrize, { KingBattlePrizeView }, page);
    App.ViewManager.registerSub(KingBattleMain, KingBattleShop, { KingBattleShopView }, page);
    this.tabList.onSelectHandler = (tab) => this.showTab(tab as ViewId);
  }

  override open(tab: ViewId = KingBattle, detail?: unknown): void {
    super.open();
    this.updateByModel();
    this.showTab(tab, detail);
  }

  private showTab(tab: ViewId, detail?: unknown): void {
    this.tabList.openSeclectView(tab, detail);
    this.fullDlg.bgImgStr = tab === KingBattle ? 'v1_bg_wzdj_beijing_jpg' : 'v1_bg_zhubeijing_png';
  }

  override updateByModel(): void {
    this.tabList.updateBtnRedPoint(KingBattlePrize, this.controller.model.getSegmentAwardNum());
  }
}
