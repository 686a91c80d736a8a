import type { RankBand } from '#modules/world/world/tables/rankBands.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { tiersOf } from '../ranks/tiers.ts';
import type { BattleRankBody } from './messages.ts';

export class BattleRankVo extends ActivityVo {
  rankAwards: readonly RankBand[] = [];
  /** 1: the reward was claimed. */
  r = 0;
  myRank = 0;

  override updateData(body: BattleRankBody): void {
    super.updateData(body);
    if (body.ranks) this.rankAwards = tiersOf(body.ranks);
    this.r = body.r || this.r;
    this.myRank = body.rank ?? this.myRank;
  }

  override forget(): void {
    this.r = this.myRank = 0;
  }
}
