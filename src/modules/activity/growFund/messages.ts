import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What a level is of. The fund's condition counts them otherwise: 1 VIP level, 2 the lord's, 3 the Palace's. */
export const LevelKind = { palace: 1, lord: 2 } as const;

/** The fund's terms. */
export interface GrowFundConf {
  /** By their numbers, the levels that pay: of what (`LevelKind`), and how high. */
  target: { k: number; v: { k: number; v: number } }[];
  /** What they pay, in the same order. */
  rw: { k: number; v: Reward[] }[];
  /** Boxes by their numbers (`k`): how many lords have to buy the fund until one opens, and what it holds. */
  rwa: { k: number; v: { k: number; v: Reward[] } }[];
  /** What the fund asks for: 1 a VIP level, 2 a level of the lord, 3 of the Palace. */
  ctn: { k: number; v: number };
  /** The product that buys it. */
  pid: number;
}

export interface GrowFundBody extends EventBody {
  conf?: GrowFundConf;
  /** Numbers of the levels that have paid. */
  award?: number[];
  /** Numbers of the boxes that were opened. */
  allAward?: number[];
  /** How many lords have bought it. */
  hb?: number;
  /** The lord himself has bought the fund. */
  buy?: boolean | 0 | 1;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    GROWTH_FUND_GETAWARD_REQ: { taskId: number };
    GROWTH_FUND_GETAWARD_RES: GrowFundBody;
    GROWTH_FUND_GET_SEVER_AWARD_REQ: { taskId: number };
    GROWTH_FUND_GET_SEVER_AWARD_RES: GrowFundBody;
  }
}
