import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';
import type { Draw } from './ArcheryActConst.ts';

export interface ArcheryActBody extends EventBody {
  /** Shots that daily quests have brought so far. */
  timeConf?: number;
  /** Rewards by the count of shots. */
  awardConf?: Readonly<Record<string, Reward[]>>;
  /** What the daily box holds. */
  signConf?: Reward[];
  /** What each target gives. */
  victoryConf?: Readonly<Record<string, Reward[]>>;
  /** The target that was hit: a key of `victoryConf`. */
  sid?: number;
  /** Shots that are left, and shots since the start. */
  sTime?: number;
  hasShootTime?: number;
  /** Counts whose rewards were claimed. */
  count?: Readonly<Record<string, number | boolean>>;
  /** The daily box was opened today. */
  sign?: number | boolean;
  /** The shot brings more than usual. */
  isCrit?: number | boolean;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SHOOT_REQ: { type: Draw };
    SHOOT_RES: ArcheryActBody;
    SHOOT_COUNT_REQ: { count: string };
    SHOOT_COUNT_RES: ArcheryActBody;
    SHOOT_SIGN_REQ: Empty;
    SHOOT_SIGN_RES: ArcheryActBody;
  }
}
