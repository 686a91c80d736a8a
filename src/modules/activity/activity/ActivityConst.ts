import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Activity', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `Activity`. */
export const ActivityConst = {
  openWelfareMain: 1 as Without,
  closeWalfareMain: 2 as Without,
  /** Gives a promise that resolves once the server has answered. */
  ACTIVITY_LOADOPERATE_REQ: 3 as FunctionId<() => Promise<string>>,
  /** Opens the first running event to which this level of the lord leads. */
  openLevelEvent: 4 as FunctionId<(level: number) => void>,
} as const;
