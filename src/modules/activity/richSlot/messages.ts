import type { SlotBody } from '../slots/messages.ts';

export interface RichSlotBody extends SlotBody {
  /** What has to be topped up for a play. */
  singleCost?: number;
  /** Plays that the lord has. */
  canDrawCount?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `DrawType` */
    RICHSLOT_REQ: { type: number };
    RICHSLOT_RES: RichSlotBody;
  }
}
