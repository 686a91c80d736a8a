import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `ArmorFoster`. */
export const ArmorFosterConst = {
  ARMORFOSTER_PURCHASE_REQ: 1 as FunctionId<(good: number) => void>,
} as const;
