import type { RankBand } from '#modules/world/world/tables/rankBands.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { ContestGoal } from '../ranks/ContestRewardItem.ts';
import { tiersOf } from '../ranks/tiers.ts';
import type { FeatActBody } from './messages.ts';

export class FeatActVo extends ActivityVo {
  targetReward: readonly ContestGoal[] = [];
  rankAwards: readonly RankBand[] = [];
  /** The goals whose rewards were claimed. */
  s: readonly number[] = [];
  /** The lord's merit. */
  t = 0;
  /** 1: the reward for his place was claimed. */
  r = 0;
  rank = 0;

  override updateData(body: FeatActBody): void {
    super.updateData(body);
    const { stages, ranks } = body;
    if (stages)
      this.targetReward = Object.entries(stages)
        .map(([target, items]) => ({ target: Number(target), items }))
        .sort((a, b) => a.target - b.target);
    if (ranks) this.rankAwards = tiersOf(ranks);
    this.s = body.s ?? this.s;
    this.t = body.t || this.t;
    this.r = body.r || this.r;
    this.rank = body.rank || this.rank;
  }

  override forget(): void {
    this.s = [];
    this.t = this.r = this.rank = 0;
  }
}
