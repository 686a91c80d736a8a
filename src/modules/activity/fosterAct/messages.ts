import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';
import type { SaleGood } from '../gearSales/messages.ts';

/** A material for books. Only the first reward counts. */
export interface BookGood extends Omit<SaleGood, 'reward'> {
  orgPrice?: Reward;
  reward: Reward[];
}

export interface FosterBody extends EventBody {
  conf?: BookGood[];
  /** How often each good was bought. */
  buyCount?: Record<number, number>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    FOSTER_REQ: { id: number };
    FOSTER_RES: FosterBody;
  }
}
