import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { type MoneyPackRow, MoneyPackVo } from '../offers/MoneyPackVo.ts';

export interface LevelPackRow extends MoneyPackRow {
  /** Level of the lord. */
  readonly target: number;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.Lup]: LevelPackRow;
  }
}

export class LupGiftVo extends MoneyPackVo<LevelPackRow> {
  getPalaceGiftData(): LevelPackRow | undefined {
    return ActivityConfig.getActivitySub(ActivityIds.Lup)?.[this.tid];
  }
}
