import type { Reward } from '#framework/net/Messages.ts';
import type { SlotBody } from '../slots/messages.ts';

export interface ConsumeSlotBody extends SlotBody {
  /** What has to be spent for a play. */
  singleCost?: Reward;
  /** Plays that the lord has. */
  canDrawCount?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `DrawType` */
    CONSUMESLOT_REQ: { type: number };
    CONSUMESLOT_RES: ConsumeSlotBody;
  }
}
