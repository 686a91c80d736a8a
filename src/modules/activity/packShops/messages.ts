import type { EventBody } from '../activity/messages.ts';

export interface PackShopBody extends EventBody {
  /** Packs by their ids in the event's table: how often each was bought, and milliseconds for which it is on offer. */
  giftData?: { id: number; buyNum: number; cd: number }[];
}
