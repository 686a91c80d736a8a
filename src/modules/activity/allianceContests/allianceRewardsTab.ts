import { commonList } from '#common/lists/nodes.ts';
import { ActivityRankAwardItem, type RankAwardRow } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { canClaim } from '#common/rewards/rows/claimState.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { askForRanksOf, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import type { RankBand } from '#modules/world/world/tables/rankBands.ts';
import { ownPlace } from '../ranks/OwnPlace.ts';
import { tierHolds } from '../ranks/tiers.ts';
import type { AllianceContestVo } from './AllianceContestVo.ts';
import { allianceLine } from './allianceLine.ts';

const RewardsSkin = skin(
  { width: '100%', height: '100%' },
  commonList('listGrp', { row: ActivityRankAwardItem, leadsTo: canClaim, gap: 8, isNest: true, ...between(480) }),
  footer(84, ownPlace('own', { ...whole })),
);

/** States of the own tier's reward, by `rewardState`. */
const states = [AwardState.CAN_GET, AwardState.HAVE_GOT, AwardState.CAN_GET];
/** Value of `rewardState`: this lord gets nothing. */
const barred = 2;

interface Rewards {
  readonly event: () => AllianceContestVo | undefined;
  readonly ranks: RankIds;
  /** The event, where the ranking is one of the game and goes on after it. */
  readonly eventId?: number;
  readonly claim: () => unknown;
  /** Whether an alliance with that row has a place at all. */
  readonly isPlaced?: (me: RankVo | undefined) => boolean;
}

/** The tab with the rewards for the places of alliances, and who holds the first three. */
export const allianceRewardsTab = ({ event, ranks, eventId, claim, isPlaced = () => true }: Rewards) =>
  class extends viewOf(RewardsSkin) {
    override open(): void {
      super.open();
      askForRanksOf(eventId, ranks);
      this.updateByModel();
    }

    override dataReloaded(): void {
      askForRanksOf(eventId, ranks);
    }

    override updateByModel(): void {
      const record = event();
      if (!record) return;
      const me = ranking()?.getMyRank();
      const place = record.isTimeUp() ? record.myRank : me?.r;
      this.own.show({
        name: allianceLine(!me || isPlaced(me) ? place : 0),
        score: record.isTimeUp() ? '' : App.tr(1477),
      });
      this.listGrp.refreshList(record.rankReward.map((award, at) => this.rowOf(record, award, at)));
    }

    private rowOf(record: AllianceContestVo, award: RankBand, at: number): RankAwardRow {
      const { rewardState, myRank, actState } = record;
      const isOwn = actState !== ActState.announced && record.isTimeUp() && tierHolds(award, myRank);
      const holder = ranking()?.getRankListDatas()[at]?.rank;
      return {
        award,
        awardState: (isOwn && states[rewardState]) || AwardState.NO_SHOW,
        isOff: rewardState === barred,
        nameStr: at < 3 && holder?.r === at + 1 ? escapeMarkup(holder.tn ?? holder.n ?? '') : '',
        callback: claim,
      };
    }

    override close(): void {
      super.close();
      forgetRanks();
    }
  };
