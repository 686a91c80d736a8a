import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { type GiftPackRow, GiftPackVo } from '../offers/GiftPackVo.ts';

export interface PalacePackRow extends GiftPackRow {
  /** Level of the palace from which it is on offer. */
  readonly target: number;
  /** An id and an amount: the full price, the price, and the gold that comes with it. */
  readonly orgprice: string;
  readonly disprice: string;
  readonly gold: string;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.PALACE_GIFT]: PalacePackRow;
  }
}

export class PalaceGiftVo extends GiftPackVo<PalacePackRow> {
  /** The pack of the highest level that the palace has reached. */
  getPalaceGiftData(): PalacePackRow | undefined {
    const level = modelOf(ControllerConst.Build)?.getBuildNowLv(BuildId.PALACE) ?? 0;
    const rows = Object.values(ActivityConfig.getActivitySub(ActivityIds.PALACE_GIFT) ?? {});
    return rows.findLast(({ target }) => target <= level);
  }
}
