import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ArmyExploreAct', Form>;

/** Functions of the module `ArmyExploreAct`. */
export const ArmyExploreActConst = {
  /** A kind of `Expedition`. */
  EXPLOREACT_LOTTER_REQ: 1 as FunctionId<(type: number) => void>,
  /** Claims what the own place brings. */
  EXPLOREACT_GETAWARD_REQ: 3 as FunctionId<() => void>,
} as const;

/** How scouts are sent out. */
export const Expedition = { free: 1, one: 2, ten: 3 } as const;
