import type { FunctionId } from '#framework/BaseController.ts';

/** Functions that the modules of the three limited recruit events have alike, as far as others call them. */
export const TimeLimitRecActConst = {
  /** 1 draws once, 2 ten times. */
  ATTENTIONACT_ATT_REQ: 1 as FunctionId<(times: 1 | 2) => void>,
} as const;
