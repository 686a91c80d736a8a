import type { Membership } from '#boot/platform/tov/sdk.ts';
import type { FunctionId } from '#framework/BaseController.ts';

type Without = FunctionId<() => void>;
/** Tells the server what the space has told of the player. */
type Forward = FunctionId<(record: Membership) => void>;

/** Functions of the module `QQKJGift`. */
export const QQKJGiftConst = {
  /** Asks the space whether the player is a member. */
  GET_VIP: 1 as Without,
  BUY_VIP: 2 as Without,
  YELLOW_USER_REQ: 3 as Forward,
  YELLOW_REWARD_REQ: 5 as FunctionId<(type: number) => void>,
} as const;

/** Functions of the module `QQKJUpgradeGift`. */
export const QQKJUpgradeGiftConst = {
  YELLOWAVAUP_USER_REQ: 1 as Forward,
  YELLOWAVAUP_REWARD_REQ: 3 as FunctionId<(level: number) => void>,
} as const;

/** Functions of the module `QQKJEverydayGift`. */
export const QQKJEverydayGiftConst = {
  YELLOWDAYLV_USER_REQ: 1 as Forward,
  YELLOWDAYLV_REWARD_REQ: 3 as Without,
} as const;

/** The membership as the server reads it. */
export const memberText = ({ yellow_level, is_yellow, is_high_yellow, is_year_yellow }: Membership): string =>
  JSON.stringify({ lv: yellow_level, yv: is_yellow, syv: is_high_yellow, yyv: is_year_yellow });
