/*
 * Binds the id, the record and the window of the palace pack to the shared pack model, and adds
 * the price for its offer.
 */
import { str2kv1 } from '#common/cells/pairs.ts';
import type { Price } from '#engine/controls/Button.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GiftPackModel } from '../offers/GiftPackModel.ts';
import { priceInKind } from '../offers/priceInKind.ts';
import { PalaceGiftVo } from './PalaceGiftVo.ts';

export class PalaceGiftModel extends GiftPackModel<PalaceGiftVo> {
  constructor() {
    super(ActivityIds.PALACE_GIFT, PalaceGiftVo, ViewConst.PalaceGiftView);
  }

  /**
   * Without a record, or with a palace below the first pack's level, `str2kv1` still receives a
   * string and not undefined.
   */
  getOfferPrice(): Price {
    return priceInKind(str2kv1(this.actData?.getPalaceGiftData()?.disprice ?? ''));
  }
}
