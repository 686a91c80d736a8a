import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { type GoalReward, goalRewards, tierRewards } from '../ranks/ContestRewardItem.ts';
import { gathered } from './GatherActModel.ts';
import { GatherActRankView } from './GatherActRankView.ts';
import { GatherActRewardItem, type GatherTier } from './GatherActRewardItem.ts';
import type { GatherActVo, GatherGoal } from './GatherActVo.ts';
import { fillResourceTabs, resourceTabs } from './resourceTabs.ts';

const {
  GatherActView: page,
  GatherActRankView: ranks,
  GatherActRewardView: goals,
  GatherActRewardRankView: prizes,
} = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GatherActView]: GatherActView;
    [ViewConst.GatherActRankView]: GatherActRankView;
    [ViewConst.GatherActRewardView]: GatherActRewardView;
    [ViewConst.GatherActRewardRankView]: GatherActRankRewardView;
  }
}

const model = () => modelOf(ControllerConst.GatherAct);

const GatherActRewardSkin = skin(
  { width: '100%', height: '100%' },
  resourceTabs('resources', {}),
  commonList('listGrp', { row: GatherActRewardItem, gap: 8, isNest: true, ...between(540, 0) }),
);

/** Rewards of one resource. */
abstract class ResourceRewardsView extends viewOf(GatherActRewardSkin) {
  protected abstract rewardsOf(event: GatherActVo, resource: number): (GoalReward<GatherGoal> | GatherTier)[];
  protected abstract dotOf(resource: number): number;

  protected override childrenCreated(): void {
    fillResourceTabs(this.resources, () => {
      this.updateByModel();
      this.listGrp.scrollToTop();
    });
  }

  override open(): void {
    super.open();
    this.resources.openSeclect(gathered[0] ?? 0);
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = model()?.actData;
    if (!event) return;
    for (const resource of gathered) this.resources.updateBtnRedPoint(resource, this.dotOf(resource));
    this.listGrp.refreshList(this.rewardsOf(event, this.resources.getCurView()));
  }
}

class GatherActRewardView extends ResourceRewardsView {
  protected dotOf = (resource: number) => model()?.getStageReward(resource) ?? 0;

  protected rewardsOf({ targetReward, s, c }: GatherActVo, resource: number): GoalReward<GatherGoal>[] {
    const ofResource = targetReward.filter(({ type }) => type === resource);
    return goalRewards(ofResource, s[resource] ?? [], c[resource] ?? 0);
  }
}

class GatherActRankRewardView extends ResourceRewardsView {
  protected dotOf = (resource: number) => (model()?.actData?.isTimeUp() ? (model()?.getRankReward(resource) ?? 0) : 0);

  protected rewardsOf(event: GatherActVo, resType: number): GatherTier[] {
    const isClaimed = event.rob.has(resType);
    const standing = { place: event.rank[resType] ?? 0, isClaimed, isOver: event.isTimeUp() };
    return tierRewards(event.rankAwards, standing).map((tier) => ({ ...tier, resType }));
  }
}

const tabs: EventTabs = [
  eventTab(ranks, { GatherActRankView }, tr(7742)),
  eventTab(goals, { GatherActRewardView }, tr(7730), { dot: () => model()?.rewardNum() }),
  eventTab(prizes, { GatherActRankRewardView }, tr(7731), { dot: () => model()?.rankRewardNum() }),
];

/** The page of the event. */
export class GatherActView extends eventTabsPage(page, tabs, model) {
  protected override _resGroup = 'release_10022';
}
