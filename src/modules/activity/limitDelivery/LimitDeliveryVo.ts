import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { countsOf, GoalListVo, type GoalRow } from '../goalLists/GoalListVo.ts';
import type { LimitDeliveryBody } from './messages.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.LIMIT_DELIVERY]: GoalRow;
  }
}

export class LimitDeliveryVo extends GoalListVo {
  override updateData(body: LimitDeliveryBody): void {
    super.updateData(body);
    const table = ActivityConfig.getActivitySub(ActivityIds.LIMIT_DELIVERY);
    const { confs, ms, takes: claimed } = body;
    this.updateGoals({ rows: confs?.map((goal) => table?.[goal]), counts: countsOf(ms), claimed });
  }
}
