import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { GoalListVo, type GoalRow } from '../goalLists/GoalListVo.ts';
import type { IntendActBody } from './messages.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.INTEND]: GoalRow;
  }
}

export class IntendActVo extends GoalListVo {
  /** The goals follow from the version of the event. */
  override updateData(body: IntendActBody): void {
    super.updateData(body);
    const { ms: counts, takes: claimed } = body;
    const all = body.parVer === undefined ? undefined : ActivityConfig.getActivitySub(ActivityIds.INTEND);
    const rows = all && Object.values(all).filter(({ ver }) => ver === this.parVer);
    this.updateGoals({ rows, counts, claimed, restarts: !!counts && Object.keys(counts).length === 0 });
  }
}
