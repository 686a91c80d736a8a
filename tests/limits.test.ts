import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ArmorConfig } from '#modules/equip/armor/ArmorConfig.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '#server/core/Lord.ts';
import { blacklist } from '#server/modules/chat/board.ts';
import { prison } from '#server/modules/city/prison.ts';
import { featherHall } from '#server/modules/equip/featherHall.ts';
import { drill } from '#server/modules/modes/drill.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import type { Client } from './support/client.ts';
import { at, reload, shown, view } from './support/deeds/places.ts';
import { testDeeds } from './support/deeds/testDeeds.ts';
import { loadedModel } from './support/models.ts';

const { coin, order, stamina } = Resources;
const vip = (v: number) => ({ when: `with VIP ${v}`, state: ({ record }: Lord) => Object.assign(record, { v }) });
const having = (amount: number) => ({ when: `with ${amount}`, has: { [stamina]: amount } });
const energy = view(ViewConst.BuyVitView);
const sweep = at(drill, {}, shown('PrewarDrillSweepView'));
/** His bag of charts has room for so many more. */
const roomForCharts = (left: number) => ({
  when: `with room for ${left}`,
  state(lord: Lord) {
    const bag = loadedModel(ControllerConst.Armor);
    const [book = 0] = ItemConfig.getArmorintensifyItemIds();
    const room = ArmorConfig.getCapacity(bag.cap) - bag.getUsedRoom();
    lord.items.set(book, lord.count(book) + room - left);
  },
});
const blocked = (count: number) => async (client: Client) => {
  const list = client.server.lord.of(blacklist);
  list.clear();
  for (let id = 1; id <= count; id++) list.add(900_000 + id);
  await reload(client);
  shown('PlayerCityInfo')();
};
const bookmarks = (count: number) => async (client: Client) => {
  const { bookmarks: list } = worldOf(client.server.lord);
  list.length = 0;
  const mark = { uuid: 9, x: 20, y: 20, lv: 1, name: 'Home', ctype: 1, createTime: 0 } as const;
  for (let uuid = 1; uuid <= count; uuid++) list.push({ ...mark, uuid });
  await reload(client);
  shown('CollectPointSel')();
};

/** The last that still goes, and the first that doesn't. */
testDeeds('mid', [
  [sweep, 'sweepTenBtn', {}, 'DRILL_SWEEP_REQ', null, vip(3)],
  [sweep, 'sweepTenBtn', {}, 'DRILL_SWEEP_REQ', { bi: 101, sts: 10 }, vip(4)],
  [sweep, 'sweepOneBtn', {}, 'DRILL_SWEEP_REQ', { bi: 101, sts: 1 }, roomForCharts(1)],
  [sweep, 'sweepOneBtn', {}, 'DRILL_SWEEP_REQ', null, { ...roomForCharts(0), asks: 20424 }],
  [
    at(drill, { tries: 0, bought: 1 }, shown('PrewarDrillSweepView')),
    'sweepOneBtn',
    {},
    'DRILL_SWEEP_REQ',
    null,
    { leads: ViewConst.PrewarDrillBuyView },
  ],
  [
    'RebelView',
    'atkTenBtn',
    {},
    'TASK_INPUTORDER_REQ',
    null,
    { has: { [order]: 20 }, leads: ViewConst.Embattle, ...vip(4) },
  ],
  ['RebelView', 'atkTenBtn', {}, 'TASK_INPUTORDER_REQ', null, vip(3)],
  [energy, 'okBtn', { [coin]: 20 }, 'AVATAR_ENERGYBUY_REQ', { times: 1 }, having(950)],
  [energy, 'okBtn', { [coin]: 20 }, 'AVATAR_ENERGYBUY_REQ', { times: 1 }, { ...having(951), asks: ['20', 10630] }],
  [
    at(prison, { freed: 2 }, shown('RedeemHeroView')),
    'forceBtn',
    { [coin]: 200 },
    'JAIL_REDEMPTION_REQ',
    { id: 1, did: 1083396, type: 2 },
    { asks: 'Left: 1' },
  ],
  [at(prison, { freed: 3 }, shown('RedeemHeroView')), 'forceBtn', {}, 'JAIL_REDEMPTION_REQ', null],
  [blocked(49), 'blackBtn', {}, 'SOCIAL_BLOCK_REQ', { tid: 900 }],
  [bookmarks(49), 'btnPoint', {}, 'WORLD_COLLETPOINT_REQ', { x: 212, y: 87, cType: 1, lv: 0, name: '' }],
  [bookmarks(50), 'btnPoint', {}, 'WORLD_COLLETPOINT_REQ', null, { asks: 3156, leads: ViewConst.CollectPointMain }],
]);

const hall = view(ViewConst.FeatherMain);
testDeeds('rich', [
  [at(featherHall, { free: 0, high: 7 }, hall), 'high', { [coin]: 200 }, 'FEATHER_BUY_REQ', { type: false, num: 1 }],
  [at(featherHall, { low: 99 }, hall), 'low', {}, 'FEATHER_BUY_REQ', null, { says: '' }],
]);
