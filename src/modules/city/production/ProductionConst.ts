import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Production`, as far as others call them. */
export const ProductionConst = {
  /** Way 1 for coins, 2 with items, 3 with items that are bought for it. */
  PRODUCTION_SPEED_REQ: 9 as FunctionId<(queue: number, way: number, item?: number, count?: number) => void>,
  /** Fetches all that the workshop has finished. */
  PRODUCTION_ONEKEY_GETAWARD_REQ: 18 as FunctionId<() => void>,
} as const;
