import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Equip`, as far as others call them. */
export const EquipConst = {
  /** Asks for more room for gear in the bag. */
  EQUIP_DILATATION_CAPACITY_REQ: 13 as FunctionId<() => void>,
} as const;
