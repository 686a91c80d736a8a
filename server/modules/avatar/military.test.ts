/*
 * Checks how merit is earned in battle, on which day it counts, and how it decides military ranks.
 * The first test fights four kinds of battle and compares the lord's gain with what his reports
 * say. The others let a battle happen while he is away, and let two lords compete for the highest
 * rank.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { CityKind } from '#resource/tables/src/ids/world.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { rankingOf } from '../chat/rank.ts';
import { mailbox } from '../mail/mailbox.ts';
import type { Place } from '../world/land/Place.ts';
import { worldOf } from '../world/surroundings.ts';
import { visits } from '../world/visitors.ts';
import { warOf } from '../world/war/warState.ts';

const { merit } = Resources;
type Leader = Awaited<ReturnType<typeof leader>>;

/** Where another lord can be fought. */
const foeAt =
  (t: ViewDotType) =>
  ({ lord }: Leader) => {
    const { land, home, alliance } = worldOf(lord);
    return land.nearest(home, ({ dot, neighbour }) => dot.t === t && !!neighbour && dot.lid !== alliance?.id);
  };
const freeCity = ({ lord }: Leader) =>
  worldOf(lord).land.systemCities.find(
    ({ dot: { lid, s = 0 } }) => !lid && lord.tables.number('world_city', s, 'kind') === CityKind.xian,
  );
/**
 * The target is looked up when the fight begins, because the land it lies on belongs to a leader
 * who doesn't exist yet when the table of cases is built.
 */
const attack = (type: WorldTaskType, targetOf: (leader: Leader) => Place | undefined) => (leader: Leader) =>
  leader.send(type, targetOf(leader) as Place, { heroes: 6, troops: 20_000 });

test.each<[string, (leader: Leader) => void]>([
  ['before another lord’s city', attack(WorldTaskType.city, foeAt(ViewDotType.playerCity))],
  ['for a resource site', attack(WorldTaskType.mine, foeAt(ViewDotType.mine))],
  ['on his own wall', ({ lord }) => visits.attack(lord, 60)],
  ['in the City War', attack(WorldTaskType.theworld, freeCity)],
])('a battle %s brings merit, and its report says how much', async (_, fight) => {
  const of = await leader();
  const { player, lord, report } = of;
  player.ask('WORLD_CITYACTLOAD_REQ');
  const { mExpl } = lord.record;
  fight(of);
  clock.advance(20 * 60_000);
  // Battles of the City War keep their reports with the war, so both sources are joined and one
  // check serves all four cases.
  const reports = [report(), ...warOf(lord).reports.map(({ record }) => record)];
  const told = reports.flatMap((each) => each?.f ?? []).flatMap(({ ob = [] }) => ob);
  const gained = lord.record.mExpl - mExpl;
  expect(gained).toBeGreaterThan(0);
  // Three counts have to agree: the sum over the reports, the merit counted among his deeds, and
  // the growth of his record.
  expect([told.reduce((sum, { v }) => sum + v, 0), lord.deeds.count('merit', 0)]).toEqual([gained, gained]);
});

test('merit counts for the day of its battle, also while its lord is away', async () => {
  const { player, lord } = await leader();
  visits.attack(lord, 3600);
  player.leave();
  // The attack is due after one hour. The 25 hours that remain are longer than a day, so a new day
  // begins after the battle at whatever hour the test starts, and `dMexpl` must be 0 again.
  clock.advance(26 * 3_600_000);
  const { mExpl, dMexpl } = (await Player.enter(server, 'rich1')).ask('AVATAR_LOAD_REQ').body;
  expect([mExpl > 5_000_000, dMexpl]).toEqual([true, 0]);
});

test('a rank has only so many places: who has more merit takes it, and its reward comes by letter', async () => {
  const first = await Player.enter(server, 'rich1');
  // This has to be read before 'rich2' enters: from then on `server.lord` is the second lord,
  // while `lord` stays the first.
  const { lord } = server;
  // The number of rows serves as the highest rank, which holds as long as ranks count up from 1
  // without gaps.
  const highest = lord.tables.rows('avatar_rank').length;
  const { placed } = rankingOf(lord, RankIds.MILITARYEXPLOIT);
  const ranks = () => placed.map(({ i = 0 }) => first.ask('WORLD_LOADAVA_REQ', { lookaid: i }).body.mlv ?? 0);
  const holders = (rank: number) => ranks().filter((each) => each === rank).length;
  // Ranks without a limit have -1 here and are left out.
  for (const { ranklv, limitnum } of lord.tables.rows('avatar_rank').filter(({ limitnum }) => limitnum > 0))
    expect(holders(ranklv)).toBeLessThanOrEqual(limitnum);
  expect([ranks()[0], lord.record.mlv]).toEqual([highest, highest - 1]);

  lord.gain([[merit, 5_000_000]]);
  expect(first.ask('AVATAR_LOAD_REQ', {}).body.mlv).toBe(highest);
  // The first lord has just gained 5,000,000 and holds the top; the second gains 6,000,000 and
  // pushes him down by one.
  await Player.enter(server, 'rich2');
  server.lord.gain([[merit, 6_000_000]]);
  first.ask('AVATAR_LOAD_REQ', {});
  expect(lord.record.mlv).toBe(highest - 1);
  const letters = lord.of(mailbox).mails.filter(({ fi }) => fi?.[0] === 'Military Rank');
  const reward = lord.tables.pairs('avatar_rank', highest, 'reward').map(([k, v]) => ({ k, v }));
  // Matching against an array of one also demands that there is just one such letter, with the
  // reward of the highest rank.
  expect(letters).toMatchObject([{ att: reward }]);
  expect(first.ask('AVATAR_MILITARYGET_REQ', { lv: highest - 1 }).state).toBe(200);
});
