import type { costType } from '#common/alerts/costType.ts';
import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'Currency', Form>;

/** Functions of the module `Currency`. */
export const CurrencyConst = {
  /** With the gold to change into coins. */
  AVATAR_CURRENCY_CONVERSION_REQ: 1 as FunctionId<(gold: number) => void>,
  /** Asks the player before he spends of that kind, or no more: whichever it has not done so far. */
  AVATAR_CANCEL_TIP_REQ: 3 as FunctionId<(kind: typeof costType.GOLD | typeof costType.COIN) => ServerRequest>,
} as const;
