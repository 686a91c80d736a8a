import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { TimedOfferModel } from '../offers/TimedOfferModel.ts';
import type { SupplyActBody } from './messages.ts';
import { SupplyActVo } from './SupplyActVo.ts';

export class SupplyActModel extends TimedOfferModel<SupplyActVo> {
  constructor() {
    super(ActivityIds.SUPPLY, SupplyActVo, ViewConst.SupplyAct);
  }

  override updateActivityByServer(body: SupplyActBody | undefined): void {
    if (!body?.isOnlineActive) super.updateActivityByServer(body);
    else {
      this.needPopView = false;
      super.updateActivityByServer({ ...body, isFirstActive: false });
    }
  }

  /** Asked each second: shows an offer that has waited for time in the game. */
  showWhenDue(): void {
    const offer = this.actData;
    if (!this.isExist || !this.openState || !offer?.isDue()) return;
    offer.isShowActIcon = true;
    this.comeUp();
    this.notify();
  }
}
