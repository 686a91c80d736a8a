/*
 * Runs three events that sell packs from a table, all with the same state: a count of purchases by
 * pack id. `event` builds what the client is shown, and `sell` handles a request: it checks the
 * row and the limit, takes the price, counts and gives the reward. `payStore` also has packs for
 * money; those come in through `bought`, after the payment, and share the same counts.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { PackShopBody } from '#modules/activity/packShops/messages.ts';
import type { Row } from '#resource/tables/load.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { announce, answer, type EventModule, eventModule, gainWithNews, isRunning, spanOf } from './events.ts';
import { isProductOf } from './stages.ts';

/** Events that sell packs from a table: how often each was bought. */
type Sold = Record<number, number>;
type Shop = EventModule<Sold>;

const free = 1;

/** Packs are on offer until the event ends. */
function told(lord: Lord, shop: Shop, { id }: Row<'id'>) {
  // Both times are in seconds, while `cd` is in milliseconds. It stays at 0 once the event is
  // over.
  const left = Math.max(0, spanOf(lord, shop).end - lord.now);
  return { id: Number(id), buyNum: lord.of(shop)[Number(id)] ?? 0, cd: left * 1000 };
}

/**
 * `shop` is a function because `event` runs while the constant of the shop is still being set;
 * naming the shop directly would throw.
 */
const event = (id: number, table: TableWith<'id'>, shop: () => Shop): Shop['event'] => ({
  id,
  conf: (lord): PackShopBody => ({ giftData: lord.tables.rows(table).map((row) => told(lord, shop(), row)) }),
});

function count(lord: Lord, shop: Shop, { id }: Row<'id'>): void {
  const sold = lord.of(shop);
  sold[Number(id)] = (sold[Number(id)] ?? 0) + 1;
}

type SoldFrom = TableWith<'id' | 'type' | 'num' | 'disprice' | 'reward'>;

/** For what the lord owns, or free. */
function sell(lord: Lord, shop: Shop, table: SoldFrom, id: number) {
  const row = lord.tables.row(table, id) ?? refuse(Reason.unknown);
  const isFree = row.type === free;
  // Without a `resource` there is nothing that the lord could pay with, so such a pack can't be
  // had by a mere request.
  if (!isFree && !row.resource) refuse(Reason.unknown);
  if ((lord.of(shop)[id] ?? 0) >= row.num) refuse(Reason.soldOut);
  // Paying comes after all checks, so a refused request costs nothing, and before counting, so
  // what he can't pay for isn't counted.
  if (!isFree) lord.pay([[Number(row.resource), Number(row.disprice)]]);
  // Has to come before `told`, whose `buyNum` then includes this purchase: the first one is
  // answered with 1.
  count(lord, shop, row);
  return answer(lord, shop, { giftData: [told(lord, shop, row)], ob: lord.gain(row.reward) });
}

export const sale: Shop = eventModule({
  event: event(ActivityIds.SPECIAL_SALE, 'activity_sale', () => sale),
  state: () => ({}),
  requests: handlers({ SALE_ACT_BUY_REQ: (lord, { id }) => sell(lord, sale, 'activity_sale', id) }),
});

export const marketAct: Shop = eventModule({
  event: event(ActivityIds.MARKET_ACT, 'activity_market', () => marketAct),
  state: () => ({}),
  requests: handlers({ MARKET_RECHARGE_REQ: (lord, { id }) => sell(lord, marketAct, 'activity_market', id) }),
});

const packFor = (lord: Lord, product: Row<'pid'>) =>
  lord.tables.rows('activity_paystore').find(({ pid }) => isProductOf(pid, product));

export const payStore: Shop = eventModule({
  event: {
    ...event(ActivityIds.PAYSTORE, 'activity_paystore', () => payStore),
    sells: (lord, product) => !!packFor(lord, product),
  },
  state: () => ({}),
  requests: handlers({ NEW_SALE_REQ: (lord, { id }) => sell(lord, payStore, 'activity_paystore', id) }),

  /** He has paid: the pack is his even if it was the last one, or the event has ended meanwhile. */
  bought(lord, product) {
    // Without a row the product belongs to something else, and this shop adds nothing to it.
    const row = packFor(lord, product);
    if (!row) return [];
    if (!isRunning(lord, payStore)) return lord.gain(row.reward);
    // Unlike `sell`, this doesn't look at `num`, so the count can go past the limit; `isSoldOut`
    // therefore compares with `>=`.
    count(lord, payStore, row);
    lord.later(0, () => announce<PackShopBody>(lord, payStore, { giftData: [told(lord, payStore, row)] }));
    return gainWithNews(lord, payStore, row.reward);
  },

  // With a `num` of 2 this turns true at the second purchase. A product that isn't in the table is
  // not sold out here.
  isSoldOut(lord, product) {
    const row = packFor(lord, product);
    return !!row && (lord.of(payStore)[row.id] ?? 0) >= row.num;
  },
});
