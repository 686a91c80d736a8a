import { claimState } from '#common/rewards/rows/claimState.ts';
import { formatCount } from '#common/text/numbers.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { yourPlace } from '../ranks/OwnPlace.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { rewardsTab } from '../ranks/rewardsTab.ts';
import { tierHolds } from '../ranks/tiers.ts';
import { BattleRankAwardItem } from './BattleRankAwardItem.ts';

const { BattleRankMain: page, BattleRank: ranks, BattleRankAward: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BattleRankMain]: BattleRankMainView;
    [ViewConst.BattleRank]: BattleRankView;
    [ViewConst.BattleRankAward]: BattleRankAwardView;
  }
}

const model = () => modelOf(ControllerConst.BattleRank);

class BattleRankView extends rankPage(RankIds.BattleRank, (me) => ({
  name: yourPlace(me?.r),
  score: App.tr(7824, formatCount(me?.s ?? 0)),
})) {}

class BattleRankAwardView extends rewardsTab(
  BattleRankAwardItem,
  () => {
    const { rankAwards = [], myRank = 0, r = 0, actState } = model()?.actData ?? {};
    return rankAwards.map((award) => {
      const isOwn = tierHolds(award, myRank);
      const getState = isOwn ? claimState(r > 0, actState === ActState.over) : AwardState.CANNOT_GET;
      return { award, getState, show: isOwn || r === 0 };
    });
  },
  { leadsTo: ({ getState }) => getState === AwardState.CAN_GET },
) {}

const tabs: EventTabs = [
  eventTab(ranks, { BattleRankView }, tr(1787)),
  eventTab(prizes, { BattleRankAwardView }, tr(1788), { dot: () => model()?.rankRewardNum() }),
];

/** The page of the event. */
export class BattleRankMainView extends eventTabsPage(page, tabs, model) {
  protected override _resGroup = 'release_10010';

  override open(tab?: number): void {
    super.open(tab);
    this.head.over = () => this.end();
  }

  /** The reward waits from this second on, whenever the server tells that the event has ended. */
  private end(): void {
    const event = model()?.actData;
    if (event && !event.isAnnounced) event.actState = ActState.over;
    model()?.notify();
  }
}
