import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'CampBattle', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `CampBattle`. */
export const CampBattleConst = {
  /** The alliance joins a camp, 1 to 3. */
  CAMP_BATTLE_REQ: 1 as FunctionId<(camp: number) => void>,
  /** Claims the reward of a goal. */
  CAMP_TASK_REQ: 3 as FunctionId<(goal: number) => void>,
  /** Loads the next page of a camp's alliances. */
  CAMP_RANK_REQ: 5 as FunctionId<(camp: number) => void>,
  /** Asks the leaders of the alliance to choose a camp. */
  CAMP_SHARE_REQ: 7 as Without,
  /** Claims the reward for the own place. */
  CAMP_RECEIVE_REQ: 9 as Without,
} as const;
