import type { Reward } from '#framework/net/Messages.ts';
import type { SlotBody } from '../slots/messages.ts';

export interface SuperSlotBody extends SlotBody {
  /** Price of one play. */
  singleCost?: Reward;
  /** Price of ten plays at once, as a share of ten single prices: 0.9. */
  tenCost?: number;
  /** Free plays, and how many of them the lord has had. */
  freeCount?: number;
  drawCount?: number;
  /** What every play brings besides. */
  dropId?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `DrawType` */
    SUPERSLOT_REQ: { type: number };
    SUPERSLOT_RES: SuperSlotBody;
  }
}
