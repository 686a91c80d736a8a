import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'WarOrder', Form>;

/** The rewards that everybody gets, and those of the paid pass. */
export const AwardsType = { Base: 1, lv: 2 } as const;
export type AwardsType = (typeof AwardsType)[keyof typeof AwardsType];

/** Functions of the module `WarOrder`. */
export const WarOrderConst = {
  /** Claims the reward of a level. */
  WARORDER_REQ: 1 as FunctionId<(level: number, track: AwardsType) => void>,
  /** Buys progress, by a row of `warorder_shop`. */
  WARORDER_BUY_REQ: 3 as FunctionId<(good: number) => void>,
} as const;

export const WarOrderAwardState = {
  CanGet: 1,
  HasGet: 2,
  /** The level is still ahead. */
  NotGet: 3,
  /** The level is reached, but the pass is not bought. */
  NotGetOfBuy: 4,
} as const;
export type WarOrderAwardState = (typeof WarOrderAwardState)[keyof typeof WarOrderAwardState];

/** Which of the two passes the lord has bought. */
export const WarOrderBuyState = { Normal: 1, High: 2, Other: 3 } as const;
export type WarOrderBuyState = (typeof WarOrderBuyState)[keyof typeof WarOrderBuyState];
