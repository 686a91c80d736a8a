import { DateUtils } from '#common/time/DateUtils.ts';
import { TimedOfferVo } from '../activity/offers/TimedOfferVo.ts';
import type { SupplyActBody } from './messages.ts';

export class SupplyActVo extends TimedOfferVo {
  /** It hides until the lord has played for the pack's `delay`. */
  isOnlineActive = false;

  override updateData(body: SupplyActBody): void {
    super.updateData(body);
    if (!body.isOnlineActive) return;
    this.isOnlineActive = true;
    this.isShowActIcon = false;
  }

  /** The lord has played long enough, and it still hides. */
  isDue(): boolean {
    if (!this.isOnlineActive || this.isShowActIcon || this.isBought || this.getActivateCD() <= 0) return false;
    return DateUtils.getTime(true) - this.lastLoadTime >= Number(this.conf?.delay ?? 0);
  }
}
