import type { Price } from '#engine/controls/Button.ts';
import { PoppingModel } from '../activity/PoppingModel.ts';
import { priceInKind } from './priceInKind.ts';
import type { TimedOfferBody, TimedOfferVo } from './TimedOfferVo.ts';

export abstract class TimedOfferModel<Vo extends TimedOfferVo> extends PoppingModel<Vo> {
  getOfferTime(): number {
    const offer = this.actData;
    return offer && !offer.isBought && offer.isShowActIcon ? offer.getActivateCD() : 0;
  }

  getOfferPrice(): Price {
    return priceInKind(this.actData?.conf?.disPrice[0]);
  }

  protected isOnOffer(): boolean {
    return (this.actData?.getActivateCD() ?? 0) > 0;
  }

  override updateActivityByServer(body: TimedOfferBody | undefined): void {
    super.updateActivityByServer(body);
    if (body?.isFirstActive) this.comeUp();
  }
}
