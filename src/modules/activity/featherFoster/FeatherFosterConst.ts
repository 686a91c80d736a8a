import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'FeatherFoster', Form>;

/** Functions of the module `FeatherFoster`. */
export const FeatherFosterConst = {
  WING_BUY_REQ: 1 as FunctionId<(good: number) => void>,
} as const;
