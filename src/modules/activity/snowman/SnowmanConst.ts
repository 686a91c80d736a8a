import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Snowman', Form>;

/** Functions of the module `Snowman`. */
export const SnowmanConst = {
  SNOWMAN_LOAD_REQ: 10003 as FunctionId<() => Promise<string>>,
} as const;
