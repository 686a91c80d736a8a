import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Coming } from '../activity/hub/EventComing.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { DongZhuoActDongZhuoView } from './DongZhuoActDongZhuoView.ts';
import { DongZhuoConfig } from './DongZhuoConfig.ts';
import { DongZhuoActRankView, DongZhuoActRebelView, DZLeagueRankView } from './tabs.ts';

const { DongZhuoAct: page, DongZhuoActRebel: rebels, DongZhuoActDongZhuo: boss } = ViewConst;
const { DZLeagueRank: ranks, DongZhuoActRank: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DongZhuoActRebel]: DongZhuoActRebelView;
    [ViewConst.DongZhuoActDongZhuo]: DongZhuoActDongZhuoView;
    [ViewConst.DZLeagueRank]: DZLeagueRankView;
    [ViewConst.DongZhuoActRank]: DongZhuoActRankView;
  }
}

const names = [tr(3550), tr(3551), tr(3866), tr(3552)];
const model = () => modelOf(ControllerConst.DongZhuo);

/** Before it starts. */
const coming: Coming = {
  prizes: () => [
    ...DongZhuoConfig.getMissionConf().map(({ itemData }) => itemData.rewards),
    ...DongZhuoConfig.pointRankAwards.map(({ items }) => items),
  ],
  steps: [
    ['icon/swords', 21420, 21421],
    ['icon/wine', 21422, 21423],
    ['icon/army', 21424, 21425],
  ],
};

/** The hunt for Dong Zhuo. */
export class DongZhuoActView extends eventTabsPage(names, [rebels, boss, ranks, prizes], model, { coming }) {
  protected override _resGroup = 'release_10018';
  override games = [boss];

  protected override childrenCreated(): void {
    const { ViewManager } = App;
    ViewManager.registerSub(page, rebels, { DongZhuoActRebelView }, this.pageGp);
    ViewManager.registerSub(page, boss, { DongZhuoActDongZhuoView }, this.pageGp);
    ViewManager.registerSub(page, ranks, { DZLeagueRankView }, this.pageGp);
    ViewManager.registerSub(page, prizes, { DongZhuoActRankView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(boss, model()?.getRedNum(true) ?? 0);
    this.tabs.updateBtnRedPoint(rebels, model()?.getRewardNum() ?? 0);
  }
}
