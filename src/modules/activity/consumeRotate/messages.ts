import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface RotateSlot {
  readonly v: Reward;
}

export interface ConsumeRotateBody extends EventBody {
  /** Turns that the lord has. */
  c?: number;
  conf?: {
    /** The eight prizes, in their places. */
    readonly s: readonly RotateSlot[];
    /** The currency that has to be spent, and how much of it brings a turn. */
    readonly type: number;
    readonly fc: number;
  };
  /** What the last spins have won. */
  show?: RotateSlot[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    CONSUMEROTATEACT_LOTTERY_REQ: { count: number };
    CONSUMEROTATEACT_LOTTERY_RES: ConsumeRotateBody;
  }
}
