import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GiftPackModel } from '../activity/offers/GiftPackModel.ts';
import { DcpGiftVo } from './DcpGiftVo.ts';

export class DcpGiftModel extends GiftPackModel<DcpGiftVo> {
  constructor() {
    super(ActivityIds.Dcp, DcpGiftVo, ViewConst.DcpGiftView);
  }
}
