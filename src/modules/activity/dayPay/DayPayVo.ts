import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { DayPayBody } from './messages.ts';

/** The reward for an amount. */
export interface DayPayGoal {
  readonly target: number;
  readonly items: readonly Reward[];
  readonly awdState: AwardState;
}

export class DayPayVo extends ActivityVo {
  /** What was topped up today. */
  recharge = 0;
  targetReward: readonly DayPayGoal[] = [];
  /** 1: there is nothing left to claim, today or at all. */
  takeAll = 1;

  override updateData(body: DayPayBody): void {
    super.updateData(body);
    const { recharge = this.recharge, rewardConf, result } = body;
    const { CAN_GET, CANNOT_GET, HAVE_GOT } = AwardState;
    this.recharge = recharge;
    if (rewardConf) {
      // Only rows without results are those of before. A new day brings its own.
      const before = result ? [] : this.targetReward;
      this.targetReward = Object.entries(rewardConf).map(([target, items]) => ({
        target: Number(target),
        items,
        awdState: before.find((goal) => goal.target === Number(target))?.awdState ?? CANNOT_GET,
      }));
    }
    // The server decides: an amount that it does not name stays as it was.
    this.targetReward = this.targetReward.map((goal) => {
      const flag = result?.[goal.target];
      return flag === undefined ? goal : { ...goal, awdState: Number(flag) === 0 ? HAVE_GOT : CAN_GET };
    });
    this.takeAll = Number(this.targetReward.every(({ awdState }) => awdState === HAVE_GOT));
  }

  override forget(): void {
    this.targetReward = this.targetReward.map((goal) => ({ ...goal, awdState: AwardState.CANNOT_GET }));
  }
}
