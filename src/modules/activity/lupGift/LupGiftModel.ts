import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { productPrice } from '#modules/avatar/profile/recharge/products.ts';
import { GiftPackModel } from '../offers/GiftPackModel.ts';
import { LupGiftVo } from './LupGiftVo.ts';

export class LupGiftModel extends GiftPackModel<LupGiftVo> {
  constructor() {
    super(ActivityIds.Lup, LupGiftVo, ViewConst.LupGiftView);
  }

  getOfferPrice(): string {
    return productPrice(this.actData?.getPidByTaskId());
  }
}
