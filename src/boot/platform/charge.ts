import type { OrderReply } from './Platform.ts';

/** What the account server has agreed with the channel on an order. Each channel needs other parts of it. */
export interface ChargeConfig {
  readonly order_id?: number | string;
  readonly product_id?: number | string;
  readonly amount?: number | string;
  readonly timestamp?: number | string;
  /** Data of the channel's own, which comes back with the payment. */
  readonly extra?: unknown;
}

/** How channels with an SDK of their own answer an order. */
export type Charge = OrderReply<{ readonly chargeConfig: ChargeConfig; readonly signature?: string }>;

export const extraText = ({ extra = '' }: ChargeConfig): string =>
  typeof extra === 'object' ? JSON.stringify(extra) : String(extra);
