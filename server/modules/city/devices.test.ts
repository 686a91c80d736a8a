/*
 * Tests the Device Yard through the requests of a player and compares the outcome with the tables
 * that its pages are written from. Free draws are counted over several days of a clock that the
 * test moves on, skills are measured as the difference they make to the lord's bonuses, and a
 * raised yard is judged by what it pushes. Levels and devices are put straight into the lord's
 * state, so that no test has to build or pay for them.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import type { DeviceRow } from '#modules/city/devices/rows.ts';
import { Attributes as A } from '#resource/tables/src/ids/attributes.ts';
import { Effects as E } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { bonus } from '../avatar/buff.ts';
import { city } from '../build/city.ts';
import { devices } from './devices.ts';

/**
 * The arguments for `bonus` after the lord: the kind of effect and, where it needs one, the
 * resource or attribute that it is for.
 */
type Effect = readonly [type: number, of?: number];
/** What the words of a skill speak of; each list belongs to one of its numbers. */
const spokenOf: Readonly<Record<string, readonly (readonly Effect[])[]>> = {
  'Your heroes gain {0} defence in your city.': [[[E.cityDefence]]],
  'Traps are made {0} faster.': [[[E.trapSpeed]]],
  'Buildings take {0} less time.': [[[E.buildTime]]],
  'Your armies carry {0} more.': [[[E.load]]],
  'Your armies gather {0} faster.': [
    [
      [E.gatherSpeed, Resources.wood],
      [E.gatherSpeed, Resources.silver],
    ],
  ],
  'Your Iron Mines yield {0} more.': [[[E.ironOutput]]],
  'Your armies march {0} faster.': [[[E.marchSpeed]]],
  'Your armies gain {0} attack against cities.': [[[E.cityAttack]]],
  'Armies in a rally of yours gain {0} attack.': [[[E.rallyAttack]]],
  'All your heroes gain {0} Arms Attack.': [[[E.allHeroes, A.armsAttack]]],
  'Armies eat {0} less grain and gain {1} troops.': [[[E.marchGrain]], [[E.allHeroes, A.troops]]],
  'All your heroes gain {0} attack.': [
    [
      [E.allHeroes, A.armsAttack],
      [E.allHeroes, A.tacticAttack],
    ],
  ],
  'All your heroes deal {0} more damage.': [
    [
      [E.allHeroes, A.armsDamage],
      [E.allHeroes, A.tacticDamage],
    ],
  ],
};

test.each([1, 10, 20, 30])(
  'who draws at each chance has as many free draws a day as the page of a yard of level %d says',
  async (level) => {
    await Player.enter(server, 'rich');
    const { lord } = server;
    for (const yard of lord.of(city).buildings.values()) if (yard.tid === Buildings.deviceYard) yard.lv = level;
    const drawn = new Map<number, number>();
    // Draws whenever a draw is free, until draws have fallen on five different days. `cd` is the
    // wait in milliseconds that the reply names, and ten seconds more make sure that it is over.
    while (drawn.size < 5) {
      const player = await Player.enter(server, 'rich');
      const { cd = 0 } = player.ask('DEVICES_DRAW_REQ', { type: 1 }).body;
      drawn.set(lord.day, (drawn.get(lord.day) ?? 0) + 1);
      player.leave();
      clock.advance(cd + 10_000);
    }
    // The first day has begun before him, and the last is not over.
    const promised = lord.tables.number('build_data', level, 'freetimes');
    // Of five days the first and the last are cut off, which leaves three whole ones.
    expect([...drawn.values()].slice(1, -1)).toEqual([promised, promised, promised]);
  },
);

test('the skill of each device does what its page says, in each slot, until it is taken out', async () => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  const { stock } = lord.of(devices);
  // The rich lord starts with four devices in his slots. They must go first, or they would hold
  // the places and count in `before`.
  for (let loc = 1; loc <= 4; loc += 1) player.ask('DEVICES_OFF_REQ', { loc });
  const rows = lord.tables.rows('devices_base') as unknown as DeviceRow[];
  expect(rows).not.toEqual([]);
  for (const { id, skillgroup } of rows) {
    const { desc, descvalue } = lord.tables.row('skill_devices', skillgroup) ?? {};
    const effects = spokenOf[String(desc)];
    const sums = () => effects.map((each) => each.map(([type, of]) => bonus(lord, type, of)));
    const before = sums();
    // Two without stars and one with three.
    const [plain, starred] = [0, 3].map((star) => String(descvalue).split(';')[star].split(',').map(Number));
    const worn = [0, 0, 3].map((slv) => stock.add({ tid: id, lv: 0, slv, slot: 0 }));
    for (const [at, { u }] of worn.entries()) player.ask('DEVICES_ON_REQ', { uuid: u, loc: at + 1 });
    // The page speaks of percent, `bonus` gives fractions. If a skill gives 2 without stars and 5
    // with three, the sum must grow by (2 * 2 + 5) / 100 = 0.09. It is compared to six decimals
    // because fractions are added up in floating point.
    const expected = before.map((each, at) =>
      each.map((sum) => expect.closeTo(sum + (2 * plain[at] + starred[at]) / 100, 6)),
    );
    // `desc` stands on both sides only so that a failure shows which skill it was.
    expect([desc, sums()]).toEqual([desc, expected]);
    for (const at of worn.keys()) player.ask('DEVICES_OFF_REQ', { loc: at + 1 });
    expect([desc, sums()]).toEqual([desc, before]);
  }
});

test('a yard that brings another free draw gives it at once', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const yard = Buildings.deviceYard;
  // Sets the level without building, so `settle` has to be called by hand. Gives the wait from the
  // latest push.
  const raise = (lv: number) => {
    lord.of(city).buildings.set(yard, { tid: yard, loc: yard, lv, rl: 0 });
    lord.realm.settle(lord);
    return player.pushes('DEVICES_PUSH').at(-1)?.cd;
  };
  raise(9);
  // Uses up the free draw, so that a wait is running when the yard rises.
  expect(player.ask('DEVICES_DRAW_REQ', { type: 1 }).body.cd).toBeGreaterThan(0);
  // 1 is the shortest wait that `settle` pushes: the draw is ready.
  expect(raise(10)).toBe(1);
});
