import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { FirstGiftBody } from './messages.ts';

export class FirstGiftVo extends ActivityVo {
  /** The products of the four tiers. */
  pids: readonly number[] = [];
  /** What the first purchase brings besides. */
  rw: readonly Reward[] = [];
  /** Above 0: the lord has bought one. */
  buy = 0;

  override updateData(body: FirstGiftBody): void {
    super.updateData(body);
    this.pids = body.pids ?? this.pids;
    this.rw = body.rw ?? this.rw;
    if (body.buy !== undefined && body.buy >= 0) this.buy = body.buy;
  }
}
