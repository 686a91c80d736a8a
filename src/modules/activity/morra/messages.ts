import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';
import type { MorraResult, MorraType } from './MorraConst.ts';

export interface MorraBody extends EventBody {
  /** Points, and games that are left. */
  p?: number;
  g?: number;
  /** 0: the daily box was not opened today. */
  d?: number;
  /** Games that daily quests have brought so far. */
  n?: number;
  /** Points whose rewards were claimed. */
  t?: (number | string)[];
  /** Points for a victory, and for anything else. */
  wp?: number;
  fp?: number;
  /** The last game: how it ended, and what the other hand showed. */
  w?: { k: MorraResult; v: MorraType };
  /** What the daily box holds. */
  daily?: Reward[];
  /** Rewards by points. */
  reward?: Readonly<Record<string, Reward[]>>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    MORRA_DAILY_REQ: Empty;
    MORRA_DAILY_RES: MorraBody;
    /** `p`: the points whose reward is claimed. */
    MORRA_POINT_REQ: { p: number };
    MORRA_POINT_RES: MorraBody;
    /** `g`: what the lord's hand shows. */
    MORRA_GAME_REQ: { g: MorraType };
    MORRA_GAME_RES: MorraBody;
  }
}
