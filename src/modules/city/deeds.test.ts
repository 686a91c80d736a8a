import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { devices as Devices } from '#resource/tables/src/ids/index.ts';
import { deviceShard, Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { devices } from '#server/modules/city/devices.ts';
import { prison } from '#server/modules/city/prison.ts';
import { production } from '#server/modules/city/production.ts';
import { traps } from '#server/modules/city/traps.ts';
import type { Client } from '#tests/support/client.ts';
import { at, reload, shown, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';
import { CityWallUtil } from './wall/CityWallUtil.ts';

const { deviceToken } = Items;
const { coin, copper, soulPearl, wood } = Resources;
const captive = at(prison, {}, shown('CaptiveOperateView'));
const held = at(prison, {}, shown('RedeemHeroView'));
const atOnce = { asks: '', isUnchecked: true };
const workshop = view(ViewConst.ProductionMainView);

const roomForOneTrap = async (client: Client) => {
  const { stock } = client.server.lord.of(traps);
  for (const kind of CityWallUtil.kinds) stock.set(kind, CityWallUtil.getTrapCapacity() - 1);
  await reload(client);
  App.ViewManager.open(ViewConst.TrapMainView);
  await client.wait(100);
};

testDeeds('mid', [
  [shown('BuySoulView'), 'rightBtn', { [coin]: 100 }, 'BUILD_BUYSOUL_REQ', { times: 1 }],
  [
    shown('BuySoulView'),
    'rightBtn',
    { [coin]: 100 },
    'BUILD_BUYSOUL_REQ',
    { times: 1 },
    { when: 'with too little room', has: { [soulPearl]: 295 }, asks: ['100 coins', 10630] },
  ],
  [
    shown('BuySoulView'),
    'rightBtn',
    { [coin]: 100 },
    'BUILD_BUYSOUL_REQ',
    { times: 1 },
    { when: 'with just enough room', has: { [soulPearl]: 290 } },
  ],
  ['PrisonMain', 'plusBtn sureBtn', { [coin]: 60 }, 'SHOP_BUY_REQ', { pid: 417, num: 1 }],
  [shown('BuySoulView'), 'plusBtn rightBtn', { [coin]: 200 }, 'BUILD_BUYSOUL_REQ', { times: 2 }],
  [captive, 'leftBtn', { [Items.executionOrder]: 1 }, 'JAIL_EXECUTE_REQ', { id: 1 }, { asks: 'can’t be undone' }],
  [captive, 'centerBtn', {}, 'JAIL_RELEASE_REQ', { id: 1 }, { asks: 'can’t be undone' }],
  [held, 'forceBtn', { [coin]: 200 }, 'JAIL_REDEMPTION_REQ', { id: 1, did: 1083396, type: 2 }, { asks: 'Left: 3' }],
  [
    view(ViewConst.TrapMainView),
    'finishBtn',
    { [coin]: 162, [Resources.wood]: 54_385, [Resources.iron]: 81_950 },
    'BUILD_PRODUCE_TRAP_REQ',
    { t: 4, n: 745, ct: 2 },
    { asks: 1383, isUnchecked: true },
  ],
  [roomForOneTrap, 'addBtn makeBtn', { [wood]: 180 }, 'BUILD_PRODUCE_TRAP_REQ', { t: 1, n: 1, ct: 1 }, atOnce],
  [workshop, 'tabs/2 wares/0/buyBtn', { [copper]: 25 }, 'PRODUCTION_SHOP_BUY_REQ', { itemId: 1002 }],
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

const later = 10 ** 10;
const yard = shown('DevicesMainView');

testDeeds('rich', [
  [
    at(devices, { usedFree: 0 }, yard),
    'drawBtn oneBtn',
    {},
    'DEVICES_DRAW_REQ',
    { type: 1 },
    { has: { [deviceToken]: 0 } },
  ],
  [at(devices, { freeAt: later }, yard), 'drawBtn oneBtn', { [deviceToken]: 1 }, 'DEVICES_DRAW_REQ', { type: 1 }],
  [at(devices, { freeAt: later }, yard), 'drawBtn tenBtn', { [deviceToken]: 10 }, 'DEVICES_DRAW_REQ', { type: 2 }],
]);

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['ProductionMainView.teams', 'teams/0/collectBtn', {}, 'PRODUCTION_FINISH_REQ', { uuid: 1 }],
  ['CaptiveOperateView', 'rightBtn', {}, 'JAIL_CORVEE_REQ', { id: 1, opr: 1 }],
  ['SetupRansomView', 'rightBtn', {}, 'JAIL_BLACKMAIL_REQ', { id: 1, opr: 1, it: 4, n: 1000 }],
  ['HeroRevivalView', 'leftBtn rightBtn', { [soulPearl]: 7 }, 'JAIL_HEROREVIVE_REQ', { hids: '20030,20023,' }, atOnce],
  ['OfficialSelectView', 'list/0', {}, 'BUILD_OFFICER_SET_REQ', { oid: 111, hid: 20006 }],
  ['OfficialMain', 'dsBtn', {}, 'BUILD_OFFICER_ONEKEY_REQ', { type: 1, opt: 2 }],
  ['OfficialInteriorDetail', 'okBtn', {}, 'BUILD_OFFICER_SET_REQ', { oid: 11, hid: 20005 }],
  ['CityDefendView', 'armyList/0/rightBtn', {}, 'BUILD_SET_DEFENDER_REQ', {}],
  ['CityDefendView.editing', 'armyList/1/upBtn orderBtn', {}, 'BUILD_DEF_ORDER_REQ', { rl: 3, or: '1:1,2:900000,' }],
  [
    'RedeemHeroView',
    'leftBtn',
    { [wood]: 2880 },
    'JAIL_REDEMPTION_REQ',
    { id: 1, did: 1083396, type: 1 },
    { asks: 11132 },
  ],
  [
    'DevicesMainView.pieces',
    'actionBtn',
    {},
    'DEVICES_ALLCOMPOSE_REQ',
    {},
    { asks: 'Compose every device you have the shards for' },
  ],
  [
    'DevicesComposeView',
    'composeBtn',
    { [deviceShard(Devices.starCompass)]: 80 },
    'DEVICES_COMPOSE_REQ',
    { id: Devices.starCompass },
  ],
  ['DevicesDetailView', 'removeBtn', {}, 'DEVICES_OFF_REQ', { loc: 1 }],
  ['DevicesDetailView.wear', 'wearBtn', {}, 'DEVICES_ON_REQ', { uuid: 's3', loc: 1 }],
  ['DevicesUpgradeView', 'actBtn', {}, 'DEVICES_STRENGTH_REQ', { uuid: 'w0' }, { isUnchecked: true }],
  ['DevicesUpgradeView.star', 'actBtn', {}, 'DEVICES_STAR_REQ', { uuid: 'w0' }, { isUnchecked: true }],
  [
    at(production, {}, shown('ProductInfoView')),
    'plusBtn makeBtn',
    { 3: 9000, 4: 9000, 18: 2 },
    'PRODUCTION_PRODUCT_REQ',
    { pid: 59, num: 2 },
  ],
]);
