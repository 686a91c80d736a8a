import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What a top-up brings besides. */
export interface BlessPack {
  tid: number;
  /** The product that brings it. */
  pid: number;
  /** Its name and picture. */
  pn: string;
  icon: string;
  /** For who tops up, and for everybody in his alliance. */
  reward: Reward[];
  welfare: Reward[];
}

/** A gift of somebody in the alliance. */
export interface BlessGift {
  id: number;
  /** The pack from which it comes. */
  tid: number;
  /** Who shared it. */
  n: string;
  /** Seconds until it is gone. */
  cd: number;
}

export interface BlessShareBody extends EventBody {
  conf?: BlessPack[];
  /** All gifts that he has. */
  vs?: BlessGift[];
  /** One that is new. */
  avo?: BlessGift;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    UNIONACT_GET_REQ: Empty;
    UNIONACT_GET_RES: BlessShareBody;
  }
}
