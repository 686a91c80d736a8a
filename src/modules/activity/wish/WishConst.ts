import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'Wish', Form>;

/** A thing among those that can be wished for. */
export interface WishEntry {
  readonly id: number;
  /** Its place in the offer. */
  readonly pos: number;
  /** True while the lord wishes for it. */
  state: boolean;
}

/** Functions of the module `Wish`. */
export const WishConst = {
  /** With the picks, "0:30001,3:30016", and what the lord writes. */
  WISH_GIFT_REQ: 10001 as FunctionId<(picks: string, text: string) => ServerRequest>,
  /** The player has chosen a thing, or no longer wishes for it. */
  SHOW_WISH_SELECT: 1003 as NoticeId<[wish: WishEntry]>,
} as const;
