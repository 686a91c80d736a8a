import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ArmorFoster', Form>;

/** Functions of the module `ArmorFoster`. */
export const ArmorFosterConst = {
  ARMORFOSTER_PURCHASE_REQ: 1 as FunctionId<(good: number) => void>,
} as const;
