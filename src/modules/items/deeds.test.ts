import { ShopType } from '#framework/ids/ShopType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '#server/core/Lord.ts';
import { moonCakeAct } from '#server/modules/activity/moonCakeAct.ts';
import { equipment } from '#server/modules/equip/equipment.ts';
import { shop } from '#server/modules/items/shop.ts';
import type { Client } from '#tests/support/client.ts';
import { at, shown, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { coin, gold, honourCoin, order } = Resources;
const honours = view(ViewConst.ShopMain, ShopType.HONOR);
const timed = view(ViewConst.ShopMain, ShopType.TIMELIMIT);
/** Its wares stay for a while. */
const open = { until: 10 ** 10, offer: [{ k: 17, v: 0 }] };
const closes = ({ server }: Client) => server.push('SHOP_TIME_OPEN_PUSH', { io: 0 });
const firstGood = 'timeGoodList/0/goodGrp/0/buyBtn';

testDeeds('mid', [
  [view(ViewConst.ShopMain), 'goodList/1/buyBtn sureBtn', { [coin]: 25 }, 'SHOP_BUY_REQ', { pid: 102, num: 1 }],
  [honours, 'jgList/0/buyBtn', { [honourCoin]: 120 }, 'HONORSHOP_BUY_REQ', { pid: 4 }],
  [
    view(ViewConst.ShopQuickBuy, { shopType: 1 }),
    'list/0/useBtn',
    { [coin]: 20 },
    'SHOP_BUY_REQ',
    { pid: 401, num: 1 },
  ],
  [at(shop, open, timed), firstGood, { [coin]: 80 }, 'SHOP_TIME_BUY_REQ', { pid: 17 }],
  [at(shop, { ...open, offer: [{ k: 32, v: 0 }] }, timed), firstGood, { [gold]: 14 }, 'SHOP_TIME_BUY_REQ', { pid: 32 }],
  [at(shop, { ...open, refreshes: 0 }, timed), 'refreshBtn', {}, 'SHOP_TIME_REFRESH_REQ', {}],
  [at(shop, { ...open, refreshes: 1 }, timed), 'refreshBtn', { [coin]: 20 }, 'SHOP_TIME_REFRESH_REQ', {}],
  [at(shop, { ...open, refreshes: 4 }, timed), 'refreshBtn', { [coin]: 200 }, 'SHOP_TIME_REFRESH_REQ', {}],
  [at(shop, { ...open, offer: [{ k: 17, v: 1 }] }, timed), firstGood, {}, 'SHOP_TIME_BUY_REQ', null],
  [at(shop, open, timed), firstGood, {}, 'SHOP_TIME_BUY_REQ', null, { when: 'when it closes', meanwhile: closes }],
  [at(shop, { honours: [4], bought: [4] }, honours), 'jgList/0/buyBtn', {}, 'HONORSHOP_BUY_REQ', null],
]);

const { riceCake } = Festival;
const gearPage = shown('PackMainView.gear');
/** With fewer he sends fewer, or is led to more. */
const asMany = { isUnchecked: true };
/** Five orders come out of it, and he can hold 300. */
const warOrders = view(ViewConst.ItemUseView, Items.orders5);
const usesOne = { useItem: `${Items.orders5}:1;`, type: 1 } as const;
const having = (orders: number) => ({ ...asMany, when: `with ${orders} orders`, has: { [order]: orders } });

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  [
    'UseAllResourceItemView',
    'okBtn',
    { 30102: 13, 30105: 16, 30108: 2, 30111: 5, 30114: 8 },
    'ITEM_BACKPACK_ONE_KEY_USE_REQ',
    { useItem: '30102:13;30105:16;30108:2;30111:5;30114:8;' },
    asMany,
  ],
  [
    view(ViewConst.ItemDetailView, Items.secondBuilder, true),
    'useBtn',
    { [Items.secondBuilder]: 1 },
    'BUILD_BUYQUEUE_REQ',
    { buyType: 2 },
    { ...asMany, when: 'with a second builder by his VIP level', asks: 'in for 200 coins' },
  ],
  [at(equipment, { bought: 1 }, gearPage), 'expandBtn', { [coin]: 75 }, 'EQUIP_DILATATION_CAPACITY_REQ', {}],
  [at(equipment, { bought: 14 }, gearPage), 'expandBtn', { [coin]: 400 }, 'EQUIP_DILATATION_CAPACITY_REQ', {}],
  [
    at(equipment, { bought: 15 }, gearPage),
    'expandBtn',
    {},
    'EQUIP_DILATATION_CAPACITY_REQ',
    null,
    { says: 'any further' },
  ],
  [
    at(moonCakeAct, { opened: { [riceCake]: 38 } }, view(ViewConst.ItemUseView, riceCake)),
    'okBtn',
    { [riceCake]: 2 },
    'CAKE_OPEN_REQ',
    { i: riceCake, n: 2 },
    { isUnchecked: true, state: ({ items }: Lord) => items.set(riceCake, 5) },
  ],
  [warOrders, 'okBtn', { [Items.orders5]: 1 }, 'ITEM_BACKPACK_USE_REQ', usesOne, having(295)],
  [warOrders, 'okBtn', { [Items.orders5]: 1 }, 'ITEM_BACKPACK_USE_REQ', usesOne, { ...having(296), asks: 10630 }],
  ['ItemUseView', 'okBtn', { 30105: 16 }, 'ITEM_BACKPACK_USE_REQ', { useItem: '30105:16;', type: 1 }, asMany],
]);
