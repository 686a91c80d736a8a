import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'DongZhuo', Form>;

/** Functions of the module `DongZhuo`. */
export const DongZhuoConst = {
  /** Calls him to a free tile, with an item that he likes. */
  DONGZHUO_CALL_REQ: 1 as FunctionId<(item: number, x: number, y: number) => void>,
  DONGZHUO_KILL_REWARD_REQ: 3 as FunctionId<(mission: number) => void>,
} as const;
