import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What one spin has won. */
export interface WheelPrize {
  readonly reward: Reward;
  /** The server's record of the very thing. */
  readonly eq?: object;
}

export interface TurntableBody extends EventBody {
  /** Single spins that the lord has had, and how many of them are free. */
  t?: number;
  f?: number;
  /** Prices of one spin and of ten. */
  one?: Reward;
  ten?: Reward;
  /** The eight prizes, in their places. */
  items?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TURN_TABLE_LOTTERY_REQ: { times: number };
    /** `ex`: what the spins have won; `ob`: what they brought besides. */
    TURN_TABLE_LOTTERY_RES: TurntableBody & { ex?: WheelPrize[]; ob?: Reward[] };
  }
}
