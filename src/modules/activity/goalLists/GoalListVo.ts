import { splitMuilt } from '#common/cells/pairs.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';

/** A row of a table of goals. */
export interface GoalRow {
  readonly taskid: number;
  readonly ver: number;
  readonly num: number;
  /** The drop with its reward. */
  readonly dropid: number;
  /** Markup. */
  readonly describe: string;
  /** Where it is worked on: "1:47", as `ShowUtils.jump` takes it. */
  readonly linked?: string;
}

/** A goal, and how far the lord is with it. */
export interface EventGoal {
  readonly taskId: number;
  readonly tarNum: number;
  readonly dropId: number;
  readonly describe: string;
  readonly linked: readonly string[] | undefined;
  /** No more than `tarNum`. */
  readonly finish: number;
  readonly awdState: AwardState;
}

interface GoalNews {
  /** The goals of this run, if the message names them. One without a row is left out. */
  readonly rows?: readonly (GoalRow | undefined)[] | undefined;
  /** Counts by goal. Of those that are missing nothing has changed. */
  readonly counts?: Readonly<Record<number, number>> | undefined;
  readonly claimed?: readonly number[] | undefined;
  /** All goals begin anew. */
  readonly restarts?: boolean | undefined;
}

/** How far the lord is at first. */
const fresh = { finish: 0, awdState: AwardState.CANNOT_GET };

export const countsOf = (pairs: readonly Reward[] | undefined): Record<number, number> | undefined =>
  pairs && Object.fromEntries(pairs.map(({ k, v }) => [k, v]));

/** Base of the records of events that are lists of goals. */
export abstract class GoalListVo extends ActivityVo {
  /** The goals; those that can be claimed come first. */
  confs: readonly EventGoal[] = [];
  private counts: Readonly<Record<number, number>> = {};
  private claimed: readonly number[] = [];

  protected updateGoals({ rows, counts, claimed, restarts = false }: GoalNews): void {
    if (rows)
      this.confs = rows.flatMap((row) => {
        if (!row) return [];
        const { taskid: taskId, num: tarNum, dropid: dropId, describe, linked } = row;
        const parts = linked ? splitMuilt(linked, ':') : undefined;
        return { taskId, tarNum, dropId, describe, linked: parts, ...fresh };
      });
    this.counts = counts ?? this.counts;
    this.claimed = claimed ?? this.claimed;
    this.confs = this.confs
      .map((goal) => {
        const before = restarts ? fresh : goal;
        const finish = Math.min(goal.tarNum, this.counts[goal.taskId] ?? before.finish);
        const isClaimed = before.awdState === AwardState.HAVE_GOT || this.claimed.includes(goal.taskId);
        const isReached = before.awdState === AwardState.CAN_GET || finish >= goal.tarNum;
        return { ...goal, finish, awdState: claimState(isClaimed, isReached) };
      })
      .sort((a, b) => a.awdState - b.awdState || a.taskId - b.taskId);
  }
}
