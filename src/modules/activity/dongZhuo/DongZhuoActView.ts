import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Coming } from '../activity/hub/EventComing.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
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

const tabs: EventTabs = [
  eventTab(rebels, { DongZhuoActRebelView }, tr(3550), { dot: () => model()?.getRewardNum() }),
  eventTab(boss, { DongZhuoActDongZhuoView }, tr(3551), { isGame: true, dot: () => model()?.getRedNum(true) }),
  eventTab(ranks, { DZLeagueRankView }, tr(3866)),
  eventTab(prizes, { DongZhuoActRankView }, tr(3552)),
];

/** The hunt for Dong Zhuo. */
export class DongZhuoActView extends eventTabsPage(page, tabs, model, { coming }) {
  protected override _resGroup = 'release_10018';
}
