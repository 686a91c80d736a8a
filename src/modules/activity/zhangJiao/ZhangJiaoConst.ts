import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ZhangJiao', Form>;

/** Functions of the module `ZhangJiao`. */
export const ZhangJiaoConst = {
  ZHANGJIAO_SCARVES_REWARD_REQ: 1 as FunctionId<(mission: number) => void>,
} as const;
