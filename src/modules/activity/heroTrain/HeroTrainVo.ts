import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { countsOf, GoalListVo, type GoalRow } from '../goalLists/GoalListVo.ts';
import type { HeroTrainBody } from './messages.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.HERO_TRAIN]: GoalRow;
  }
}

export class HeroTrainVo extends GoalListVo {
  override updateData(body: HeroTrainBody): void {
    super.updateData(body);
    const table = ActivityConfig.getActivitySub(ActivityIds.HERO_TRAIN);
    const { taskIds, pros, hasget: claimed } = body;
    this.updateGoals({ rows: taskIds?.map((goal) => table?.[goal]), counts: countsOf(pros), claimed });
  }
}
