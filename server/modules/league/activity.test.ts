import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { loadTables } from '#resource/tables/load.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { dayOf, startOfDay } from '../../core/days.ts';
import { Tables } from '../../core/Tables.ts';
import { build } from '../build/build.ts';
import { personOf } from '../chat/people.ts';
import { worldOf } from '../world/surroundings.ts';
import { earn } from './activity.ts';
import { leaguesOf } from './leagues.ts';
import { enter, leagueOf, ownMember } from './membership.ts';

const { wood, contribution } = Resources;
const farm = 1001;
const gathered = 24_000;

/** What the lines of the page promise. */
const shares = { tenth: 0.1, eighth: 1 / 8, sixth: 1 / 6, fifth: 0.2, quarter: 0.25 } as Record<string, number>;
const promises: readonly (readonly [line: RegExp, kept: (word: string) => object])[] = [
  [/^The common pool gets an? (\w+) on top of what members gather.$/, (share) => ({ pool: gathered * shares[share] })],
  [/^Digs for every member each day: one more.$/, () => ({ digs: 11 })],
  [/^Helpers save five seconds more.$/, () => ({ saved: 77 })],
  [/^New wares in the alliance shop twice a day.$/, () => ({ atNoon: [0, 0] })],
  [/^Donations bring a tenth more contribution.$/, () => ({ earned: 9 })],
];
const without = { digs: 10, saved: 72, atNoon: [1, 1], earned: 8 };

const levels = new Tables(await loadTables()).rows('league_active').map(({ id, describe }) => [id, describe] as const);

test.each(levels)(
  'an alliance of activity level %i has what the page says of it, and of those before',
  async (level) => {
    const now = clock.date() / 1000;
    clock.advance(1000 * (startOfDay(dayOf(now) + 1) + 12 * 3600 - 60 - now));
    const player = await Player.enter(server, 'mid1');
    const { lord } = server;
    const league = leaguesOf(lord.realm).get(1);
    if (!league) return expect.unreachable();
    Object.assign(league, { activityLevel: level, activity: 1 });
    enter(league, personOf(lord), lord.now);
    lord.gain([[contribution, 10_000]]);

    const pooled = () => player.ask('LEAGUE_LOAD_REQ').body.vo?.rs?.find(({ k }) => k === wood)?.v ?? 0;
    const before = pooled();
    lord.did('gathered', gathered, wood);
    const pool = pooled() - before;

    const digs = player.ask('TREASURE_LOAD_LIST_REQ').body.d;

    const had = lord.count(contribution);
    const { c = 1 } = player.ask('LEAGUE_SCIENCE_DONATE_REQ', { sid: 401, type: 0 }).body;
    const earned = (lord.count(contribution) - had) / c;

    player.ask('BUILD_UPGRADEBEGIN_REQ', { loc: farm, t: 1 });
    const [work] = lord.of(build).works;
    work.until = lord.now + 3600;
    player.ask('BUILD_REQUEST_HELP_REQ', { queueId: work.builder });
    const end = work.until;
    clock.advance(7000);
    const saved = end - work.until;

    for (const id of [103, 202]) player.ask('LEAGUE_SHOP_BUY_REQ', { id, type: 1 });
    clock.advance(60_000);
    const { pab = [], cab = [] } = player.ask('LEAGUE_SHOP_LOAD_REQ').body;
    const atNoon = [pab, cab].map((wares) => wares.reduce((sum, { v }) => sum + v, 0));

    const lines = levels.flatMap(([id, words]) => (id <= level ? words.split('\n') : []));
    const promised = lines.map((line) => {
      const [says, of] = promises.find(([form]) => form.test(line)) ?? [];
      return of?.(says?.exec(line)?.[1] ?? '') ?? expect.unreachable(line);
    });
    expect({ pool, digs, saved, atNoon, earned }).toEqual(Object.assign({ ...without }, ...promised));
  },
);

test('rebels that an army beats after its lord has left count for the tasks of that day, not of the one on which he comes back', async () => {
  const player = await Player.enter(server, 'mid1');
  const { lord } = server;
  // There is nobody else who could do a part.
  player.ask('LEAGUE_FOUND_REQ', { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' });
  const league = leagueOf(lord);
  if (!league) return expect.unreachable();
  const rebels = (of: Player) => of.ask('LEAGUE_LOAD_REQ').body.vo?.ms?.find(({ id }) => id === 6)?.ti ?? 0;
  const [before, active] = [rebels(player), league.activity];
  player.leave();
  worldOf(lord).agenda.after(3600, () => lord.did('rebels', 2));
  clock.advance(3 * 86_400_000);
  const back = await Player.enter(server, 'mid1');
  expect([before + 2 > rebels(back), rebels(back), league.activity > active]).toEqual([true, 0, true]);
});

test('with all of the day’s tasks done an alliance has all their points, a member those of his own deeds', async () => {
  const player = await Player.enter(server, 'mid1');
  const { lord } = server;
  player.ask('LEAGUE_FOUND_REQ', { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' });
  clock.advance(3_600_000);
  player.leave();
  const league = leagueOf(lord);
  const before = league?.activity ?? 0;
  clock.advance(86_400_000);
  const tasks = lord.tables.rows('league_task').map(({ id, times, score }) => [id, times, score].map(Number));
  const all = tasks.reduce((sum, [, times, score]) => sum + times * score, 0);
  for (const [id, times] of tasks) earn(lord, id, times);
  const own = ownMember(lord)?.activity.thatWeek ?? 0;
  expect([(league?.activity ?? 0) - before, own > 0 && own < all]).toEqual([all, true]);
});
