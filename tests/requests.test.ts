import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GetTreasureActConst } from '#modules/activity/getTreasure/GetTreasureActConst.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { CampConst } from '#modules/build/camp/CampConst.ts';
import { BookConst } from '#modules/equip/book/BookConst.ts';
import { ShopConst } from '#modules/items/shop/ShopConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { Connection } from '#server/core/Connection.ts';
import { type Client, startClient } from './support/client.ts';
import { loadedModel } from './support/models.ts';
import { toasts } from './support/taps.ts';

const { Avatar, Build, Camp, Currency, GetTreasureAct, Shop, World } = ControllerConst;
const modules = () => App.ControllerManager;
let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'rich' });
});

const purchases = {
  AVATAR_CURRENCY_CONVERSION_REQ: () => modules().applyFunc(Currency, CurrencyConst.AVATAR_CURRENCY_CONVERSION_REQ, 10),
  AVATAR_PRESTIGE_UP_REQ: () => modules().applyFunc(Avatar, AvatarConst.AVATAR_PRESTIGE_UP_REQ, 1),
  AVATAR_PROSPERITY_BUY_REQ: () => modules().applyFunc(Avatar, AvatarConst.AVATAR_PROSPERITY_BUY_REQ, 10),
  BUILD_ACT_USE_DEC_REQ: () => modules().applyFunc(Build, BuildConst.BUILD_ACT_USE_DEC_REQ, 1, 7),
  BUILD_ACCELERATE_REQ: () => modules().applyFunc(Build, BuildConst.BUILD_ACCELERATE_REQ, 1, 2),
  BUILD_TRAINING_REQ: () => modules().applyFunc(Camp, CampConst.BUILD_TRAINING_REQ, BuildId.INFANTRY, 10, 1),
  SHOP_TIME_REFRESH_REQ: () => modules().applyFunc(Shop, ShopConst.SHOP_TIME_REFRESH_REQ),
};

test('an order that nobody answers is sent once, and given up with its connection: then the player hears of it', async () => {
  const names = Object.keys(purchases);
  const said = toasts();
  const timesAfter = async (milliseconds: number) => {
    await client.wait(milliseconds);
    for (const buy of Object.values(purchases)) buy();
    await client.wait(0);
    return Object.fromEntries(names.map((name) => [name, client.server.requests(name).length]));
  };
  const each = (times: number) => Object.fromEntries(names.map((name) => [name, times]));
  for (const name of names) client.server.fault('drop', name);
  expect(await timesAfter(0)).toEqual(each(1));
  expect(await timesAfter(29_000)).toEqual(each(1));
  expect(said).toEqual([]);
  await client.wait(3000);
  expect([client.server.requests('ACCOUNT_LOGIN_REQ').length, said]).toEqual([2, ['Your last order had no answer']]);
  expect(await timesAfter(0)).toEqual(each(2));
});

test('a ware that is on its way is not bought again, not even after another one', async () => {
  const [cart, sack] = [102, 101];
  client.server.fault('delay', 'SHOP_BUY_REQ', 1000);
  for (const ware of [cart, sack, cart]) modules().applyFunc(Shop, ShopConst.SHOP_BUY_REQ, ware, 1);
  await client.wait(2000);
  expect(client.server.requests('SHOP_BUY_REQ')).toMatchObject([{ pid: cart }, { pid: sack }]);
});

test('an order that was given up is not carried out later', async () => {
  client.server.fault('delay', 'AVATAR_RENAME_REQ', 35_000);
  modules().applyFunc(Avatar, AvatarConst.AVATAR_RENAME_REQ, 'Latecomer');
  await client.wait(40_000);
  expect(client.server.lord.record.n).not.toBe('Latecomer');
});

test.each([
  ['dead', 2],
  ['sound', 1],
])('a look at another lord that is not answered over a %s connection', async (how, logins) => {
  const [lord, other] = [900_021, 900_022];
  const look = (id: number) => modules().applyFunc(World, WorldConst.LOADAVA_REQ, id);
  const line = (['receive', 'send'] as const).map((way) => vi.spyOn(Connection.prototype, way));
  if (how === 'dead') for (const way of line) way.mockReturnValue();
  else client.server.fault('drop', 'WORLD_LOADAVA_REQ');
  look(lord);
  await client.wait(35_500);
  for (const way of line) way.mockRestore();
  await client.wait(3000);
  look(other);
  await client.wait(100);
  const opened = App.ViewManager.getOpenView(ViewConst.PlayerCityInfo);
  expect([client.server.requests('ACCOUNT_LOGIN_REQ').length, opened]).toMatchObject([logins, { lord: other }]);
});

test.each<[string, boolean, () => void]>([
  ['a purchase', true, purchases.AVATAR_CURRENCY_CONVERSION_REQ],
  ['a book', true, () => modules().applyFunc(ControllerConst.Book, BookConst.BOOK_ALL_COMPOSE_REQ)],
  ['a game', true, () => modules().applyFunc(GetTreasureAct, GetTreasureActConst.CHESTACT_MERRO_REQ, 1)],
  ['a look at another lord', false, () => modules().applyFunc(World, WorldConst.LOADAVA_REQ, 900021)],
])('a connection that is cut before %s is answered: the player is told of it: %s', async (_, isTold, ask) => {
  const said = toasts();
  client.server.fault('cut');
  ask();
  await client.wait(3000);
  expect([client.server.requests('ACCOUNT_LOGIN_REQ').length, said.includes('Your last order had no answer')]).toEqual([
    2,
    isTold,
  ]);
});

test('the buttons of an upgrade work again when its reply is lost', async () => {
  const city = loadedModel(Build);
  client.server.fault('drop', 'BUILD_UPGRADEBEGIN_REQ');
  const place = Object.values(BuildId).find((id) => city.getBuildByCell(id) && city.buildCanUpgrade(id)) ?? 0;
  modules().applyFunc(Build, BuildConst.BUILD_UPGRADEBEGIN_REQ, place, 1);
  await client.wait(1000);
  expect(city.switch).toBe(0);
  await client.wait(30_000);
  expect(city.switch).toBe(1);
});

test('a tap while the order of a product is being made asks for nothing', async () => {
  client.server.fault('delay', '/action/pay/createOrder', 500);
  for (const product of [1, 1, 2]) {
    modules().applyFunc(Avatar, AvatarConst.AVATAR_GET_RECHGOLD_REQ, product);
    await client.wait(100);
  }
  expect(client.server.requests('AVATAR_GET_RECHGOLD_REQ')).toEqual([{ pid: 1 }, { pid: 2 }]);
});
