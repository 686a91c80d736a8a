import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** A packet. They come in the order of the tabs, numbered from 1 on. */
export interface RebatePacket {
  taskId: number;
  day?: number;
  reDay?: number;
  /** Its price in gold. */
  price: Reward[];
  /** What it gives back. */
  reward: Reward[];
  /** Seconds for which it is still sold. */
  closeCd?: number;
}

export interface RebateBody extends EventBody {
  conf?: RebatePacket[];
  /** Packets that were bought, and seconds until they give back. */
  buy?: { k: number; v: number }[];
  /** Packets that have given back. */
  aw?: number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    REBATEACT_BUYPACKET_REQ: { tid: number };
    REBATEACT_BUYPACKET_RES: RebateBody;
    REBATEACT_GETREBATE_REQ: { tid: number };
    REBATEACT_GETREBATE_RES: RebateBody;
  }
}
