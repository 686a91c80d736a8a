import { formatStock } from '#common/text/numbers.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { goalRewards, tierRewards } from '../ranks/ContestRewardItem.ts';
import { yourPlace } from '../ranks/OwnPlace.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { rewardsTab } from '../ranks/rewardsTab.ts';
import { FeatActRewardItem } from './FeatActRewardItem.ts';

const {
  FeatActView: page,
  FeatActRankView: ranks,
  FeatActRewardView: goals,
  FeatActRewardRankView: prizes,
} = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FeatActView]: FeatActView;
    [ViewConst.FeatActRankView]: FeatActRankView;
    [ViewConst.FeatActRewardView]: FeatActRewardView;
    [ViewConst.FeatActRewardRankView]: FeatActRankRewardView;
  }
}

const model = () => modelOf(ControllerConst.FeatAct);

/** The last place that is told to its lord. */
const lastPlace = 100;

class FeatActRankView extends rankPage(RankIds.FeatRank, (me) =>
  me && me.r >= 1 && me.r <= lastPlace
    ? { name: yourPlace(me.r), score: App.tr(1470, formatStock(me.t ?? 0)) }
    : { name: yourPlace(0) },
) {}

class FeatActRewardView extends rewardsTab(FeatActRewardItem, () => {
  const { targetReward = [], s = [], t = 0 } = model()?.actData ?? {};
  return goalRewards(targetReward, s, t);
}) {}

class FeatActRankRewardView extends rewardsTab(
  FeatActRewardItem,
  () => {
    const event = model()?.actData;
    const standing = { place: event?.rank ?? 0, isClaimed: !!event?.r, isOver: !!event?.isTimeUp() };
    return tierRewards(event?.rankAwards ?? [], standing);
  },
  {
    ranks: RankIds.FeatRank,
    leadsTo: (tier) => 'isShow' in tier && tier.isShow && tier.getState === AwardState.CAN_GET,
  },
) {}

const tabs: EventTabs = [
  eventTab(ranks, { FeatActRankView }, tr(7729)),
  eventTab(goals, { FeatActRewardView }, tr(7730), { dot: () => model()?.rewardNum() }),
  eventTab(prizes, { FeatActRankRewardView }, tr(7731), { dot: () => model()?.rankRewardNum() }),
];

/** The page of the event. */
export class FeatActView extends eventTabsPage(page, tabs, model) {
  protected override _resGroup = 'release_10023';
}
