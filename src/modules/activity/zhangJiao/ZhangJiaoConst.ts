import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `ZhangJiao`. */
export const ZhangJiaoConst = {
  ZHANGJIAO_SCARVES_REWARD_REQ: 1 as FunctionId<(mission: number) => void>,
} as const;
