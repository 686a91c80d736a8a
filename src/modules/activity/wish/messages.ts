import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What can be wished for, and how many things of it. */
export interface WishOffer {
  wcs: Reward[];
  /** How many of them. */
  c: number;
}

export interface WishBody extends EventBody {
  show?: WishOffer;
  /** What the lord wrote last. */
  cont?: string;
  /** His wishes: places in the offer, and what lies there. Absent until he has wished for something. */
  sels?: Reward[];
  /** Kept, but read by nobody. */
  d?: number;
  day?: number;
  /** Milliseconds until wishes can be made, and until they can't any more. */
  star?: number;
  end?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** The picks, "0:30001,3:30016", and what the lord writes. */
    WISH_GIFT_REQ: { id: string; cont: string };
    WISH_GIFT_RES: WishBody;
  }
}
