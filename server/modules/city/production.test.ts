import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ProShopCategroy } from '#modules/city/production/ProductionConst.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { seeNewDay } from '#tests/support/seeNewDay.ts';
import type { RequestName } from '../../core/GameModule.ts';
import { Reason } from '../../core/refuse.ts';
import { city } from '../build/city.ts';
import { charts } from '../equip/charts.ts';
import { equipment } from '../equip/equipment.ts';
import { production } from './production.ts';

let player: Player;
beforeEach(async () => {
  player = await Player.enter(server, 'mid');
});

const gear = () => server.lord.of(equipment).stock.all;
const spare = () => gear().find(({ w }) => !w)?.u ?? '';
const ask = (name: RequestName, body: object) => player.ask(name, body as never);

test.each<[string, RequestName, () => object, number]>([
  ['more than can be made at once', 'PRODUCTION_PRODUCT_REQ', () => ({ pid: 1, num: 51 }), Reason.unknown],
  ['less than one', 'PRODUCTION_PRODUCT_REQ', () => ({ pid: 1, num: -1 }), Reason.unknown],
  ['what needs a better workshop', 'PRODUCTION_PRODUCT_REQ', () => ({ pid: 31, num: 1 }), Reason.notOpen],
  ['what costs too much', 'PRODUCTION_PRODUCT_REQ', () => ({ pid: 30, num: 50 }), Reason.resources],
  [
    'a work without a free team',
    'PRODUCTION_PRODUCT_REQ',
    () => {
      ask('PRODUCTION_PRODUCT_REQ', { pid: 1, num: 1 });
      return { pid: 1, num: 1 };
    },
    Reason.teamsBusy,
  ],
  ['the fruits of a running work', 'PRODUCTION_FINISH_REQ', () => ({ uuid: 1 }), Reason.tooEarly],
  ['to cancel a running work', 'PRODUCTION_CANCEL_REQ', () => ({ uuid: 1 }), Reason.tooLate],
  ['a ware that is not on offer', 'PRODUCTION_SHOP_BUY_REQ', () => ({ itemId: 99 }), Reason.soldOut],
  [
    'to take worn gear apart',
    'PRODUCTION_DECOMPOSE_REQ',
    () => ({ type: 2, ids: `${spare()};${gear().find(({ w }) => w)?.u};` }),
    Reason.unknown,
  ],
  [
    'to take locked gear apart',
    'PRODUCTION_DECOMPOSE_REQ',
    () => {
      ask('EQUIP_LOCK_REQ', { eid: spare(), type: 1 });
      return { type: 2, ids: `${gear().find(({ lock }) => lock)?.u};` };
    },
    Reason.unknown,
  ],
  [
    'to take a chart apart as gear',
    'PRODUCTION_DECOMPOSE_REQ',
    () => ({ type: 2, ids: `${server.lord.of(charts).stock.all.find(({ pos }) => !pos)?.u};` }),
    Reason.unknown,
  ],
  ['more items than there are', 'PRODUCTION_DECOMPOSE_REQ', () => ({ type: 1, ids: '32121:5000;' }), Reason.items],
  ['a count below 1', 'PRODUCTION_DECOMPOSE_REQ', () => ({ type: 1, ids: '32121:-5;' }), Reason.unknown],
  ['to take nothing apart', 'PRODUCTION_DECOMPOSE_REQ', () => ({ type: 3, ids: '', ids2: '' }), Reason.unknown],
])('%s is refused, and nothing changes', (_what, name, bodyOf, state) => {
  const body = bodyOf();
  const { lord } = server;
  const balances = () =>
    [Resources.silver, Resources.iron, Resources.wood, Resources.copper].map((id) => lord.count(id));
  const owned = () => JSON.stringify([gear(), lord.of(production), balances(), [...lord.items]]);
  const before = owned();
  expect([ask(name, body).state, owned()]).toEqual([state, before]);
});

test('a piece that is named twice counts once', () => {
  const ids = `${spare()};`;
  const { length } = gear();
  const once = ask('PRODUCTION_DECOMPOSE_REQ', { type: 2, ids: ids.repeat(2) }).body;
  expect([once, gear().length]).toEqual([{ ob: [{ k: 20, v: 90 }] }, length - 1]);
});

test('a newcomer makes copper of his speed-ups and works with it; parts of devices buy what stands on a shelf with a tab', async () => {
  player = await Player.enter(server, 'new');
  const { lord } = server;
  lord.of(city).buildings.set(Buildings.workshop, { tid: Buildings.workshop, loc: Buildings.workshop, lv: 1, rl: 0 });
  lord.gain([
    [Resources.iron, 9000],
    [Resources.wood, 9000],
  ]);
  expect(ask('PRODUCTION_PRODUCT_REQ', { pid: 1, num: 1 }).state).toBe(Reason.items);
  ask('PRODUCTION_DECOMPOSE_REQ', { type: 1, ids: `${speedUp('any', 5)}:1;` });
  expect(ask('PRODUCTION_PRODUCT_REQ', { pid: 1, num: 1 }).state).toBe(200);
  const shelves = lord.tables
    .rows('production_shop')
    .filter(({ cost }) => cost.startsWith(`${Resources.deviceParts}:`))
    .map(({ type }) => type);
  expect(new Set(shelves)).toEqual(new Set([ProShopCategroy.itemShop]));
});

test('all spare gear of some qualities goes at once, and worn gear stays', () => {
  const quality = ({ i }: { i: number }) => server.lord.tables.number('equip_ebase', i, 'quality');
  const left = gear().filter((piece) => piece.w || ![1, 4].includes(quality(piece)));
  expect(left.length).toBeLessThan(gear().length);
  player.ask('PRODUCTION_DECOMPOSE_QUALITY_REQ', { type: 2, qualitys: '1,4' });
  expect(gear()).toEqual(left);
});

test('works are done one after the other, each as soon as the one before it is finished', () => {
  const [first] = player.ask('PRODUCTION_LOAD_REQ').body.ts ?? [];
  const second = player.ask('PRODUCTION_PRODUCT_REQ', { pid: 1, num: 1 }).body.ts;
  expect([first, second]).toMatchObject([{ cd: 1500 }, [{ id: 2, cd: -1 }]]);
  player.received = [];
  clock.advance(1_500_000);
  expect(player.pushes('PRODUCTION_UPDATE_PUSH')).toMatchObject([{ ts: [{ id: 2 }] }]);
  const seconds = server.lord.of(production).works[1]?.seconds ?? 0;
  expect(player.ask('PRODUCTION_ONEKEY_GETAWARD_REQ').body).toEqual({
    ob: [{ k: 32_011, v: 2 }],
    ts: [{ id: 2, tid: 1, num: 1, cd: seconds }],
  });
  clock.advance(seconds * 1000 - 1000);
  expect(player.ask('PRODUCTION_FINISH_REQ', { uuid: 2 }).body).toEqual({ ob: [{ k: 32_011, v: 1 }], ts: [] });
});

test('what waits is cancelled for its whole price, which goes back into the Warehouse', () => {
  const count = () => [server.lord.record].flatMap(({ i, w, cop }) => [i, w, cop]);
  const before = count();
  player.ask('PRODUCTION_PRODUCT_REQ', { pid: 1, num: 3 });
  expect(count()).not.toEqual(before);
  expect(player.ask('PRODUCTION_CANCEL_REQ', { uuid: 2 }).body.ts).toHaveLength(1);
  expect([count(), server.lord.deeds.count('craft', 0)]).toEqual([before, 0]);
});

test('wares for device parts are on offer only in a city with a Device Yard', () => {
  const { lord } = server;
  const offered = () => {
    player.ask('PRODUCTION_SHOP_REFRESH_REQ', { type: ProShopCategroy.itemShop });
    return lord.of(production).offer.map((id) => lord.tables.pairs('production_shop', id, 'cost')[0]?.[0]);
  };
  const [currencies, yard] = [[] as unknown[], Buildings.deviceYard];
  for (let times = 0; times < 8; times++) currencies.push(...offered());
  expect(currencies).not.toContain(Resources.deviceParts);
  lord.of(city).buildings.set(yard, { tid: yard, loc: yard, lv: 1, rl: 0 });
  for (let times = 0; times < 8; times++) currencies.push(...offered());
  expect(currencies).toContain(Resources.deviceParts);
});

test('a new day brings other wares and the first price of a refresh', async () => {
  const [ware = 0] = player.ask('PRODUCTION_LOAD_REQ').body.shop ?? [];
  player.ask('PRODUCTION_SHOP_BUY_REQ', { itemId: ware });
  expect(player.ask('PRODUCTION_SHOP_REFRESH_REQ', { type: 2 }).body).toMatchObject({ bi: [ware], sr: { 2: 1 } });
  const nextDay = await seeNewDay(server, player);
  expect(nextDay.pushes('PRODUCTION_UPDATE_PUSH').at(-1)).toMatchObject({ bi: [], sr: {} });
});
