import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Player } from '#tests/support/Player.ts';
import { tablesWith } from '#tests/support/tables.ts';
import { unionAct } from '../modules/activity/allianceContests.ts';
import { centralPlains } from '../modules/activity/centralPlains/centralPlains.ts';
import { coinTreasure } from '../modules/activity/coinTreasure.ts';
import { productIn } from '../modules/activity/stages.ts';
import { warOrder } from '../modules/activity/warOrder.ts';
import { deliver } from '../modules/avatar/recharge.ts';
import { city } from '../modules/build/city.ts';
import { allHeroes } from '../modules/hero/heroes.ts';
import { mailbox } from '../modules/mail/mailbox.ts';
import { worldOf } from '../modules/world/surroundings.ts';
import { modules } from '../modules.ts';
import type { AnyModule } from './GameModule.ts';
import { GameServer } from './GameServer.ts';
import { Lord } from './Lord.ts';
import { Realm } from './Realm.ts';
import { sumOfRewards } from './Tables.ts';

const hour = 3_600_000;
type Absence = 'there' | 'away' | 'asleep';

/** What needn't be the same for twins. This list may only get shorter. */
const differs = new Map<AnyModule, string>([
  [warOrder, 'marks for the daily quest to come'],
  [coinTreasure, 'a box for each day on which he comes'],
  [unionAct, 'minutes in the game'],
  [centralPlains, 'battles of others, of which those that nobody sees are left out'],
  [mailbox, 'one letter for several days: what all of them hold is compared'],
]);

/** As plain values, without what leads to a lord or back. */
function plain(value: unknown, ...path: readonly unknown[]): unknown {
  if (typeof value === 'function' || value instanceof Lord || value instanceof Realm || path.includes(value)) return;
  if (typeof value !== 'object' || value === null) return value;
  const on = (each: unknown) => plain(each, value, ...path);
  if (value instanceof Map || value instanceof Set || Array.isArray(value)) return [...value].map(on);
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, on(each)]));
}

function ownedBy(lord: Lord) {
  const { mails, reports } = lord.of(mailbox);
  const letters = mails.filter(({ fi = [] }) => fi[0] !== 'Daily Quests').flatMap(({ att = [] }) => att);
  const states = modules.flatMap((module, at) =>
    differs.has(module) ? [] : [[`${at} ${Object.keys(module.requests ?? {})[0]}`, plain(lord.of(module))]],
  );
  return {
    record: { ...lord.record },
    due: { ...lord.due },
    items: [...lord.items].toSorted(([a], [b]) => a - b),
    letters: sumOfRewards(letters).toSorted((a, b) => a.k - b.k),
    reports: reports.map(({ id: _, ep: __, ...report }) => plain(report)),
    ...Object.fromEntries(states),
  };
}

/** From Thursday on, over Monday: what he owns after a night, after three days more, and after a week. */
async function liveForWeek(absence: Absence) {
  clock.takeOver(new Date(2026, 0, 8, 16).getTime());
  const server = new GameServer({ tables: await tablesWith() });
  let player = await Player.enter(server, 'mid');
  const { lord } = server;
  Object.assign(lord.realm, { chance: () => 0.5 });
  const { land, home } = worldOf(lord);
  const [yard] = [...lord.of(city).buildings.values()].filter(({ tid }) => tid === Buildings.lumberYard);
  const [study] = player.ask('SCIENCE_LOAD_REQ').body.sciences ?? [];
  const site = land.nearest(home, ({ dot }) => dot.t === ViewDotType.mine)?.dot;
  const hero = allHeroes(lord).find(({ w, d }) => !w && !d)?.id;
  const gather = {
    type: WorldTaskType.mine,
    x: site?.x ?? 0,
    y: site?.y ?? 0,
    hids: `1:${hero}`,
    htrp: `${hero}:2000`,
  };
  const train = { loc: Buildings.barracks, num: 100, costType: 1 } as const;
  const begun = [
    player.ask('BUILD_UPGRADEBEGIN_REQ', { loc: yard?.loc ?? 0, t: 1 }),
    player.ask('SCIENCE_UP_REQ', { scienceId: (study?.tid ?? 0) + 1, type: 1 }),
    player.ask('BUILD_HEAL_REQ', { hos: '8:100;', costType: 1 }),
    player.ask('BUILD_TRAINING_REQ', train),
    player.ask('BUILD_TRAINING_REQ', train),
    player.ask('CITY_CREATETASK_REQ', gather),
  ];
  expect(begun.map(({ state }) => state)).toEqual(begun.map(() => 200));
  lord.gain([[Buffs.woodOutput, 1]]);
  deliver(lord, productIn(server.tables.row('activity_monthcard', 1)?.pid));

  const owned = [];
  for (const hours of [8, 72, 88]) {
    if (absence === 'away') player.leave();
    if (absence === 'asleep') clock.setDate(clock.date() + hours * hour - 1000);
    clock.advance(absence === 'asleep' ? 1000 : hours * hour);
    if (absence === 'away') player = await Player.enter(server, 'mid');
    // His page hears of the works that have ended.
    player.ask('BUILD_LOAD_REQ');
    player.ask('SCIENCE_LOAD_REQ');
    owned.push(ownedBy(lord));
  }
  return owned;
}

/** Milliseconds. A week in the game takes a while. */
const patience = 240_000;

test(
  'a lord owns the same after a night, three days and a week, whether he plays, is away or sleeps',
  async () => {
    // Who plays is settled each quarter of an hour instead of each minute, or the week would take one.
    const { every } = clock;
    vi.spyOn(clock, 'every').mockImplementation((interval, call) => every(15 * interval, call));
    const there = await liveForWeek('there');
    expect(await liveForWeek('away')).toEqual(there);
    expect(await liveForWeek('asleep')).toEqual(there);
  },
  patience,
);
