import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { KillZhangJiaoView } from './KillZhangJiaoView.ts';
import { ZhangJiaoActRankView, ZhangJiaoActRebelView, ZJLeagueRankView } from './tabs.ts';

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

const model = () => modelOf(ControllerConst.ZhangJiao);

const tabs: EventTabs = [
  eventTab(rebels, { ZhangJiaoActRebelView }, tr(1740), { dot: () => model()?.getRewardNum() }),
  eventTab(bosses, { KillZhangJiaoView }, tr(1741), {
    dot: () => model()?.getKillZhangJiaoRed(),
    hasCount: true,
  }),
  eventTab(ranks, { ZJLeagueRankView }, tr(1742)),
  eventTab(prizes, { ZhangJiaoActRankView }, tr(1756)),
];

/** The hunt for Zhang Jiao. */
export class ZhangJiaoActView extends eventTabsPage(page, tabs, model) {
  protected override _resGroup = 'release_10019';
}
