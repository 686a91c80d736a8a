import { DateUtils } from '#common/time/DateUtils.ts';
import { TimedOfferVo } from '../offers/TimedOfferVo.ts';
import type { SupplyActBody } from './messages.ts';

export class SupplyActVo extends TimedOfferVo {
  /** The pack hides until the lord has played for its `delay`. */
  isOnlineActive = false;

  override updateData(body: SupplyActBody): void {
    super.updateData(body);
    if (!body.isOnlineActive) return;
    this.isOnlineActive = true;
    this.isShowActIcon = false;
  }

  /** Whether the lord has played long enough while the pack still hides. */
  isDue(): boolean {
    if (!this.isOnlineActive || this.isShowActIcon || this.isBought || this.getActivateCD() <= 0) return false;
    return DateUtils.getTime(true) - this.lastLoadTime >= Number(this.conf?.delay ?? 0);
  }
}
