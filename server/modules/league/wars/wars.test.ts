import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { LeagueHState, LeagueHWar } from '#modules/league/hegemony/LeagueHConst.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import type { Lord } from '../../../core/Lord.ts';
import { heads } from '../../avatar/heads.ts';
import { reserveOf } from '../../city/wall.ts';
import { allHeroes } from '../../hero/heroes.ts';
import { mailbox } from '../../mail/mailbox.ts';
import { anyWanderer, newLeagueId } from '../leagues.ts';
import { enter, leagueOf } from '../membership.ts';
import { foreigners } from './teams.ts';
import { setWarPhase } from './wars.ts';

interface Friend {
  readonly player: Player;
  readonly lord: Lord;
}

async function friendsIn(alliance: number, ...accounts: string[]): Promise<Friend[]> {
  const friends: Friend[] = [];
  for (const account of accounts) {
    const player = await Player.enter(server, account);
    player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: alliance });
    friends.push({ player, lord: server.lord });
  }
  return friends;
}

/** Signs up the lord's best army. `led`: how many soldiers a hero takes along who could lead so many. */
function signUp({ player, lord }: Friend, led = (most: number) => most): void {
  const [{ units }] = reserveOf(lord);
  player.ask('HEGEMONY_SET_ARMY_REQ', {
    hids: units.map(({ pos, hid }) => `${pos}:${hid}`).join(';'),
    param: units.map(({ hid, trp }) => `${hid}:${led(trp)}`).join(';'),
  });
}

test.each([0, 1, 2])('an alliance with %i other members fights with those whom it has', async (others) => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  player.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
  const league = leagueOf(lord);
  for (let at = 0; at < others; at++) {
    const person = anyWanderer(lord.realm);
    if (league && person) enter(league, person, lord.now);
  }
  const troops = () => [5, 6, 7, 8].map((id) => lord.count(id));
  const before = troops();
  const [{ id }] = allHeroes(lord);
  setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
  expect(player.ask('HEGEMONY_SET_ARMY_REQ', { hids: `1:${id}`, param: `${id}:10` }).body.hs).toHaveLength(1);
  setWarPhase(lord, 'hegemony', LeagueHState.BattleIn);
  clock.advance(170_000);
  expect(player.ask('HEGEMONY_LOAD_REQ').body).toMatchObject({ s: LeagueHState.BattleEnd });
  expect(troops()).toEqual(before);

  const { rps = [] } = player.ask('HEGEMONY_REPORT_REQ', { type: LeagueHWar.League, count: 0, size: 50 }).body;
  const match = rps.slice(0, rps.findIndex(({ ql }) => ql) + 1);
  expect(match.flatMap(({ rps: report }) => report?.fill)).toContain(lord.record.n);
  const beaten = match.map(({ w, rps: report }) => report?.fill?.[w ? 1 : 0]);
  expect([match.length > others, new Set(beaten).size]).toEqual([true, beaten.length]);
});

test('each of three friends has a battle, however strong the first is, and the best volunteer fights beside them', async () => {
  const friends = await friendsIn(2, 'rich1', 'rich2', 'rich3');
  const [{ player, lord }] = friends;
  const fought = (soldiers: number) => {
    setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
    for (const friend of friends) signUp(friend, (most) => (friend.lord === lord ? Math.min(most, soldiers) : 10));
    setWarPhase(lord, 'hegemony', LeagueHState.BattleEnd);
    const { rps = [] } = player.ask('HEGEMONY_REPORT_REQ', { type: LeagueHWar.League, count: 0, size: 50 }).body;
    const { alliance } = leagueOf(lord) ?? {};
    return new Set(rps.map(({ al, rps: report }) => report?.fill?.[al === alliance?.name ? 0 : 1]));
  };
  const names = friends.map((friend) => friend.lord.record.n);
  expect([...fought(Number.POSITIVE_INFINITY)]).toEqual(expect.arrayContaining(names));
  expect(fought(10).size).toBe(4);
});

test('an alliance with many friends that wins the war has the first place, also if another has beaten more armies', async () => {
  const friends = await friendsIn(1, 'mid1', 'mid2', 'mid3', 'mid4');
  const [{ player, lord }] = friends;
  const wars = Array.from({ length: 4 }, () => {
    setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
    for (const friend of friends) signUp(friend);
    setWarPhase(lord, 'hegemony', LeagueHState.BattleEnd);
    const { rps = [] } = player.ask('HEGEMONY_REPORT_REQ', { type: LeagueHWar.Server, count: 0, size: 1 }).body;
    return [rps[0]?.fln, player.ask('HEGEMONY_LOAD_REQ').body.ln];
  });
  expect(wars.map(([winner]) => winner)).toEqual(wars.map(([, first]) => first));
  expect(wars.flat()).toContain(leagueOf(lord)?.alliance.name);
});

test('whose three friends have left him no foe keeps his own last battles', async () => {
  const friends = await friendsIn(2, 'rich1', 'rich2', 'rich3', 'rich4');
  const [strongest] = friends;
  const { player, lord } = strongest;
  const own = [[strongest], friends].map((fighters) => {
    setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
    for (const each of fighters) signUp(each, (most) => (each === strongest ? most : most - 50));
    return [LeagueHState.BattleEnd, LeagueHState.Close].map((phase) => {
      setWarPhase(lord, 'hegemony', phase);
      return player.ask('HEGEMONY_LOAD_REQ').body.meb;
    });
  });
  const [[count]] = own;
  expect([Number(count) > 0, ...own.flat()]).toEqual([true, count, count, 0, count]);
});

test.each([
  ['hegemony', 'HEGEMONY_LOAD_REQ'],
  ['crossHegemony', 'COSSUPREMACY_LOAD_REQ'],
] as const)('a war in which no player has fought can be read until the next one: %s', async (war, load) => {
  const player = await Player.enter(server, 'mid');
  const { BattleEnd, Close, Open, SignStart } = LeagueHState;
  const counts = [BattleEnd, Close, Open, SignStart].map((phase) => {
    setWarPhase(server.lord, war, phase);
    return player.ask(load).body.srv;
  });
  expect([Number(counts[0]) > 0, new Set(counts).size]).toEqual([true, 1]);
});

test.each([
  ['during the sign-up', true, LeagueHState.SignStart],
  ['after it', true, LeagueHState.SignEnd],
  ['during the battles', false, LeagueHState.BattleIn],
])('who leaves his alliance %s has his troops back at once: %s', async (_when, isFree, phase) => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  const troops = () => [5, 6, 7, 8].reduce((sum, id) => sum + lord.count(id), 0);
  const before = troops();
  const [{ id }] = allHeroes(lord);
  setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
  player.ask('HEGEMONY_SET_ARMY_REQ', { hids: `1:${id}`, param: `${id}:10` });
  if (phase !== LeagueHState.SignStart) setWarPhase(lord, 'hegemony', phase);
  player.ask('LEAGUE_QUIT_REQ');
  const { js = [] } = player.ask('HEGEMONY_LOADLEG_REQ', { lid: 1 }).body;
  expect([troops() === before, js.some(({ n }) => n === lord.record.n)]).toEqual([isFree, !isFree]);
});

test('no alliance that players found has the id of one of another server, however many there are', () => {
  const { realm } = server.lordOf('mid', 7);
  const founded = new Set(Array.from({ length: 100 }, () => newLeagueId(realm)));
  expect(foreigners(realm, 8).filter(({ id }) => founded.has(id))).toEqual([]);
});

test('an alliance whose only lord withdraws is off the list, also for those who look at it', async () => {
  const watcher = await Player.enter(server, 'mid');
  watcher.ask('HEGEMONY_WINDOW_REQ', { st: 1 });
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  player.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
  const id = leagueOf(lord)?.id;
  const [{ id: hero }] = allHeroes(lord);
  setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
  const told = () => watcher.pushes('HEGEMONY_UPDATE_PUSH').flatMap(({ ul, rl }) => ul?.i ?? rl ?? []);
  clock.advance(2000);
  player.ask('HEGEMONY_SET_ARMY_REQ', { hids: `1:${hero}`, param: `${hero}:10` });
  clock.advance(8000);
  player.ask('HEGEMONY_CANCEL_ARMY_REQ');
  clock.advance(8000);
  expect(told().filter((team) => team === id)).toEqual([id, id]);
  setWarPhase(lord, 'hegemony', LeagueHState.SignEnd);
  expect(player.ask('HEGEMONY_LOAD_REQ').body.ls?.map(({ i }) => i)).not.toContain(id);
});

const week = 7 * 86_400;
test.each([
  ['hegemony', 93, 'Lords of the Server'],
  ['crossHegemony', 94, 'Lords of the Realm'],
] as const)('who wins %s bears its title for seven days from when he claims it', async (war, letter, title) => {
  const isOwn = war === 'hegemony';
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  lord.of(heads).ts.clear();
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 2 });
  const [{ id: hero }] = allHeroes(lord);
  const [hids, troops] = [`1:${hero}`, `${hero}:10`];
  const prize = () => lord.of(mailbox).mails.find(({ tid, fi }) => tid === letter && fi?.[0] === '1');
  while (!prize()) {
    setWarPhase(lord, war, LeagueHState.SignStart);
    if (isOwn) player.ask('HEGEMONY_SET_ARMY_REQ', { hids, param: troops });
    else player.ask('COSSUPREMACY_SETARMY_REQ', { hids, trps: troops, mark: 1 });
    setWarPhase(lord, war, LeagueHState.BattleEnd);
  }
  const { id: mid, att = [] } = prize() ?? { id: 0 };
  const owned = () =>
    (player.ask('AVATAR_ACTOR_LOAD_REQ').body.ts ?? []).filter(
      ({ id, ot }) => ot > 0 && lord.tables.text('avatar_title', id, 'name') === title,
    );
  clock.advance(600_000);
  player.ask('MAIL_ATTACHE_OBTAIN_REQ', { mid });
  expect(owned()).toMatchObject([{ ot: week }]);
  const lasting = 1;
  lord.of(heads).ts.set(lasting, -1);
  const [{ id }] = owned();
  for (const each of [lasting, id]) player.ask('AVATAR_TITLE_CHANGE_REQ', { id: each });
  player.leave();
  clock.advance((week - 60) * 1000);
  lord.gain(att.map(({ k, v }) => [k, 2 * v]));
  expect(lord.of(heads).ts.get(id)).toBe(lord.now + week);
  clock.advance(week * 1000);
  expect(lord.record.title).toBe(lasting);
});

test('a place in the war stands among the honours, and its prize lies in the stock once, however many have fought', async () => {
  const players = await Promise.all(['rich1', 'rich2'].map((account) => Player.enter(server, account)));
  const [player] = players;
  const { lord } = server;
  for (const each of players) each.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 2 });
  const stock = () => player.ask('LEAGUE_REWARD_LOAD_REQ').body.i ?? [];
  const before = new Map(stock().map(({ k, v }) => [k, v]));
  setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
  const [{ id }] = allHeroes(lord);
  for (const each of players) each.ask('HEGEMONY_SET_ARMY_REQ', { hids: `1:${id}`, param: `${id}:10` });
  setWarPhase(lord, 'hegemony', LeagueHState.BattleEnd);
  for (const each of players) each.ask('HEGEMONY_LOAD_REQ');

  const letter = lord.of(mailbox).mails.find(({ tid }) => tid === 93);
  const { hs = [] } = player.ask('LEAGUE_HONOR_LOAD_REQ').body;
  expect(hs.slice(0, 2)).toMatchObject([{ tid: 93, t: lord.now, f: [Number(letter?.fi?.[0])] }, { tid: 92 }]);
  const won = stock().flatMap(({ k, v }) => (v > (before.get(k) ?? 0) ? { k, v: v - (before.get(k) ?? 0) } : []));
  expect(won.length).toBeGreaterThan(2);
  expect(letter?.att).toEqual(expect.arrayContaining(won));
});

test.each([
  ['hegemony', 'HEGEMONY_LOAD_REQ', 93],
  ['crossHegemony', 'COSSUPREMACY_LOAD_REQ', 94],
] as const)('a war for which only others have signed up is among the honours, too: %s', async (war, load, letter) => {
  const player = await Player.enter(server, 'mid');
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  setWarPhase(server.lord, war, LeagueHState.SignStart);
  setWarPhase(server.lord, war, LeagueHState.BattleEnd);
  const { hs: [latest] = [] } = player.ask('LEAGUE_HONOR_LOAD_REQ').body;
  expect(latest).toMatchObject({ tid: letter, t: server.lord.now, f: [player.ask(load).body.lr] });
});

test.each([
  ['hegemony', 'HEGEMONY_LOAD_REQ', 'HEGEMONY_REPORT_REQ', 24],
  ['crossHegemony', 'COSSUPREMACY_LOAD_REQ', 'COSSUPREMACY_REPORT_REQ', 32],
] as const)('in a few wars each alliance has fought, that of a player in all: %s', async (war, load, report, size) => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 2 });
  const [{ id }] = allHeroes(lord);
  const [hids, param] = [`1:${id}`, `${id}:10`];
  const fights = new Map<string, number>();
  const wars = 5;
  for (let turn = 0; turn < wars; turn++) {
    setWarPhase(lord, war, LeagueHState.SignStart);
    if (war === 'hegemony') player.ask('HEGEMONY_SET_ARMY_REQ', { hids, param });
    else player.ask('COSSUPREMACY_SETARMY_REQ', { hids, trps: param, mark: 1 });
    setWarPhase(lord, war, LeagueHState.BattleEnd);
    const { rps = [] } = player.ask(report, { type: LeagueHWar.Server, count: 0, size: 50 }).body;
    for (const name of new Set(rps.flatMap(({ al = '', dl = '' }) => [al, dl])))
      fights.set(name, (fights.get(name) ?? 0) + 1);
  }
  const signed = player.ask(load).body.ls?.map(({ n = '' }) => n) ?? [];
  expect([signed.length, signed.filter((name) => !fights.has(name))]).toEqual([size, []]);
  expect(fights.get(leagueOf(lord)?.alliance.name ?? '')).toBe(wars);
});
