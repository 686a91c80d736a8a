import type { EventBody } from '../activity/messages.ts';

export interface MonthBody extends EventBody {
  /** Ids of the cards that are sold. */
  confs?: number[];
  /** Cards without an end that the lord owns. */
  es?: (number | string)[];
  /** Days left of the others, by their ids; 0 on their last day. */
  effect?: { k: number; v?: number }[];
  /** Cards that have paid today. */
  award?: (number | string)[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    MONTH_CARD_GET_AWARD_REQ: { targeId: number };
    MONTH_CARD_GET_AWARD_RES: MonthBody;
  }
}
