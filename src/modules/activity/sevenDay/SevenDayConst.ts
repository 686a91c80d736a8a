import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'SevenDay', Form>;

/** Functions of the module `SevenDay`. */
export const SevenDayConst = {
  /** Claims the reward of a goal. */
  SEVENDAY_BOSS_GET_AWARD_REQ: 10001 as FunctionId<(goal: number) => void>,
  /** Opens the last chest. */
  SEVENDAY_BOSS_GET_BOX_REQ: 10003 as FunctionId<() => void>,
} as const;

/** How the button of a day looks. */
export const SevenDayState = { Lock: 1, Not: 2, Selected: 3 } as const;
export type SevenDayState = (typeof SevenDayState)[keyof typeof SevenDayState];

/** The tabs of each day. */
export const SevenTaskType = { Sign: 1, Lv: 2, Hero: 3 } as const;
export type SevenTaskType = (typeof SevenTaskType)[keyof typeof SevenTaskType];
