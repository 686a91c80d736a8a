import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'ShareAct', Form>;
type Without = FunctionId<() => void>;
type OfTarget = FunctionId<(target: number) => void>;

/** Functions of the module `ShareAct`. */
export const ShareActConst = {
  /** The lord has shared the game. */
  SHARE_FIRSTSHARE_REQ: 1 as Without,
  SHARE_GETEVERYDAYREWARD_REQ: 3 as OfTarget,
  SHARE_GETACCUMULATEREWARD_REQ: 5 as OfTarget,
  /** Loads the friends and their red packs anew. */
  SHARE_REFRESH_INVITE_INFO_REQ: 7 as Without,
  /** With the friend's account and the level that he has reached. */
  SHARE_INVITE_SUC_REWARD_REQ: 9 as FunctionId<(account: string, level: number) => void>,
  SHARE_TAKE_RED_REQ: 11 as FunctionId<(pack: number) => void>,
  SHARE_SHOP_REQ: 13 as FunctionId<(good: number, count: number) => void>,
} as const;
