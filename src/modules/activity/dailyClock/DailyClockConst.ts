import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'DailyClock', Form>;

/** Functions of the module `DailyClock`. */
export const DailyClockConst = {
  /** Signs in for today, or makes up for a day that was missed. */
  DAILYCLOCK_SIGN_REQ: 1 as FunctionId<(day: number) => void>,
} as const;
