import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { type MoneyPackRow, MoneyPackVo } from '../offers/MoneyPackVo.ts';

export interface ChapterPackRow extends MoneyPackRow {
  /** What was reached: "5 of the campaign". */
  readonly text: string;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.Dcp]: ChapterPackRow;
  }
}

export class DcpGiftVo extends MoneyPackVo<ChapterPackRow> {
  getPalaceGiftData(): ChapterPackRow | undefined {
    return ActivityConfig.getActivitySub(ActivityIds.Dcp)?.[this.tid];
  }
}
