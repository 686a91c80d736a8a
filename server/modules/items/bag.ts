import type { Reward } from '#framework/net/Messages.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { loseExcess } from '../../core/limits.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs, sumOfRewards } from '../../core/Tables.ts';
import { roomOf } from '../avatar/growth.ts';
import { deliver } from '../avatar/recharge.ts';
import { checkUsable } from './usable.ts';

const { coin } = Resources;

/** Using and buying items. The bag itself is a part of every lord: `lord.items`. */
export const bag: GameModule = {
  goals: { speedUp: 'counted' },

  requests: handlers({
    ITEM_LOAD_DATA_REQ: ({ items }) => ({ item: [...items].map(([id, c]) => ({ id, c })) }),

    ITEM_BACKPACK_USE_REQ(lord, { useItem, type }) {
      const used = useful(lord, itemsIn(lord, useItem));
      lord.pay(type === 2 ? priceOf(lord, used) : used);
      return { o: loseExcess(lord, useAll(lord, used), Resources.stamina, Resources.order) };
    },
    ITEM_BACKPACK_ONE_KEY_USE_REQ(lord, { useItem }) {
      const used = useful(lord, itemsIn(lord, useItem));
      lord.pay(used);
      return { o: useAll(lord, used) };
    },
    ITEM_BACKPACK_BUY_REQ(lord, { items }) {
      const bought = itemsIn(lord, items);
      lord.pay(priceOf(lord, bought));
      lord.gain(bought);
    },

    /** Out of such a bag comes one of several things, as its owner likes. */
    ITEM_LUCKY_BAG_USE_REQ(lord, { itemId, num, select }) {
      checkCount(num);
      const [, amount] =
        lord.tables.pairs('item_base', itemId, 'param').find(([id]) => id === select) ?? refuse(Reason.unknown);
      lord.pay([[itemId, num]]);
      return { o: lord.gain([[select, amount]], num) };
    },

    /** Counts like a payment for the product that the card names. */
    ITEM_RECHARGECARD_USE_REQ(lord, { cardId }) {
      const { effecttype, param } = lord.tables.row('item_base', cardId) ?? refuse(Reason.unknown);
      if (effecttype !== ItemEffect.rechargeCard) refuse(Reason.unknown);
      lord.pay([[cardId, 1]]);
      deliver(lord, Number(param));
    },
  }),
};

/** Reads `30016:1;30101:3;` and refuses what is no item. */
function itemsIn(lord: Lord, text: string): readonly Amount[] {
  const items = pairs(text);
  if (items.length === 0) refuse(Reason.unknown);
  for (const [id, count] of items) {
    checkCount(count);
    if (!lord.tables.row('item_base', id)) refuse(Reason.unknown);
  }
  return items;
}

/** Of what leads to a highest level only as many are used as bring something, and of what he can't use yet, or not so, none. */
const useful = (lord: Lord, items: readonly Amount[]): Amount[] =>
  items.map(([id, count]) => {
    checkUsable(lord, id);
    const { dropid, buffid } = lord.tables.row('item_base', id) ?? {};
    if (!dropid && !buffid) refuse(Reason.unknown);
    const drop = lord.tables.row('drop_base', lord.tables.number('item_base', id, 'dropid'));
    if (!drop?.id1 || !drop.num1 || drop.id2) return [id, count];
    const most = Math.ceil(roomOf(lord, drop.id1) / drop.num1);
    return [id, Math.min(count, most) || refuse(Reason.highestLevel)];
  });

function priceOf(lord: Lord, items: readonly Amount[]): Amount[] {
  const prices = items.map(
    ([id, count]) => (lord.tables.number('item_base', id, 'price') || refuse(Reason.notOpen)) * count,
  );
  return [[coin, prices.reduce((sum, price) => sum + price, 0)]];
}

/** What comes out of all of them, each thing once. */
function useAll(lord: Lord, items: readonly Amount[]): Reward[] {
  const rewards = items.flatMap(([id, count]) => use(lord, lord.tables.row('item_base', id) ?? {}, count));
  return sumOfRewards(rewards);
}

function use(lord: Lord, { dropid, buffid }: Partial<RowOf<'item_base'>>, count: number): Reward[] {
  if (dropid) return lord.open(dropid, count);
  if (buffid) return lord.gain([[buffid, count]]);
  return [];
}
