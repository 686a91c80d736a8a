import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface RechargeRotateBody extends EventBody {
  /** Turns that the lord has. */
  c?: number;
  /** The eight prizes, in their places. */
  reward?: Reward[];
  /** What has to be topped up for a turn. */
  x?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    RECHARGE_ROTATE_REQ: { times: number };
    /** `ob`: what the spins have won. */
    RECHARGE_ROTATE_RES: RechargeRotateBody & { ob?: Reward[] };
  }
}
