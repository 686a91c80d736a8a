import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What a number of shares brings, or a friend who reaches a level. */
export interface ShareTier {
  /** How many shares or which level, and the rewards. */
  readonly t: number;
  readonly rw: readonly Reward[];
  readonly isGet?: boolean;
}

export interface FriendRecord {
  readonly acc: string;
  /** His name. */
  readonly n?: string;
  readonly lv?: number;
  /** His portrait. */
  readonly img?: string;
}

export interface SharedPack {
  readonly id: number;
  readonly img: string;
  /** Who has sent it. */
  readonly n: string;
  /** Share coins. */
  readonly m: number;
}

export interface ShareActBody extends EventBody {
  /** Rewards for the shares of a day, and for all of them. */
  eveConf?: ShareTier[];
  accConf?: ShareTier[];
  /** Rewards for the levels of a friend. */
  invConf?: ShareTier[];
  /** Share coins that red packs have brought, and how many packs there were. */
  ra?: number;
  is?: number;
  /** Shares of today and in all, each with the tiers that were claimed. */
  evs?: number;
  evtk?: number[];
  acs?: number;
  actk?: number[];
  /** `k`: places for friends. */
  invCn?: { readonly k?: number };
  /** Seconds until the game can be shared again. */
  cd?: number;
  /** Kept, but read by nobody. */
  ic?: number;
  /** All friends: they come with the levels that were claimed for each. */
  inv?: FriendRecord[];
  itk?: { readonly acc: string; readonly has: readonly number[] }[];
  /** Version of the links that are shared. */
  sv?: number | string;
  /** Red packs that wait. */
  red?: SharedPack[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SHARE_FIRSTSHARE_REQ: Empty;
    SHARE_FIRSTSHARE_RES: ShareActBody;
    SHARE_GETEVERYDAYREWARD_REQ: { tar: number };
    SHARE_GETEVERYDAYREWARD_RES: ShareActBody;
    SHARE_GETACCUMULATEREWARD_REQ: { id: number };
    SHARE_GETACCUMULATEREWARD_RES: ShareActBody;
    SHARE_REFRESH_INVITE_INFO_REQ: Empty;
    SHARE_REFRESH_INVITE_INFO_RES: ShareActBody;
    SHARE_INVITE_SUC_REWARD_REQ: { acc: string; lv: number };
    SHARE_INVITE_SUC_REWARD_RES: ShareActBody;
    SHARE_SHOP_REQ: { id: number; num: number };
    SHARE_SHOP_RES: ShareActBody;
    SHARE_TAKE_RED_REQ: { uid: number };
    SHARE_TAKE_RED_RES: ShareActBody;
  }
}
