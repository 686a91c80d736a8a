import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'GetTreasureAct', Form>;

/** Functions of the module `GetTreasureAct`. */
export const GetTreasureActConst = {
  /** Challenges the guard who asks for so many points. */
  CHESTACT_MERRO_REQ: 1 as FunctionId<(points: number) => void>,
  /** Claims the reward of a goal. */
  CHESTACT_GETAWARD_REQ: 3 as FunctionId<(goal: number) => void>,
} as const;
