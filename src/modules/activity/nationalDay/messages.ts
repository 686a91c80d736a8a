import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** Placards that can be exchanged together. */
export interface PlacardSet {
  rewardItemId: number;
  maxExchangeTime: number;
  cost: Reward[];
}

export interface NationalDayActBody extends EventBody {
  /** How many placards the lord may give away in all, and how many he has given. */
  gts?: number;
  gpts?: number;
  /** How many he may get, and how many he has got. No screen shows them. */
  rts?: number;
  rpts?: number;
  /** What placards can be exchanged for. */
  e?: PlacardSet[];
  /** How often each set was exchanged, by its place. */
  epts?: Readonly<Record<string, number>>;
  /** Sets of which he does not want to be reminded. */
  ecgis?: number[];
  /** Days on which he has logged in, their gifts, and days whose gifts were taken. */
  d?: number;
  r?: Readonly<Record<string, Reward[]>>;
  rrds?: number[];
  /** Things that the festival has elsewhere, and links to them. */
  bf?: { k: number; v: string }[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `r`: the friend, `i`: the placard, `n`: how many. */
    PLACARD_GIVE_PLATES_REQ: { r: number; i: number; n: number };
    /** `ost`: what else there is to say. */
    PLACARD_GIVE_PLATES_RES: NationalDayActBody & { ost?: string | number };
    /** `i`: the place of the set. */
    PLACARD_EXCHANGE_PLATES_REQ: { i: number };
    PLACARD_EXCHANGE_PLATES_RES: NationalDayActBody;
    /** Whether he is reminded of the set at place `i` changes with each request. */
    PLACARD_EXCHANGE_CAUTION_REQ: { i: number };
    PLACARD_EXCHANGE_CAUTION_RES: NationalDayActBody;
    /** `d`: the day. */
    PLACARD_DAY_GIFT_REQ: { d: number };
    PLACARD_DAY_GIFT_RES: NationalDayActBody;
  }
}
