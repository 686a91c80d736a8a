import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Ship`, as far as others call them. */
export const ShipConst = {
  /** Unloads the trade ship. */
  SHIP_GET_WARD_REQ: 4 as FunctionId<() => void>,
} as const;
