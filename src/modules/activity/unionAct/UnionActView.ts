/*
 * Builds the page of the alliance event from three tabs: goals, ranking and prizes for the
 * ranking. The tabs are made from shared bases and differ mainly in the functions passed to them,
 * which read the model when they are called. Ranking and prizes share one test of whether an
 * alliance is placed, so both go by the same score.
 */
import { formatStock } from '#common/text/numbers.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { allianceLine } from '../allianceContests/allianceLine.ts';
import { allianceRewardsTab } from '../allianceContests/allianceRewardsTab.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { rewardsTab } from '../ranks/rewardsTab.ts';
import { UnionConst } from './UnionConst.ts';
import { UnionTaskItem } from './UnionTaskItem.ts';

const { UnionView: page, UnionTaskView: goals, UnionRankView: ranks, UnionRewardView: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.UnionView]: UnionActView;
    [ViewConst.UnionTaskView]: UnionTaskView;
    [ViewConst.UnionRankView]: UnionRankView;
    [ViewConst.UnionRewardView]: UnionRewardView;
  }
}

/**
 * A function and not a value, because the tabs below are set up when this module loads and must
 * see the data of the moment.
 */
const model = () => modelOf(ControllerConst.UnionAct);
const condition = () => model()?.actData?.condition ?? 0;
const scoreOf = (me: RankVo | undefined) => Number(me?.gx ?? 0);
/**
 * The score itself is enough: with a condition of 500, a score of 500 is placed and 499 is not.
 * Without a row of its own an alliance is never placed, even if the condition is 0.
 */
const isPlaced = (me: RankVo | undefined) => !!me && scoreOf(me) >= condition();

class UnionTaskView extends rewardsTab(UnionTaskItem, () => model()?.actData?.stageReward ?? [], {
  tip: 1451,
}) {}

/**
 * An alliance below the condition is given rank 0 here, whatever rank its row holds, while its
 * score is still shown.
 */
class UnionRankView extends rankPage(RankIds.UNIONACT, (me) => ({
  name: allianceLine(isPlaced(me) ? me?.r : 0),
  score: App.tr(1446, formatStock(scoreOf(me))),
  tip: App.tr(1452, formatStock(condition())),
})) {}

class UnionRewardView extends allianceRewardsTab({
  event: () => model()?.actData,
  ranks: RankIds.UNIONACT,
  // Claiming goes through the controller by function id, so this tab needs no proxy.
  claim: () => App.ControllerManager.applyFunc(ControllerConst.UnionAct, UnionConst.UNION_ACT_RANK_REQ),
  isPlaced,
}) {}

/**
 * The dots are functions, so they can be counted anew; the ranking has none, as nothing is claimed
 * there.
 */
const tabs: EventTabs = [
  eventTab(goals, { UnionTaskView }, tr(1443), { dot: () => model()?.rewardNum() }),
  eventTab(ranks, { UnionRankView }, tr(1444)),
  eventTab(prizes, { UnionRewardView }, tr(1445), { dot: () => model()?.getRankRewardNum() }),
];

/** The page of the event. */
export class UnionActView extends eventTabsPage(page, tabs, model) {
  protected override _resGroup = 'release_10036';
}
