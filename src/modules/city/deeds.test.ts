import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { prison } from '#server/modules/city/prison.ts';
import { production } from '#server/modules/city/production.ts';
import { at, shown, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { coin, copper } = Resources;
const captive = at(prison, {}, shown('CaptiveOperateView'));
const held = at(prison, {}, shown('RedeemHeroView'));
const atOnce = { asks: '', isUnchecked: true };
const workshop = view(ViewConst.ProductionMainView);

testDeeds('mid', [
  [shown('BuySoulView'), 'rightBtn', { [coin]: 100 }, 'BUILD_BUYSOUL_REQ', { times: 1 }],
  [captive, 'leftBtn', { [Items.executionOrder]: 1 }, 'JAIL_EXECUTE_REQ', { id: 1 }, { asks: 'can’t be undone' }],
  [captive, 'centerBtn', {}, 'JAIL_RELEASE_REQ', { id: 1 }, { asks: 'can’t be undone' }],
  [held, 'forceBtn', { [coin]: 200 }, 'JAIL_REDEMPTION_REQ', { id: 1, did: 1083396, type: 2 }, { asks: 'Left: 3' }],
  [workshop, 'tabs/2 wares/0/buyBtn', { [copper]: 30 }, 'PRODUCTION_SHOP_BUY_REQ', { itemId: 1008 }],
  [
    at(production, { refreshes: {} }, workshop),
    'tabs/2 refreshBtn',
    { [coin]: 10 },
    'PRODUCTION_SHOP_REFRESH_REQ',
    { type: 1 },
    atOnce,
  ],
  [
    at(production, { refreshes: { 1: 1 } }, workshop),
    'tabs/2 refreshBtn',
    { [coin]: 20 },
    'PRODUCTION_SHOP_REFRESH_REQ',
    { type: 1 },
    atOnce,
  ],
]);
