import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { productPrice } from '#modules/avatar/profile/recharge/products.ts';
import { GiftPackModel } from '../offers/GiftPackModel.ts';
import { DcpGiftVo } from './DcpGiftVo.ts';

export class DcpGiftModel extends GiftPackModel<DcpGiftVo> {
  constructor() {
    super(ActivityIds.Dcp, DcpGiftVo, ViewConst.DcpGiftView);
  }

  getOfferPrice(): string {
    return productPrice(this.actData?.getPidByTaskId());
  }
}
