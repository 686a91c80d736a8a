import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GiftPackModel } from '../activity/offers/GiftPackModel.ts';
import { PalaceGiftVo } from './PalaceGiftVo.ts';

export class PalaceGiftModel extends GiftPackModel<PalaceGiftVo> {
  constructor() {
    super(ActivityIds.PALACE_GIFT, PalaceGiftVo, ViewConst.PalaceGiftView);
  }
}
