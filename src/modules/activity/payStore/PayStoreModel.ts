/*
 * Binds the shop's event id, record and page to the shared model of pack shops.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { PackShopModel } from '../packShops/PackShopModel.ts';
import { PayStoreVo } from './PayStoreVo.ts';

export class PayStoreModel extends PackShopModel<PayStoreVo> {
  constructor() {
    super(ActivityIds.PAYSTORE, PayStoreVo, ViewConst.PayStoreAct);
  }
}
