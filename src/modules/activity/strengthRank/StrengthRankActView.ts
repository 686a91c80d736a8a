import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { yourPlace } from '../ranks/OwnPlace.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { rewardsTab } from '../ranks/rewardsTab.ts';
import { FirstLordCard } from './FirstLordCard.ts';
import { StrengthRankActConst } from './StrengthRankActConst.ts';
import { StrengthRankActItem } from './StrengthRankActItem.ts';

const {
  StrengthRankAct: page,
  StrengthRankActRank: ranks,
  StrengthRankActTReward: goals,
  StrengthRankActRReward: prizes,
} = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.StrengthRankAct]: StrengthRankActView;
    [ViewConst.StrengthRankActRank]: StrengthRankActRankView;
    [ViewConst.StrengthRankActTReward]: StrengthRankActTRewardView;
    [ViewConst.StrengthRankActRReward]: StrengthRankActRRewardView;
  }
}

const model = () => modelOf(ControllerConst.StrengthRank);

/** Height of the card above the tabs, with the gap below it. */
const card = 92;
const top = 480 + card;

class StrengthRankActRankView extends rankPage(
  RankIds.STRENGTH,
  (me) => ({ name: yourPlace(me?.r), score: App.tr(1474, formatStock(me?.p ?? 0)) }),
  { top, event: ActivityIds.STRENGTH_RANK },
) {}

class StrengthRankActTRewardView extends rewardsTab(
  StrengthRankActItem,
  () => (model()?.actData?.targetMsg ?? []).toSorted((a, b) => a.isGet - b.isGet || a.k - b.k),
  { top },
) {}

class StrengthRankActRRewardView extends rewardsTab(
  StrengthRankActItem,
  () => model()?.actData?.getRankReward() ?? [],
  { top },
) {}

const tabs: EventTabs = [
  eventTab(ranks, { StrengthRankActRankView }, tr(12020)),
  eventTab(goals, { StrengthRankActTRewardView }, tr(12031), { dot: () => model()?.actData?.getTRewardRed() }),
  eventTab(prizes, { StrengthRankActRRewardView }, tr(12032)),
];

/** The page of the event. */
export class StrengthRankActView extends eventTabsPage(page, tabs, model, { room: card }) {
  protected override _resGroup = 'release_10011';
  private readonly first = new FirstLordCard();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.add(assign(this.first, { left: 38, top: 416 }));
  }

  override open(tab?: number): void {
    super.open(tab);
    this.dataReloaded();
  }

  override dataReloaded(): void {
    App.ControllerManager.applyFunc(
      ControllerConst.StrengthRank,
      StrengthRankActConst.STRENGTHRANK_FIRSTPLAYERINFO_REQ,
    );
  }

  override updateByModel(): void {
    super.updateByModel();
    const event = model()?.actData;
    if (event) this.first.show(event);
  }
}
