import type { EventBody } from '../activity/messages.ts';

export interface NanmanBody extends EventBody {
  /** The lord's place and that of his alliance; 0 for none. */
  r?: number;
  lr?: number;
  /** Whether the rewards for them were claimed: 0 or 1. Absent until there are any. */
  pt?: number;
  lt?: number;
  /** Rebels that he has beaten. */
  skn?: number;
  /** Rows of `tribes_shop` that are on offer, and how often he has bought each. */
  shop?: number[];
  buy?: { readonly k: number; readonly v: number }[];
  /** Goals that he has claimed. */
  award?: number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TRIBES_MISSION_FINISH_REQ: { tid: number };
    TRIBES_MISSION_FINISH_RES: NanmanBody;
    TRIBES_SHOP_BUY_REQ: { tid: number };
    TRIBES_SHOP_BUY_RES: NanmanBody;
    TRIBES_GET_RANK_REQ: Empty;
    TRIBES_GET_RANK_RES: NanmanBody;
    TRIBES_LEAGUE_RANK_REQ: Empty;
    TRIBES_LEAGUE_RANK_RES: NanmanBody;
  }
}
