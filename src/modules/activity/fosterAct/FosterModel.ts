import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { groupsOf, type SaleGroup } from '../gearSales/groupsOf.ts';
import { FosterVo } from './FosterVo.ts';

export class FosterModel extends ActivityBaseModel<FosterVo> {
  constructor() {
    const { FosterActView, FosterStrRefView, FosterMaterialView } = ViewConst;
    super(ActivityIds.FOSTER_ACT, FosterVo, FosterActView, FosterStrRefView, FosterMaterialView, ViewConst.BookStreng);
  }

  getFosterShopItem(): SaleGroup[] {
    return groupsOf(this.actData?.goods ?? []);
  }
}
