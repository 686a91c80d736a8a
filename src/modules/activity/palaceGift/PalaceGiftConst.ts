import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'PalaceGift', Form>;

/** Functions of the module `PalaceGift`. */
export const PalaceGiftConst = {
  /** Buys a pack by its `taskid`. */
  PALACE_GIFT_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
