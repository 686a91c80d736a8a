/** A lord who pays rather than waits: he tops up, and buys what a price asks for. */
import { App } from '#framework/App.ts';
import type { FunctionId, ModuleFunction } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { PackConst } from '#modules/items/bag/PackConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Amount } from '#server/core/Tables.ts';
import type { Client } from '../client.ts';

/** Calls a function of a module, and lets the reply arrive. */
export async function ask<Type extends ModuleFunction>(
  client: Client,
  module: number,
  id: FunctionId<Type>,
  ...args: Parameters<Type>
): Promise<void> {
  App.ControllerManager.applyFunc(module, id, ...args);
  await client.wait(0);
}

/** The largest product of the top-up screen, and the gold that it brings each time. */
const [product, gold] = [8, 9980];

/** What the shop sells to fill a resource up, and how much of it that is. */
const packs: Readonly<Record<number, Amount>> = {
  [Resources.wood]: [Items.woodLarge, 200_000],
  [Resources.stone]: [Items.stoneLarge, 200_000],
  [Resources.iron]: [Items.ironLarge, 200_000],
  [Resources.grain]: [Items.grainLarge, 200_000],
  [Resources.silver]: [Items.silverLarge, 200_000],
  [Resources.stamina]: [Items.stamina50, 50],
  [Resources.order]: [Items.orders5, 5],
};

/** Whatever he lacks he will need again soon. */
const stock = 4;

/** Coins that shorten any single work. */
export const hurry = 10_000;

async function haveCoins(client: Client, coins: number): Promise<void> {
  while (client.server.lord.count(Resources.coin) < coins) {
    await ask(client, ControllerConst.Avatar, AvatarConst.AVATAR_GET_RECHGOLD_REQ, product);
    await client.wait(1000);
    await ask(client, ControllerConst.Currency, CurrencyConst.AVATAR_CURRENCY_CONVERSION_REQ, gold);
  }
}

/** Buys what he lacks of a price, resources in packs that he opens at once. `spare`: coins that stay for what follows. */
export async function afford(client: Client, price: readonly Amount[], spare = 0): Promise<void> {
  const { lord } = client.server;
  for (const [id, amount] of price) {
    const missing = amount - lord.count(id);
    if (missing <= 0 || id === Resources.coin) continue;
    const [item, load] = packs[id] ?? [id, 1];
    const count = stock * Math.ceil(missing / load);
    await haveCoins(client, lord.tables.number('item_base', item, 'price') * count);
    if (item === id) await ask(client, ControllerConst.Pack, PackConst.ITEM_BACKPACK_BUY_REQ, `${item}:${count}`);
    else await ask(client, ControllerConst.Pack, PackConst.ITEM_BACKPACK_USE_REQ, `${item}:${count}`, 2);
  }
  await haveCoins(client, spare + (price.find(([id]) => id === Resources.coin)?.[1] ?? 0));
}
