/*
 * Supplies the shared record of pack shops with the rows configured for this event, and declares
 * the type of those rows.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { type PackShopRow, PackShopVo } from '../packShops/PackShopVo.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.PAYSTORE]: PackShopRow;
  }
}

export class PayStoreVo extends PackShopVo {
  protected override get rows() {
    return ActivityConfig.getActivitySub(ActivityIds.PAYSTORE);
  }
}
