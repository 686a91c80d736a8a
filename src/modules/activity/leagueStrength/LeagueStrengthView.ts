import { formatStock } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { allianceLine } from '../allianceContests/allianceLine.ts';
import { allianceRewardsTab } from '../allianceContests/allianceRewardsTab.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { LeagueStrengthConst } from './LeagueStrengthConst.ts';

const { LeagueStrength: page, LStrengthRank: ranks, LSRankRewards: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueStrength]: LeagueStrengthView;
    [ViewConst.LStrengthRank]: LStrengthRankView;
    [ViewConst.LSRankRewards]: LSRankRewardsView;
  }
}

const model = () => modelOf(ControllerConst.LeagueStrength);

/** Alliances go on growing: once the contest is over, the place and the power count that it has settled. */
class LStrengthRankView extends rankPage(
  RankIds.LEAGUE,
  (me) => {
    const event = model()?.actData;
    const { place, power } = event?.isTimeUp()
      ? { place: event.myRank, power: event.myRank > 0 ? event.score : 0 }
      : { place: me?.r, power: me?.tp ?? 0 };
    return { name: allianceLine(place), score: App.tr(1474, formatStock(power)) };
  },
  { event: ActivityIds.LEAGUE_STRENGTH },
) {}

class LSRankRewardsView extends allianceRewardsTab({
  event: () => model()?.actData,
  ranks: RankIds.LEAGUE,
  eventId: ActivityIds.LEAGUE_STRENGTH,
  claim: () => App.ControllerManager.applyFunc(ControllerConst.LeagueStrength, LeagueStrengthConst.UNIONSTRENGTH_REQ),
}) {}

const tabs: EventTabs = [
  eventTab(ranks, { LStrengthRankView }, tr(1478)),
  eventTab(prizes, { LSRankRewardsView }, tr(1465), { dot: () => model()?.getRankRewardNum() }),
];

/** The page of the event. */
export class LeagueStrengthView extends eventTabsPage(page, tabs, model) {
  protected override _resGroup = 'release_10038';

  override updateByModel(): void {
    super.updateByModel();
    if (model()?.isExist === false) say(1416, model()?.actData?.name);
  }
}
