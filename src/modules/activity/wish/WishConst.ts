import type { NoticeId } from '#framework/Notice.ts';

/** Functions of the module `Wish`, as far as others call them. */
export const WishConst = {
  /** The player has chosen a thing, or no longer wishes for it. */
  SHOW_WISH_SELECT: 1003 as NoticeId<[isWished: boolean]>,
} as const;
