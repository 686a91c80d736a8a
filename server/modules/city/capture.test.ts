/*
 * Plays captivity through on a test server, in the scenario 'mid'. The first test calls
 * `takeCaptive` directly and fixes the realm's chance, so that luck decides nothing; the other two
 * start from captives whom the lord already holds and look at his mail and at the reply to a
 * ransom request.
 */
import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { mailbox } from '../mail/mailbox.ts';
import { isNeighbourCity } from '../world/land/Place.ts';
import { armyOf } from '../world/neighbours.ts';
import { worldOf } from '../world/surroundings.ts';
import { takeCaptive } from './capture.ts';
import { cells, prison } from './prison.ts';

test('heroes are taken by the chance of the Prison, nobody twice, and no more than there are cells', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const { land, home } = worldOf(lord);
  const owner = land.nearest(home, isNeighbourCity)?.neighbour;
  if (!owner) throw new Error('Nobody lives here');
  const usual = armyOf(lord, owner).units;
  const chance = vi.spyOn(lord.realm, 'chance');
  const taken = (luck: number, times: number) => {
    // Empties the cells, so that each round starts with all of them free.
    lord.of(prison).captives = [];
    // `takeCaptive` gives up when the chance is equal to `capparm` or above it: that very number
    // must take nobody, and 0 passes at any chance above zero.
    chance.mockReturnValue(luck);
    // The army is asked for anew at each try, since a hero taken before must not be in it.
    return Array.from({ length: times }, () => takeCaptive(lord, owner, armyOf(lord, owner))).filter(Boolean);
  };
  expect(taken(cells(lord, 'capparm'), 10)).toEqual([]);
  const heroes = taken(0, 10);
  expect([heroes.length, new Set(heroes).size]).toEqual([cells(lord, 'captive'), heroes.length]);
  // Others lead their soldiers meanwhile.
  const { units } = armyOf(lord, owner);
  expect(units.filter(({ hid }) => heroes.includes(hid))).toEqual([]);
  expect(units.map(({ trp }) => trp)).toEqual(usual.map(({ trp }) => trp));
});

test('a lord reads who has paid the ransom for which captive', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const captive = lord.of(prison).captives.find(({ cr }) => cr === 1);
  clock.advance(100_000);
  const letters = lord.of(mailbox).mails.filter(({ tid }) => tid === 74);
  expect(letters.map(({ fi }) => fi)).toEqual([
    [captive?.ava.v, lord.tables.text('hero_info', captive?.hid ?? 0, 'name')],
  ]);
});

test('the least ransom is taken for any hero, and no more for one who is worth less', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const [captive] = lord.of(prison).captives;
  captive.lv = 1;
  const ask = (n: number) => player.ask('JAIL_BLACKMAIL_REQ', { id: captive.id, opr: 1, it: Resources.wood, n }).state;
  const least = lord.tables.setting('build_init', 'ransomMin');
  // Tries both sides of the limit: one more than the least is refused, the least itself passes.
  expect([ask(least + 1) === 200, ask(least)]).toEqual([false, 200]);
});
