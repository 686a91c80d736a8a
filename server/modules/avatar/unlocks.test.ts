/*
 * Checks that a rise in level reaches the loaded client models of shop, ship and devices without a
 * new login, by comparing the same four values before and after the server settles.
 */
import { expect, test } from 'vitest';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { city } from '../build/city.ts';

test('who reaches a level finds the Night Market open, a ship at his harbour, and a free draw in a new Device Yard', async () => {
  const client = await startClient({ account: 'new' });
  const { lord } = client.server;
  const market = loadedModel(ControllerConst.Shop);
  const ship = loadedModel(ControllerConst.Ship);
  const devices = loadedModel(ControllerConst.Devices);
  const shown = () => [market.io, market.red, ship.st, devices.cd <= 0];
  expect(shown()).toEqual([false, 0, 2, false]);
  lord.record.lv = 16;
  const yard = Buildings.deviceYard;
  lord.of(city).buildings.set(yard, { tid: yard, loc: yard, lv: 1, rl: 0 });
  // Level and yard were written straight into the state, past all requests, so settling is what
  // makes the server act on them.
  lord.realm.settle(lord);
  await client.wait(2000);
  expect(shown()).toEqual([true, 1, 1, true]);
});
