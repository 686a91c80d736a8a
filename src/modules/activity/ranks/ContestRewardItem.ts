import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { RankBand } from '#modules/world/world/tables/rankBands.ts';
import type { ActivityVo } from '../activity/ActivityVo.ts';
import { tierHolds } from './tiers.ts';

/** A goal of a contest: the score to reach, and the rewards for it. */
export interface ContestGoal {
  readonly target: number;
  readonly items: readonly Reward[];
}

/** A reward for a goal. */
export interface GoalReward<Goal extends ContestGoal = ContestGoal> {
  /** From 1, in the order of the table. */
  readonly index: number;
  readonly getState: AwardState;
  readonly award: Goal;
  /** How much the lord has. */
  readonly curPro: number;
}

/** A reward for a range of places. */
export interface TierReward {
  readonly index: number;
  readonly getState: AwardState;
  readonly award: RankBand;
  /** The own place is among them. */
  readonly isShow: boolean;
}

const inOrder = <Entry extends { readonly index: number; readonly getState: AwardState }>(rows: Entry[]): Entry[] =>
  rows.sort((a, b) => a.getState - b.getState || a.index - b.index);

export const goalRewards = <Goal extends ContestGoal>(
  goals: readonly Goal[],
  claimed: readonly number[],
  amount: number,
): GoalReward<Goal>[] =>
  inOrder(
    goals.map((award, at) => ({
      index: at + 1,
      award,
      curPro: amount,
      getState: claimState(claimed.includes(award.target), amount >= award.target),
    })),
  );

export const tierRewards = (
  tiers: readonly RankBand[],
  { place, isClaimed, isOver }: { place: number; isClaimed: boolean; isOver: boolean },
): TierReward[] =>
  inOrder(
    tiers.map((award, at) => ({
      index: at + 1,
      award,
      isShow: tierHolds(award, place),
      getState: claimState(isClaimed, isOver),
    })),
  );

/** Base of the rows that show both kinds of rewards of a contest. */
export abstract class ContestRewardItem<
  Goal extends ContestGoal,
  Tier extends TierReward = TierReward,
> extends AwardRow<GoalReward<Goal> | Tier> {
  protected abstract event(): ActivityVo | undefined;
  protected abstract titleOf(goal: Goal): string;
  protected abstract claimGoal(goal: Goal): void;
  protected abstract claimPlace(tier: Tier): void;

  protected override dataChanged(): void {
    const { data } = this;
    const { award, getState } = data;
    const isAnnounced = !!this.event()?.isAnnounced;
    if ('curPro' in data) {
      const { target } = data.award;
      this.showAward({
        award: award.items,
        awardState: isAnnounced ? AwardState.NO_SHOW : this.goalState(getState),
        titleLb: this.titleOf(data.award),
        way: { reached: data.curPro, goal: target },
      });
    } else {
      // All rewards wait for the end; then only those of the own places have a button.
      const isSeen = !isAnnounced && (data.isShow || getState === AwardState.CANNOT_GET);
      this.showAward({
        award: award.items,
        awardState: isSeen ? getState : AwardState.NO_SHOW,
        places: data.award,
        reason: isSeen ? App.tr(1412) : '',
      });
    }
  }

  /** The state that a goal's row shows. */
  protected goalState(state: AwardState): AwardState {
    return state;
  }

  protected act(): void {
    if ('curPro' in this.data) this.claimGoal(this.data.award);
    else this.claimPlace(this.data);
  }
}
