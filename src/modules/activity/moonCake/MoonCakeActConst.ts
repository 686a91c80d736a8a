import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `MoonCakeAct`, as far as others call them. */
export const MoonCakeActConst = {
  CAKE_OPEN_REQ: 4 as FunctionId<(item: number, count: number) => void>,
  CAKE_RECEIVE_REQ: 10 as FunctionId<(gift: number) => void>,
} as const;
