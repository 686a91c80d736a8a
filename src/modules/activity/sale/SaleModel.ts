import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { PackShopModel } from '../packShops/PackShopModel.ts';
import { SaleVo } from './SaleVo.ts';

export class SaleModel extends PackShopModel<SaleVo> {
  constructor() {
    super(ActivityIds.SPECIAL_SALE, SaleVo, ViewConst.Sale);
  }
}
