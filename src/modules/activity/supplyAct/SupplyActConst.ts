import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `SupplyAct`. */
export const SupplyActConst = {
  SUPPLY_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
