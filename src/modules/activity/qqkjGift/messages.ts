import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What the space has told of the player: `lv`, `yv`, `syv` and `yyv` as JSON. */
interface Member {
  yuv: string;
}

export interface QQKJGiftBody extends EventBody {
  /** The pack for members, once: its rewards, picture and two lines. */
  nob?: Reward[];
  np?: string;
  nt1?: string;
  nt2?: string;
  /** 1: the server counts the player as a member; 1: he has taken it. */
  yhas?: number;
  yGet?: number;
  /** The pack for members by the year, once a day. */
  dob?: Reward[];
  dp?: string;
  dt1?: string;
  dt2?: string;
  /** 1: today's was taken. */
  dayGet?: number;
}

/** What a level brings, of the member or of the lord. */
export interface LevelGift {
  /** The level, and its rewards. */
  readonly t: number;
  readonly rw: readonly Reward[];
  readonly isGet?: number;
}

export interface QQKJEverydayGiftBody extends EventBody {
  /** By the level of the member, from 1. */
  confs?: LevelGift[];
  /** What each is worth, "100;200". */
  op?: string;
  dayGet?: number;
}

export interface QQKJUpgradeGiftBody extends EventBody {
  confs?: LevelGift[];
  /** Levels whose gifts were claimed. */
  hasGet?: number[];
  /** Level of the lord. */
  lv?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    YELLOW_USER_REQ: Member;
    YELLOW_USER_RES: QQKJGiftBody;
    /** 1: the pack for members; 2: that of the day. */
    YELLOW_REWARD_REQ: { type: number };
    YELLOW_REWARD_RES: QQKJGiftBody;
    YELLOWAVAUP_USER_REQ: Member;
    YELLOWAVAUP_USER_RES: QQKJUpgradeGiftBody;
    YELLOWAVAUP_REWARD_REQ: { target: number };
    YELLOWAVAUP_REWARD_RES: QQKJUpgradeGiftBody;
    YELLOWDAYLV_USER_REQ: Member;
    YELLOWDAYLV_USER_RES: Empty;
    YELLOWDAYLV_REWARD_REQ: Empty;
    YELLOWDAYLV_REWARD_RES: QQKJEverydayGiftBody;
  }
}
