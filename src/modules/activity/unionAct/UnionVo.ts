import { claimState } from '#common/rewards/rows/claimState.ts';
import type { AwardState } from '#framework/ids/AwardState.ts';
import { AllianceContestVo } from '../allianceContests/AllianceContestVo.ts';
import type { UnionBody, UnionTarget } from './messages.ts';

export interface UnionTargetVo extends UnionTarget {
  readonly awdState: AwardState;
}

export class UnionVo extends AllianceContestVo {
  /** The lord's goals: those that can be claimed come first. */
  stageReward: readonly UnionTargetVo[] = [];

  override updateData(body: UnionBody): void {
    super.updateData(body);
    if (!body.target) return;
    const goals = new Map<number, UnionTarget>([...this.stageReward, ...body.target].map((goal) => [goal.type, goal]));
    this.stageReward = [...goals.values()]
      .map((goal) => ({ ...goal, awdState: claimState(!!goal.claimed, goal.now >= goal.target) }))
      .sort((a, b) => a.awdState - b.awdState || a.taskId - b.taskId);
  }
}
