import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Ship`, as far as others call them. */
export const ShipConst = {
  /** Unloads the trade ship. */
  SHIP_GET_WARD_REQ: 4 as FunctionId<() => void>,
  /** With the pirates, and the hero of each position. */
  SHIP_ATK_PIRATE_REQ: 6 as FunctionId<(crew: Record<'id' | `f${1 | 2 | 3 | 4 | 5 | 6}`, number>) => void>,
} as const;
