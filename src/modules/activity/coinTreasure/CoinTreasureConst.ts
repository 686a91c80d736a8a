import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `CoinTreasure`. */
export const CoinTreasureConst = {
  /** Takes the coins of a day. */
  COIN_RECEIVE_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
