import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'EatChicken', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `EatChicken`. */
export const EatChickenConst = {
  CHICKENDINNER_EAT_REQ: 1 as Without,
  /** Has a meal that was missed, for a price. */
  CHICKENDINNER_BACK_REQ: 3 as Without,
} as const;

/** How it stands with the lord's meals. */
export const MealState = {
  /** It is not time for a meal yet. */
  none: 0,
  ready: 1,
  /** A meal was missed, and can still be had. */
  missed: 2,
  /** There are no more meals today. */
  eaten: 3,
} as const;
export type MealState = (typeof MealState)[keyof typeof MealState];
