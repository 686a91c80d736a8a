import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Coming } from '../activity/hub/EventComing.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { KillZhangJiaoView } from './KillZhangJiaoView.ts';
import { ZhangJiaoActRankView, ZhangJiaoActRebelView, ZJLeagueRankView } from './tabs.ts';
import { ZhangJiaoConfig } from './ZhangJiaoConfig.ts';

const { ZhangJiaoAct: page, ZhangJiaoActRebel: rebels, KillZhangJiao: bosses } = ViewConst;
const { ZJLeagueRank: ranks, ZhangJiaoActRank: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ZhangJiaoActRebel]: ZhangJiaoActRebelView;
    [ViewConst.KillZhangJiao]: KillZhangJiaoView;
    [ViewConst.ZJLeagueRank]: ZJLeagueRankView;
    [ViewConst.ZhangJiaoActRank]: ZhangJiaoActRankView;
  }
}

const names = [tr(1740), tr(1741), tr(1742), tr(1756)];
const model = () => modelOf(ControllerConst.ZhangJiao);

/** Before it starts. */
const coming: Coming = {
  prizes: () => [
    ...ZhangJiaoConfig.getMissionConf().map(({ itemData }) => itemData.rewards),
    ...ZhangJiaoConfig.pointRankAwards.map(({ items }) => items),
  ],
  steps: [
    ['icon/swords', 21426, 21427],
    ['icon/scout', 21428, 21429],
    ['icon/chestGold', 21430, 21431],
  ],
};
/** The tab of Zhang Jiao tells how many wait; the others have plain dots. */
const withCount = 2;

/** The hunt for Zhang Jiao. */
export class ZhangJiaoActView extends eventTabsPage(names, [rebels, bosses, ranks, prizes], model, { coming }) {
  protected override _resGroup = 'release_10019';
  override games = [bosses];

  protected override childrenCreated(): void {
    const { ViewManager } = App;
    ViewManager.registerSub(page, rebels, { ZhangJiaoActRebelView }, this.pageGp);
    ViewManager.registerSub(page, bosses, { KillZhangJiaoView }, this.pageGp);
    ViewManager.registerSub(page, ranks, { ZJLeagueRankView }, this.pageGp);
    ViewManager.registerSub(page, prizes, { ZhangJiaoActRankView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(bosses, model()?.getKillZhangJiaoRed() ?? 0, withCount);
    this.tabs.updateBtnRedPoint(rebels, model()?.getRewardNum() ?? 0);
  }
}
