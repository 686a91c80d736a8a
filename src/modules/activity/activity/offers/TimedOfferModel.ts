import { PoppingModel } from './PoppingModel.ts';
import type { TimedOfferBody, TimedOfferVo } from './TimedOfferVo.ts';

export abstract class TimedOfferModel<Vo extends TimedOfferVo> extends PoppingModel<Vo> {
  protected isOnOffer(): boolean {
    return (this.actData?.getActivateCD() ?? 0) > 0;
  }

  override updateActivityByServer(body: TimedOfferBody | undefined): void {
    super.updateActivityByServer(body);
    if (body?.isFirstActive) this.comeUp();
  }
}
