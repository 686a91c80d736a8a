import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Mission`, as far as others call them. */
export const MissionConst = {
  /** Claims a task. */
  MISSION_FINISH_REQ: 4 as FunctionId<(task: number) => void>,
} as const;
