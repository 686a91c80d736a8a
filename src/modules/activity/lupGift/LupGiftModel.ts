import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GiftPackModel } from '../activity/offers/GiftPackModel.ts';
import { LupGiftVo } from './LupGiftVo.ts';

export class LupGiftModel extends GiftPackModel<LupGiftVo> {
  constructor() {
    super(ActivityIds.Lup, LupGiftVo, ViewConst.LupGiftView);
  }
}
