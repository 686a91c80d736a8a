import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** A pack that is sold once a day. */
export interface DailyPack {
  /** Its place among them. */
  taskId: number;
  /** The product that buys it. */
  pid: number;
  packName: string;
  reward: Reward[];
}

export interface DailyDiscountBody extends EventBody {
  confs?: DailyPack[];
  /** What lies in the free chest. */
  fc?: Reward[];
  /** 0: today's free chest is shut. */
  free?: number;
  /** Packs that were bought today, as pairs of an order and a product: "1:31;2:32". */
  aw?: string[] | Record<string, string>;
  /** The pack that was just bought. */
  packname?: string;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DAYGIFTGET_FREEAWARD_REQ: Empty;
    DAYGIFTGET_FREEAWARD_RES: DailyDiscountBody;
  }
}
