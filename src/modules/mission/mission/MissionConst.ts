import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Mission', Form>;
type OfTask = FunctionId<(task: number) => void>;

/** Functions of the module `Mission`. */
export const MissionConst = {
  /** Gives a promise that resolves once the server has answered. */
  MISSION_LOAD_REQ: 1 as FunctionId<() => Promise<string>>,
  /** Claims a task. */
  MISSION_FINISH_REQ: 4 as OfTask,
  /** Opens a daily box. */
  MISSION_GET_DAILY_TRS_REQ: 6 as FunctionId<(score: number) => void>,
  /** Has the server look at a task that the client completes. */
  MISSION_CHECK_FINISH_REQ: 8 as OfTask,
} as const;

/** Milliseconds for which the city shows what a building has become, before the popup of a finished task covers it. */
export const growthShows = 2000;

/** Tasks that the client completes: the lord's naming. */
export const ClientMissionId = { id_10006: 10020 } as const;

/** The state with which the server refuses a second claim. */
export const claimedAlready = 310;
