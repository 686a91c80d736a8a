import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'MarketAct', Form>;

/** Functions of the module `MarketAct`. */
export const MarketActConst = {
  MARKET_RECHARGE_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
