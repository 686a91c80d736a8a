import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Month', Form>;

/** Functions of the module `Month`. */
export const MonthConst = {
  /** Claims what a card pays today. */
  MONTH_CARD_GET_AWARD_REQ: 1 as FunctionId<(targeId: number) => void>,
} as const;
