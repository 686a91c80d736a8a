import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `MarketAct`. */
export const MarketActConst = {
  MARKET_RECHARGE_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
