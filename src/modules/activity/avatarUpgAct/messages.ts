import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** The reward for a level of the lord. */
export interface LevelGoal {
  /** The level, and what it brings. */
  t: number;
  rw: Reward[];
  /** 1: it was claimed. */
  isGet: 0 | 1;
}

export interface AvatarUpgActBody extends EventBody {
  confs?: LevelGoal[];
  /** The lord's level. */
  lv?: number;
  /** Levels whose rewards he has claimed. */
  hasGet?: (number | string)[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    AVATARUP_GETREWARD_REQ: { target: number };
    AVATARUP_GETREWARD_RES: AvatarUpgActBody;
  }
}
