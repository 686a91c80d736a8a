import type { FunctionId } from '#framework/BaseController.ts';

type Without = FunctionId<() => void>;

/** Functions of the modules `VRNQ_share`, `VRNQ_follow` and `VRNQ_real`. */
export const VRNQActConst = {
  /** The lord has shared the game. */
  ACTIVITY_CL_SHARE_REQ: 1 as Without,
  ACTIVITY_CL_SHARE_TAKE_REQ: 3 as Without,
  ACTIVITY_CL_FORCE_TAKE_REQ: 5 as Without,
  ACTIVITY_CL_REALNAME_TAKE_REQ: 7 as Without,
} as const;

/** Functions of the modules `QQproTopAct` and `QQproShareAct`. */
export const QQproActConst = {
  QQSTICKY_TAKE_AWARDS_REQ: 1 as Without,
  /** The lord has shared the game. */
  QQSHARE_SHARE_REQ: 3 as Without,
  QQSHARE_TAKE_AWARDS_REQ: 5 as Without,
} as const;

/** Functions of the module `QQKJJunior`. */
export const QQKJJuniorGiftConst = { QQ_GIFT_REQ: 1 as Without } as const;
