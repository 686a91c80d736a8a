import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ImperialCourt', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `ImperialCourt`. */
export const ImperialCourtConst = {
  WANTED_LOAD_REQ: 10001 as Without,
  /** Claims the reward for the lord's place of last week. */
  WANTED_CLAIM_REWARD_REQ: 10004 as Without,
} as const;
