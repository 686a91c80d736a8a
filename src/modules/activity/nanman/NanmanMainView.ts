import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Coming } from '../activity/hub/EventComing.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { NanmanConfig } from './NanmanConfig.ts';
import { NanmanShopView } from './NanmanShopView.ts';
import { NanmanTaskView } from './NanmanTaskView.ts';
import { NanmanRankView, NanmanRewardView } from './rankTabs.ts';

const { NanmanMainView: page, NanmanTaskView: goals, NanmanShopView: shop } = ViewConst;
const { NanmanRankView: ranks, NanmanRewardView: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.NanmanTaskView]: NanmanTaskView;
    [ViewConst.NanmanShopView]: NanmanShopView;
    [ViewConst.NanmanRankView]: NanmanRankView;
    [ViewConst.NanmanRewardView]: NanmanRewardView;
  }
}

const names = [tr(1483), tr(1484), tr(1485), tr(1445)];
const model = () => modelOf(ControllerConst.Nanman);

/** Before it starts. */
const coming: Coming = {
  prizes: () => [
    ...NanmanConfig.getMissionConf().map(({ itemData }) => itemData.rewards),
    ...NanmanConfig.persRankAwards.map(({ items }) => items),
  ],
  steps: [
    ['icon/swords', 21432, 21433],
    ['icon/army', 21434, 21435],
    ['icon/bone', 21436, 21437],
  ],
};

/** The hunt for the southern tribes. */
export class NanmanMainView extends eventTabsPage(names, [goals, shop, ranks, prizes], model, { coming }) {
  protected override _resGroup = 'release_10055';
  override games = [shop];

  protected override childrenCreated(): void {
    const { ViewManager } = App;
    ViewManager.registerSub(page, goals, { NanmanTaskView }, this.pageGp);
    ViewManager.registerSub(page, shop, { NanmanShopView }, this.pageGp);
    ViewManager.registerSub(page, ranks, { NanmanRankView }, this.pageGp);
    ViewManager.registerSub(page, prizes, { NanmanRewardView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(goals, model()?.getRewardNum() ?? 0);
    this.tabs.updateBtnRedPoint(prizes, model()?.getRankRewardRed() ?? 0);
  }
}
