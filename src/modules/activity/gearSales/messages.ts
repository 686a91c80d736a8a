import type { Reward } from '#framework/net/Messages.ts';

/** A material that is sold for less. */
export interface SaleGood {
  did: number;
  /** What is left of its price, in tenths. */
  discount: number;
  disPrice: Reward;
  reward: Reward;
  /** How often it can be bought. */
  num: number;
}
