import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface FirstGiftBody extends EventBody {
  /** The products of the four tiers. */
  pids?: number[];
  /** What the first purchase brings besides. */
  rw?: Reward[];
  /** Above 0: the lord has bought one. */
  buy?: number;
}
