import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { type PackShopRow, PackShopVo } from '../packShops/PackShopVo.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.SPECIAL_SALE]: PackShopRow;
  }
}

export class SaleVo extends PackShopVo {
  protected override get rows() {
    return ActivityConfig.getActivitySub(ActivityIds.SPECIAL_SALE);
  }
}
