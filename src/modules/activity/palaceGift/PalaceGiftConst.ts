import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `PalaceGift`. */
export const PalaceGiftConst = {
  /** Buys a pack by its `taskid`. */
  PALACE_GIFT_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
