import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Activity`, as far as others call them. */
export const ActivityConst = {
  openWelfareMain: 1 as FunctionId<() => void>,
} as const;
