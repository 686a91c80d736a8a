import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `FeatherFoster`. */
export const FeatherFosterConst = {
  WING_BUY_REQ: 1 as FunctionId<(good: number) => void>,
} as const;
