import { formatStock } from '#common/text/numbers.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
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

const model = () => modelOf(ControllerConst.UnionAct);
const condition = () => model()?.actData?.condition ?? 0;
const scoreOf = (me: RankVo | undefined) => Number(me?.gx ?? 0);
const isPlaced = (me: RankVo | undefined) => !!me && scoreOf(me) >= condition();

class UnionTaskView extends rewardsTab(UnionTaskItem, () => model()?.actData?.stageReward ?? [], {
  tip: 1451,
  event: () => model()?.actData,
  state: ({ awdState }) => awdState,
}) {}

class UnionRankView extends rankPage(RankIds.UNIONACT, (me) => ({
  name: allianceLine(isPlaced(me) ? me?.r : 0),
  score: App.tr(1446, formatStock(scoreOf(me))),
  tip: App.tr(1452, formatStock(condition())),
})) {}

class UnionRewardView extends allianceRewardsTab({
  event: () => model()?.actData,
  ranks: RankIds.UNIONACT,
  claim: () => App.ControllerManager.applyFunc(ControllerConst.UnionAct, UnionConst.UNION_ACT_RANK_REQ),
  isPlaced,
}) {}

/** The page of the event. */
export class UnionActView extends eventTabsPage([tr(1443), tr(1444), tr(1445)], [goals, ranks, prizes], model) {
  protected override _resGroup = 'release_10036';

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, goals, { UnionTaskView }, this.pageGp);
    App.ViewManager.registerSub(page, ranks, { UnionRankView }, this.pageGp);
    App.ViewManager.registerSub(page, prizes, { UnionRewardView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(goals, model()?.rewardNum() ?? 0);
    this.tabs.updateBtnRedPoint(prizes, model()?.getRankRewardNum() ?? 0);
  }
}
