import { beforeEach, expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { CampConst } from '#modules/build/camp/CampConst.ts';
import { ShopConst } from '#modules/items/shop/ShopConst.ts';
import { type Client, startClient } from './support/client.ts';
import { loadedModel, lordRecord } from './support/models.ts';

const { Avatar, Build, Camp, Currency, Shop } = ControllerConst;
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

test('what costs something is asked for once while its reply is due, and again when that is lost', async () => {
  const names = Object.keys(purchases);
  const timesAfter = async (milliseconds: number) => {
    await client.wait(milliseconds);
    for (const buy of Object.values(purchases)) buy();
    await client.wait(0);
    return Object.fromEntries(names.map((name) => [name, client.server.requests(name).length]));
  };
  const each = (times: number) => Object.fromEntries(names.map((name) => [name, times]));
  for (const name of names) client.server.fault('drop', name);
  expect(await timesAfter(0)).toEqual(each(1));
  // The line is sound: only these replies are lost.
  client.server.push('AVATAR_UPDATE_PUSH', {});
  expect(await timesAfter(29_000)).toEqual(each(1));
  expect(await timesAfter(1000)).toEqual(each(2));
  expect(client.server.requests('ACCOUNT_LOGIN_REQ')).toHaveLength(1);
});

test('a name that is confirmed too late still counts', async () => {
  client.server.fault('delay', 'AVATAR_RENAME_REQ', 31_000);
  const request = modules().applyFunc(Avatar, AvatarConst.AVATAR_RENAME_REQ, 'Latecomer');
  await client.wait(30_500);
  expect([request?.waiting, lordRecord().n === 'Latecomer']).toEqual([false, false]);
  await client.wait(1000);
  expect(lordRecord().n).toBe('Latecomer');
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
