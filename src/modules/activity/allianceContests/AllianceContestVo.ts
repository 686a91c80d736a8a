import type { RankBand } from '#modules/world/world/tables/rankBands.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { tiersOf } from '../ranks/tiers.ts';
import type { AllianceContestBody } from './messages.ts';

/** Base of the records of contests between alliances. */
export class AllianceContestVo extends ActivityVo {
  /** The reward for the alliance's place: 0 it waits, 1 it was claimed, 2 this lord does not get it. */
  rewardState = 0;
  /** The alliance's place when the contest has ended. */
  myRank = 0;
  rankReward: readonly RankBand[] = [];
  /** The last place that gets anything. */
  lastRank = 0;
  /** Alliances with a lower score have no place. */
  condition = 0;

  override updateData(body: AllianceContestBody): void {
    super.updateData(body);
    this.rewardState = body.r ?? this.rewardState;
    this.myRank = body.rank ?? this.myRank;
    this.condition = body.condition ?? this.condition;
    if (body.rankReward) {
      this.rankReward = tiersOf(body.rankReward);
      this.lastRank = this.rankReward.at(-1)?.rank2 ?? 0;
    }
  }
}
