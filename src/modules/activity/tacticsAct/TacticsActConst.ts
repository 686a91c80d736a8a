import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `TacticsAct`. */
export const TacticsActConst = {
  TACTICS_REQ: 1 as FunctionId<(pack: number) => void>,
} as const;
