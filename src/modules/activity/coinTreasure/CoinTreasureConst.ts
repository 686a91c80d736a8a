import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'CoinTreasure', Form>;

/** Functions of the module `CoinTreasure`. */
export const CoinTreasureConst = {
  /** Takes the coins of a day. */
  COIN_RECEIVE_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
