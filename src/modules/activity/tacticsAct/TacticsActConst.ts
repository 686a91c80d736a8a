import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'TacticsAct', Form>;

/** Functions of the module `TacticsAct`. */
export const TacticsActConst = {
  TACTICS_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
