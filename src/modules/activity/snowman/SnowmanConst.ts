import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Snowman`. */
export const SnowmanConst = {
  SNOWMAN_LOAD_REQ: 10003 as FunctionId<() => Promise<string>>,
} as const;
