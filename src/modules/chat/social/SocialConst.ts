import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Social', Form>;
type Without = FunctionId<() => void>;
type OfLord = FunctionId<(lord: number) => void>;

/** Functions of the module `Social`. */
export const SocialConst = {
  SOCIAL_FRIEND_REQ: 1 as OfLord,
  SOCIAL_FRIEND_UN_REQ: 3 as OfLord,
  /** Sends stamina to a friend, or to `everybody`. */
  SOCIAL_GIFT_REQ: 5 as OfLord,
  /** With ids, each followed by a comma. */
  SOCIAL_FRIEND_ALL_REQ: 7 as FunctionId<(lords: string) => void>,
  SOCIAL_FRIEND_NAME_REQ: 9 as FunctionId<(name: string) => void>,
  /** Asks whom the player might befriend. */
  SOCIAL_FRIEND_REC_REQ: 11 as Without,
  /** Takes the stamina of a giver, or of `everybody`. */
  SOCIAL_GIFT_OBTAIN_REQ: 13 as OfLord,
  SOCIAL_BLOCK_REQ: 16 as OfLord,
  SOCIAL_BLOCK_UN_REQ: 18 as OfLord,
  SOCIAL_INFO_REQ: 20 as FunctionId<() => Promise<string>>,
  SOCIAL_ENEMY_LOCK_REQ: 25 as FunctionId<(lord: number, lock: 0 | 1) => void>,
  /** Opens the screen of friends, if it is open to the player. */
  openSocialMainView: 28 as Without,
  closeSocialMainView: 29 as Without,
  /** Between these two all lists are loaded again from time to time. */
  openSocialTimer: 30 as Without,
  closeSocialTimer: 31 as Without,
} as const;

/** In place of one lord's id. */
export const everybody = -1;

export const SocialTab = { FRIEND: 1, VITGIFT: 2, BLACK: 3, ENEMY: 4 } as const;
export type SocialTab = (typeof SocialTab)[keyof typeof SocialTab];
