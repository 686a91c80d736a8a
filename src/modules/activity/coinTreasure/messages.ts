import type { EventBody } from '../activity/messages.ts';

/** How it stands with the box of a day. */
export const BoxState = {
  missed: 0,
  ready: 1,
  /** The coins can be claimed in a while. */
  waiting: 2,
  taken: 3,
  /** Coins go into it today. */
  storing: 4,
  /** Its day has not come. */
  later: 5,
} as const;
export type BoxState = (typeof BoxState)[keyof typeof BoxState];

export interface CoinBox {
  /** From 1 on. */
  day: number;
  coin: number;
  state: BoxState;
  /** Of the box into which coins go: all that are stored. */
  totalCoin?: number;
  /** Milliseconds until a waiting one can be taken. */
  time?: number;
}

export interface CoinTreasureBody extends EventBody {
  /** Days, each with a box. */
  numConf?: number;
  /** All is taken. */
  isClosed?: boolean;
  /** Milliseconds until it ends. */
  endTime?: number;
  /** Boxes that are new or have changed. */
  boxes?: CoinBox[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    GOLDCOIN_REQ: { day: number };
    GOLDCOIN_RES: CoinTreasureBody;
  }
}
