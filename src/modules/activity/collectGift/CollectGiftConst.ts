import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'CollectGift', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `CollectGift`. */
export const CollectGiftConst = {
  /** The wait of the second step is over. */
  COL_ACT_MARK_REQ: 1 as Without,
  /** The wait of the first step is over. */
  COL_ACT_READ_REQ: 3 as Without,
  COL_ACT_REWARD_REQ: 5 as FunctionId<(type: number) => void>,
} as const;

/** First the player reads how the game is saved, then he starts it from the list of saved games. */
export const CollectState = { read: 0, collect: 1 } as const;
export type CollectState = (typeof CollectState)[keyof typeof CollectState];
