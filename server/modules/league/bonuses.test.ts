/*
 * Lets a player join and leave an alliance and compares the bonuses he is told of with what the
 * tables promise. The helpers change the membership, and news collects the pushes since they were
 * last emptied and empties them again, so that a check sees what its own step has brought about.
 * Where a test changes the map by hand, BUFF_LOAD_REQ follows, to have the server tell what has
 * gone.
 */
import { beforeEach, expect, test } from 'vitest';
import { toNumbers } from '#common/cells/pairs.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { bonus } from '../avatar/buff.ts';
import { personOf } from '../chat/people.ts';
import { worldOf } from '../world/surroundings.ts';
import type { League } from './League.ts';
import { leaguesOf } from './leagues.ts';
import { appoint, enter, leave, ownMember } from './membership.ts';
import { neighbourOf } from './territory.ts';

let player: Player;
let league: League;
const join = () => enter(league, personOf(server.lord), server.lord.now);
const expel = () => {
  const member = ownMember(server.lord);
  if (member) leave(league, member);
};
/** What the client was told of that has come, and has gone. */
const news = () => {
  const all = player.pushes('ITEM_UPDATE_PUSH');
  player.received = [];
  return [all.flatMap(({ ub = [] }) => ub.map(({ i }) => i)), all.flatMap(({ rb = [] }) => rb)];
};

beforeEach(async () => {
  player = await Player.enter(server, 'mid');
  league = leaguesOf(server.realm).get(Number(neighbourOf(server.lord))) as League;
  player.ask('HERO_LOAD_REQ');
});

test('members have what the cities of their alliance promise, each bonus once, until the last of them falls', () => {
  const { lord } = server;
  const { land } = worldOf(lord);
  const promised = (id = 0) => toNumbers(lord.tables.text('world_city', id, 'citybuff'), ';');
  const held = land.systemCities.filter(({ dot }) => dot.lid === league.id);
  const ids = new Set(held.flatMap(({ dot }) => promised(dot.s)));
  expect(held.length).toBeGreaterThan(1);
  join();
  const [come] = news();
  // Sorted lists are compared, not sets: an id that two cities promise has to arrive just once.
  expect(come.filter((id) => ids.has(id)).toSorted()).toEqual([...ids].toSorted());
  for (const [at, { dot }] of held.entries()) {
    dot.lid = 0;
    player.ask('BUFF_LOAD_REQ');
    // Cities fall one after another, and only what none of the rest promises may go. If the first
    // of two gave bonuses 1 and 2 and the other 2 and 3, losing the first takes 1, and losing the
    // other takes 2 and 3.
    const left = new Set(held.slice(at + 1).flatMap(({ dot }) => promised(dot.s)));
    const lost = promised(dot.s).filter((id) => !left.has(id));
    expect(news()[1].toSorted()).toEqual(lost.toSorted());
  }
});

test('members have what the fort of their alliance promises, as long as it stands and they belong to it', () => {
  const { lord } = server;
  const ids = toNumbers(lord.tables.text('league_init', 'addBuff', 'value'), ';');
  const isOfFort = (id: number) => ids.includes(id);
  join();
  expect(news()[0].filter(isOfFort)).toEqual(ids);
  expel();
  expect(news()[1].filter(isOfFort)).toEqual(ids);
  join();
  // Throws away the news of joining, so that the check below sees only what the lost fort takes.
  news();
  const fort = worldOf(lord).land.nearest(worldOf(lord).home, ({ dot }) => dot.t === ViewDotType.fort);
  if (fort) worldOf(lord).land.remove(fort);
  player.ask('BUFF_LOAD_REQ');
  expect(news()[1]).toEqual(ids);
});

test('each role in the alliance makes heroes as strong as its column says, at once', () => {
  const { lord } = server;
  const columns = (job: number) => {
    const { attrtypes, attrvalue } = lord.tables.row('league_base', job) ?? {};
    const values = toNumbers(attrvalue, ';');
    // Types and values are two lists in the row, matched by place: the first number of the third
    // entry goes with the third value.
    return String(attrtypes)
      .split(';')
      .map((entry, at) => [toNumbers(entry)[0], values[at]] as const);
  };
  const shares = () => columns(1).map(([attribute]) => bonus(lord, Effects.allHeroes, attribute));
  const alone = shares();
  join();
  // What remains without the share of level1, the role that a newcomer has, comes from elsewhere
  // and must stay the same through all roles.
  const studied = shares().map((share, at) => share - columns(LeagueJobId.level1)[at][1]);
  for (const job of [LeagueJobId.level2, LeagueJobId.level3, LeagueJobId.level4, LeagueJobId.level1]) {
    const member = ownMember(lord);
    if (member) appoint(league, member, job);
    const heroes = player.pushes('ITEM_UPDATE_PUSH').flatMap(({ uh = [] }) => uh);
    expect(shares()).toEqual(columns(job).map(([, value], at) => expect.closeTo(studied[at] + value, 6)));
    expect([job, heroes.length > 0]).toEqual([job, true]);
    player.received = [];
  }
  expel();
  expect(shares()).toEqual(alone);
});
