import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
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

const ArenaMainSkin = tabbedPage({
  silk: 'war',
  title: tr(10415),
  help: ViewMapingIndex.Arena,
  names: [tr(10401), tr(10403), tr(10404), tr(10402)],
  views: tabs,
  leastHeight: 0,
});

/** The arena: challenges, ranking, rewards and its shop. */
export class ArenaMainView extends viewOf(ArenaMainSkin)<ArenaController> {
  protected override childrenCreated(): void {
    this.setResGp('release_arena');
    const { pageGp } = this;
    App.ViewManager.registerSub(ArenaMain, ArenaChallenge, { ArenaChallengeView }, pageGp);
    App.ViewManager.registerSub(ArenaMain, ArenaRankMain, { ArenaRankMainView }, pageGp);
    App.ViewManager.registerSub(ArenaMain, ArenaRewardMain, { ArenaRewardMainView }, pageGp);
    App.ViewManager.registerSub(ArenaMain, ArenaShop, { ArenaShopView }, pageGp);
  }

  /** Who has nobody to defend his place chooses that line-up first. */
  override open(tab: ViewId = ArenaChallenge, ...args: unknown[]): void {
    super.open();
    this.tabs.openSeclectView(tab, ...args);
    this.updateByModel();
    if (this.controller.model.isHadSetUpArray()) return;
    this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
      battleType: EmbattleType.ARENAEMBATTLE,
      arenaData: { myba: {} },
    });
    App.ViewManager.open(ArenaSetEmBattleGuide);
  }

  override updateByModel(): void {
    for (const tab of tabs) this.tabs.updateBtnRedPoint(tab, this.controller.model.getRedNum(tab), 2);
  }
}
