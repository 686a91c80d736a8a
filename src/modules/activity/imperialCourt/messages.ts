import type { Point } from '#framework/kit/MathUtils.ts';

/** A wanted man on the map. */
export interface WantedRecord extends Point {
  id: number;
  /** Row of `wanted_npc`. */
  rTid: number;
  /** Troops that he has left, and had. */
  trp: number;
  ztrp: number;
}

/** What is left out stays as it was. */
export interface WantedBody {
  /** How many the lord has caught in this hunt. */
  kn?: number;
  /** The place of last week, and whether its reward was claimed. */
  isClaim?: { k: number; v: boolean };
  /** Seconds until the next hunt starts, or the days where it is not told more closely. */
  t?: number;
  d?: number;
  /** Seconds until this hunt ends. */
  e?: number;
  /** Seconds until new men of each type are wanted. */
  cd?: Partial<Record<1 | 2 | 3, number>>;
  isEnd?: boolean;
  dots?: WantedRecord[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    WANTED_LOAD_REQ: Empty;
    WANTED_LOAD_RES: WantedBody;
    WANTED_CLAIM_REWARD_REQ: Empty;
    WANTED_CLAIM_REWARD_RES: WantedBody & { ob?: Reward[] };
    WANTED_UPDATE_PUSH: WantedBody;
  }
}
