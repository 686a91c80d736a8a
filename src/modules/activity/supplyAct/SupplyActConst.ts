import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'SupplyAct', Form>;

/** Functions of the module `SupplyAct`. */
export const SupplyActConst = {
  SUPPLY_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
