import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { chanceFrom, sample } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';

/** The shop of a mode: some of its goods, each of which can be bought once. */
export interface Goods {
  shop: number[];
  bought: number[];
  /** Refreshes of today. */
  rfn: number;
}

const onOffer = 9;
type GoodsTable = TableWith<'id' | 'cost' | 'items'>;

/** What is drawn anew each day, and after each refresh. It leaves the luck of the world alone. */
export const luckOf = ({ record, day }: Lord, turn = 0) => chanceFrom(record.id * 1000 + day * 10 + turn);

const picked = (lord: Lord, table: GoodsTable, turn = 0): number[] =>
  sample(
    lord.tables.rows(table).map(({ id }) => id),
    onOffer,
    luckOf(lord, turn),
  );

export const newGoods = (lord: Lord, table: GoodsTable): Goods => ({ shop: picked(lord, table), bought: [], rfn: 0 });

export function buyGood(lord: Lord, goods: Goods, table: GoodsTable, id: number): Reward[] {
  if (!goods.shop.includes(id) || goods.bought.includes(id)) refuse(Reason.soldOut);
  lord.pay(lord.tables.text(table, id, 'cost'));
  goods.bought.push(id);
  return lord.gain(lord.tables.text(table, id, 'items'));
}

/** Pays for other goods. The last price holds for all further refreshes. */
export function renewGoods(lord: Lord, goods: Goods, table: GoodsTable, prices: readonly Amount[]): void {
  lord.pay([prices[Math.min(goods.rfn, prices.length - 1)]]);
  assign(goods, { shop: picked(lord, table, goods.rfn + 1), bought: [], rfn: goods.rfn + 1 });
}
