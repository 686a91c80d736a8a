import type { Point } from '#framework/kit/MathUtils.ts';
import type { EventBody } from '../activity/messages.ts';

/** The snowman that is out. */
export interface SnowmanRecord extends Point {
  /** Its nature and its kind of troops: a row of `snowman_tip`. */
  n: number;
  a: number;
  /** Troops that it has left, and had. */
  trp: number;
  ztrp: number;
}

export interface SnowmanBody extends EventBody {
  /** Seconds until the next one comes, and until this one leaves. */
  t?: number;
  e?: number;
  /** Chests that the lord has won in this event. */
  bn?: number;
  dots?: SnowmanRecord;
  /** The snowman is gone. */
  isEnd?: boolean;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SNOWMAN_LOAD_REQ: Empty;
    SNOWMAN_LOAD_RES: SnowmanBody;
    SNOWMAN_PUSH: SnowmanBody;
  }
}
