import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `QQKJGift`, as far as others call them. */
export const QQKJGiftConst = {
  GET_VIP: 1 as FunctionId<() => void>,
} as const;
