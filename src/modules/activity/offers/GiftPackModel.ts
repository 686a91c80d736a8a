import { PoppingModel } from '../activity/PoppingModel.ts';
import type { GiftPackBody, GiftPackRow, GiftPackVo } from './GiftPackVo.ts';

/** Between the news of a pack and its popup, for what the lord has just achieved. */
const respite = 1000;

export abstract class GiftPackModel<Vo extends GiftPackVo<GiftPackRow>> extends PoppingModel<Vo> {
  getOfferTime(): number {
    const pack = this.actData?.getPalaceGiftData();
    return pack && this.actData && !this.actData.isBuy(pack.taskid) ? this.actData.getTimeCd() : 0;
  }

  protected isOnOffer(): boolean {
    return this.getOfferTime() > 0;
  }

  override updateActivityByServer(body: GiftPackBody | undefined): void {
    super.updateActivityByServer(body as Parameters<Vo['updateData']>[0]);
    if (body?.t) this.comeUp(respite);
  }

  /** The sign that all limited packs share has no dot for one of them. */
  override getRedNum(): number {
    return 0;
  }
}
