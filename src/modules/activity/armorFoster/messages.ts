import type { EventBody } from '../activity/messages.ts';
import type { SaleGood } from '../gearSales/messages.ts';

export interface ArmorFosterBody extends EventBody {
  /** The goods by their discounts. */
  c?: Record<number, Omit<SaleGood, 'discount'>[]>;
  /** How often each good was bought. */
  pts?: Record<number, number>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `i`: the good. */
    ARMORFOSTER_PURCHASE_REQ: { i: number };
    ARMORFOSTER_PURCHASE_RES: ArmorFosterBody;
  }
}
