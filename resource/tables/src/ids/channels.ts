/**
 * Codes for `channel` of a client's configuration. Adapters with `RECHARGE_CENT_TO_DOLLAR` read prices as cents, the others
 * as whole money; some need a charge configuration where the others get only the number of an order.
 */
export const Channels = {
  cents: 1,
  wholeMoney: 2,
  centsWithCharge: 3,
  wholeMoneyWithCharge: 4,
  /** The portal that checks what players write. */
  strictPortal: 17,
} as const;

/** Channels with rows of their own in `recharge_base`. The rows of channel 0, in cents, serve all others. */
export const wholeMoneyChannels: readonly number[] = [
  Channels.wholeMoney,
  Channels.wholeMoneyWithCharge,
  Channels.strictPortal,
];

/** The id that a product of channel 0, or any other row that names money, has on another channel. */
export const productOn = (channel: number, product: number): number => channel * 100 + product;
/** The other way round: what a channel's product is on channel 0. */
export const usualProduct = (product: number): number => product % 100;
