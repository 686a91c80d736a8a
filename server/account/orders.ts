import type { Charge } from '#boot/platform/charge.ts';
import { clock } from '#engine/clock.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import type { Tables } from '../core/Tables.ts';
import { needsCharge } from './channels.ts';

type Order = Readonly<Record<string, string>>;

/** The product of an order, if the order asks for the price that it has. */
export function productOf(tables: Tables, order: Order): RowOf<'recharge_base'> | undefined {
  const product = tables.row('recharge_base', order.productId ?? '');
  return product && product.price === Number(order.money) && product.money === order.scur ? product : undefined;
}

/** What the order's channel needs to take the money. */
export function confirmation(number: string, order: Order, product: RowOf<'recharge_base'>): string | Charge['r'] {
  if (!needsCharge(Number(order.channel))) return number;
  const timestamp = Math.floor(clock.date() / 1000);
  const amount = product.extendmoney;
  return { chargeConfig: { order_id: number, product_id: order.productId, amount, timestamp }, signature: 'local' };
}
