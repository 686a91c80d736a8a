import { assign } from '#engine/assign.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ShopUpdate } from '#modules/items/shop/messages.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { sample } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { News, newsFor } from '../chat/news.ts';
import { checkUsable, isUsable } from './usable.ts';

interface Shops {
  /** The timed shop's goods with how often each was bought, and until when they are on offer, in seconds. */
  offer: Reward[];
  until: number;
  refreshes: number;
  isSeen: boolean;
  /** The timed shop is open to him. */
  isOpen: boolean;
  honours: number[];
  bought: number[];
}

const period = 8 * 3600;
const isOpenTo = (lord: Lord) => lord.record.lv >= levelToOpen(lord, SystemId.shop);

export const shop: GameModule<Shops> = {
  state: (lord) => ({
    offer: [],
    until: 0,
    refreshes: 0,
    isSeen: false,
    isOpen: isOpenTo(lord),
    honours: honoursOf(lord),
    bought: [],
  }),

  goals: { shop: 'counted' },

  requests: handlers({
    SHOP_BUY_REQ(lord, { pid, num }) {
      const { record, tables } = lord;
      const good = tables.row('shop_base', pid) ?? refuse(Reason.unknown);
      const [from = 1, to = 0] = good.level.split(',').map(Number);
      checkCount(num);
      if (record.lv < from || record.lv > to) refuse(Reason.lordLevel);
      if (num > tables.setting('shop_init', 'buyMax')) refuse(Reason.noTriesLeft);
      checkUsable(lord, good.item);
      lord.pay(good.cost, num);
      lord.did('shop');
      return { ob: lord.gain([[good.item, good.num]], num) };
    },

    /** The reply only confirms; what the shop offers comes as a push. */
    SHOP_TIME_STATE_REQ(lord) {
      lord.push('SHOP_TIME_OPEN_PUSH', timedShop(lord));
    },
    SHOP_TIME_RED_REQ(lord) {
      lord.of(shop).isSeen = true;
      return { red: 0 };
    },
    SHOP_TIME_REFRESH_REQ(lord) {
      const state = lord.of(shop);
      const prices = lord.tables.text('shop_init', 'ranCost', 'value').split(',').map(Number);
      lord.pay([[2, prices[state.refreshes] ?? refuse(Reason.soldOut)]]);
      state.refreshes += 1;
      state.offer = newOffer(lord);
      return timedShop(lord);
    },
    SHOP_TIME_BUY_REQ(lord, { pid }) {
      const entry = lord.of(shop).offer.find(({ k }) => k === pid) ?? refuse(Reason.soldOut);
      if (entry.v >= lord.tables.setting('shop_init', 'ranshopTimes')) refuse(Reason.soldOut);
      const ob = buy(lord, 'shop_ranshop', pid);
      entry.v += 1;
      lord.did('shop');
      return { b: { ...entry }, ob };
    },

    HONORSHOP_LOAD_REQ(lord) {
      const { honours, bought } = lord.of(shop);
      return { shop: honours, bi: bought };
    },
    HONORSHOP_BUY_REQ(lord, { pid }) {
      const state = lord.of(shop);
      if (!state.honours.includes(pid) || state.bought.includes(pid)) refuse(Reason.soldOut);
      const ob = buy(lord, 'shop_honorshop', pid);
      state.bought.push(pid);
      lord.did('shop');
      return { bi: state.bought, ob };
    },
  }),

  ends: (lord) => [lord.of(shop).until],

  settle(lord) {
    const state = lord.of(shop);
    const hasNew = state.until <= lord.now;
    if (hasNew) assign(state, { offer: newOffer(lord), until: lord.now + period, refreshes: 0, isSeen: false });
    const opens = !state.isOpen && isOpenTo(lord);
    if (opens) {
      state.isOpen = true;
      lord.push('SHOP_TIME_OPEN_PUSH', timedShop(lord));
    }
    // Who is just coming sees it in the city.
    if (lord.send && state.isOpen && (opens || hasNew)) newsFor(lord, News.marketOpens);
  },

  newDay(lord) {
    const state = lord.of(shop);
    assign(state, { honours: honoursOf(lord), bought: [] });
    lord.push('HONORSHOP_UPDATE_PUSH', { shop: state.honours, bi: [] });
  },
};

const idsOf = (lord: Lord, table: TableWith<'id'>) => lord.tables.rows(table).map(({ id }) => Number(id));
/** Nothing that he can't use yet. */
function newOffer(lord: Lord): Reward[] {
  const goods = idsOf(lord, 'shop_ranshop').filter((id) =>
    isUsable(lord, lord.tables.number('shop_ranshop', id, 'item')),
  );
  return sample(goods, 12, lord.realm.chance).map((k) => ({ k, v: 0 }));
}
const honoursOf = (lord: Lord) => sample(idsOf(lord, 'shop_honorshop'), 9, lord.realm.chance);

function timedShop(lord: Lord): ShopUpdate {
  const { offer, until, refreshes, isSeen, isOpen } = lord.of(shop);
  return { io: isOpen ? 1 : 0, p: offer, r: refreshes, red: isOpen && !isSeen ? 1 : 0, cd: until - lord.now };
}

function buy(lord: Lord, table: TableWith<'cost' | 'item' | 'num'>, id: number): Reward[] {
  const good = lord.tables.row(table, id) ?? refuse(Reason.unknown);
  lord.pay(good.cost);
  return lord.gain([[good.item, good.num]]);
}
