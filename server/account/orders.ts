import type { Tables } from '../core/Tables.ts';

/** Whether an order asks for the price that its product has. */
export function isFair(tables: Tables, order: Readonly<Record<string, string>>): boolean {
  const product = tables.row('recharge_base', order.productId ?? '');
  return !!product && Number(product.price) === Number(order.money) && product.money === order.scur;
}
