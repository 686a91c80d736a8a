import { buttonList, fullDlg } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ArenaController } from './ArenaController.ts';
import { ArenaChallengeView } from './challenge/ArenaChallengeView.ts';
import { ArenaRankMainView } from './ranks/ArenaRankMainView.ts';
import { ArenaRewardMainView } from './rewards/ArenaRewardMainView.ts';
import { ArenaShopView } from './shop/ArenaShopView.ts';

const { ArenaMain, ArenaChallenge, ArenaRankMain, ArenaRewardMain, ArenaShop, ArenaSetEmBattleGuide } = ViewConst;
const tabs = [ArenaChallenge, ArenaRankMain, ArenaRewardMain, ArenaShop] as const;

const ArenaMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(10415), help: ViewMapingIndex.Arena },
    group('contentGroup', whole),
    buttonList('tabList', { names: [tr(10401), tr(10403), tr(10404), tr(10402)], views: tabs }),
  ),
);

/** The arena: challenges, ranking, rewards and its shop. */
export class ArenaMainView extends viewOf(ArenaMainSkin)<ArenaController> {
  protected override childrenCreated(): void {
    this.setResGp('release_arena');
    const { contentGroup: page } = this;
    App.ViewManager.registerSub(ArenaMain, ArenaChallenge, { ArenaChallengeView }, page);
    App.ViewManager.registerSub(ArenaMain, ArenaRankMain, { ArenaRankMainView }, page);
    App.ViewManager.registerSub(ArenaMain, ArenaRewardMain, { ArenaRewardMainView }, page);
    App.ViewManager.registerSub(ArenaMain, ArenaShop, { ArenaShopView }, page);
  }

  /** Who has nobody to defend his place chooses that line-up first. */
  override open(tab: ViewId = ArenaChallenge, ...args: unknown[]): void {
    super.open();
    this.tabList.openSeclectView(tab, ...args);
    this.updateByModel();
    if (this.controller.model.isHadSetUpArray()) return;
    this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
      battleType: EmbattleType.ARENAEMBATTLE,
      arenaData: { myba: {} },
    });
    App.ViewManager.open(ArenaSetEmBattleGuide);
  }

  override updateByModel(): void {
    for (const tab of tabs) this.tabList.updateBtnRedPoint(tab, this.controller.model.getRedNum(tab), 2);
  }
}
