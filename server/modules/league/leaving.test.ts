/*
 * Follows what becomes of a lord's goods, armies, rewards and progress when he quits his alliance
 * or is expelled, and of the armies of members who leave him. The helper `member` puts a player
 * into the alliance next to his home and returns `join` and `expel`, which change membership
 * directly and so work also while he is away. The usual course is to note stocks, send something
 * off, advance the clock until it is there or under way, end the membership, and compare.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { personOf } from '../chat/people.ts';
import { prison } from '../city/prison.ts';
import { wall } from '../city/wall.ts';
import { allHeroes } from '../hero/heroes.ts';
import { mailbox } from '../mail/mailbox.ts';
import type { Place } from '../world/land/Place.ts';
import { worldOf } from '../world/surroundings.ts';
import { leaguesOf } from './leagues.ts';
import { appoint, enter, leagueOf, leave, ownMember } from './membership.ts';
import { pullDown, siteOf } from './sites.ts';
import { neighbourOf } from './territory.ts';

const second = 1000;

/** A lord who belongs to the alliance on whose border he lives. */
async function member(account: string) {
  const player = await Player.enter(server, account);
  const { lord } = server;
  // A ransom would be taken for what comes back.
  lord.of(prison).captives = [];
  // Without an id he joins the neighbouring alliance; `join(2)` takes him to another. An id that
  // no alliance has changes nothing.
  const join = (id = neighbourOf(lord)) => {
    const league = leaguesOf(lord.realm).get(Number(id));
    if (league) enter(league, personOf(lord), lord.now);
  };
  join();
  const expel = () => {
    // Looked up at the time of the call, so it concerns the alliance he is in by then, and does
    // nothing if he is in none.
    const [league, member] = [leagueOf(lord), ownMember(lord)];
    if (league && member) leave(league, member);
  };
  return { player, lord, join, expel };
}

test('who leaves has his goods back from the depot, and all that are on their way there', async () => {
  const { player, lord, expel, join } = await member('rich');
  const depot = [...worldOf(lord).land.around(worldOf(lord).home, 20)].find(({ dot }) => dot.t === ViewDotType.depot);
  Object.assign(depot?.dot ?? {}, { cpl: 1 });
  const [wood, troops] = [lord.record.w, lord.record.inf];
  const save = () => player.ask('WORLD_LEAGUE_DEPOT_REQ', { param: `${Resources.wood}:200`, type: 16 }).state;
  expect(save()).toBe(200);
  clock.advance(600 * second);
  // By now the first load has arrived and the second is under way. The wood has to be below the
  // first amount here, or the check after leaving would hold even if nothing came back.
  expect([save(), lord.record.w < wood]).toEqual([200, true]);
  expel();
  expect([lord.record.w >= wood, lord.record.inf, worldOf(lord).armies.size]).toEqual([true, troops, 0]);
  expect(player.pushes('WORLDTASK_OB_PUSH').length).toBe(2);
  // He returns to the same alliance, so anything still kept for him in its depot would show.
  join();
  expect(player.ask('LEAGUE_DEPOT_LOOK_REQ').body.tdr).toBe(0);
});

test('what lies in a depot that is torn down comes by letter, with what was on its way there; as does the pool’s share of who leaves', async () => {
  const { player, lord, expel } = await member('rich');
  const { land, home } = worldOf(lord);
  const save = () => player.ask('WORLD_LEAGUE_DEPOT_REQ', { param: `${Resources.wood}:200`, type: 16 }).state;
  const letters = (id: number) =>
    (player.ask('MAIL_LOAD_REQ', { count: 0 }).body.m ?? []).filter(({ tid }) => tid === id).map(({ att }) => att);
  expect(save()).toBe(200);
  clock.advance(600 * second);
  expect(save()).toBe(200);
  // The places are gathered into an array first, so that pulling one down cannot disturb the walk
  // over the land.
  for (const place of [...land.around(home, 99)]) if (place.dot.t === ViewDotType.depot) pullDown(lord, place);
  clock.advance(600 * second);
  const wood = letters(99).flatMap((att = []) => att.map(({ k, v }) => k === Resources.wood && v));
  // One entry for both loads: the 200 that lay there and the 200 that were still on their way.
  expect(wood).toEqual([400]);
  // Counted in the mailbox itself, since the player has left the game by then and asks for
  // nothing.
  const ofPool = () => lord.of(mailbox).mails.filter(({ fi }) => fi?.[0] === 'Common Pool').length;
  player.leave();
  clock.advance(2 * 86_400 * second);
  const before = ofPool();
  expel();
  expect([before, ofPool()]).toEqual([0, 1]);
});

test.each<[string, WorldTaskType, (place: Place) => boolean, object?]>([
  ['gathers in its mine', WorldTaskType.leagueMineCollect, ({ dot }) => dot.t === ViewDotType.leagueMine],
  ['guards its fort', WorldTaskType.leagueBuildGrassion, ({ dot }) => dot.t === ViewDotType.fort],
  ['guards a member', WorldTaskType.garrison, ({ neighbour, dot }) => !!neighbour && dot.t === ViewDotType.playerCity],
  [
    'gathers a rally',
    WorldTaskType.rebelboss,
    ({ dot }) => dot.t === ViewDotType.rebelBoss,
    { warType: CityWarType.Combin, acker: 1, ctime: 300 },
  ],
])('an army that %s is home as soon as he is expelled, though he is away', async (_what, type, isTarget, more = {}) => {
  const { player, lord, expel } = await member('rich');
  const { land, home, armies } = worldOf(lord);
  // A rebel chief belongs to no alliance; the other three targets must bear the id of the lord's
  // own.
  const isOwn = ({ dot }: Place) => type === WorldTaskType.rebelboss || dot.lid === leagueOf(lord)?.id;
  const target = land.nearest(home, (place) => isTarget(place) && isOwn(place));
  const [{ id }] = allHeroes(lord);
  const stock = () => lord.record.w + lord.record.st + lord.record.i + lord.record.sil;
  const [before, orders] = [stock(), lord.count(Resources.order)];
  const { x = 0, y = 0 } = target?.dot ?? {};
  const { state } = player.ask('CITY_CREATETASK_REQ', { type, x, y, hids: `1:${id}`, htrp: `${id}:1000`, ...more });
  expect([state, armies.size, allHeroes(lord)[0].w]).toEqual([200, 1, 1]);
  player.leave();
  // Twenty seconds short of the 300 for which the rally gathers, so it has not set out, while the
  // mine has already yielded something.
  clock.advance(280 * second);
  expel();
  expect([armies.size, allHeroes(lord)[0].w]).toEqual([0, 0]);
  // Only the army in the mine has gathered anything, and it must bring that home although it is
  // called off early.
  expect(stock() > before).toBe(type === WorldTaskType.leagueMineCollect);
  // Of a rally that has not set out he has the orders back.
  expect(lord.count(Resources.order) >= orders).toBe(type === WorldTaskType.rebelboss);
});

test('with the alliance go its studies, at once; what he has earned there waits for the next one', async () => {
  const { player, lord, join } = await member('mid');
  player.ask('HERO_LOAD_REQ');
  lord.gain([[Resources.contribution, 70]]);
  player.ask('LEAGUE_QUIT_REQ');
  expect(player.pushes('ITEM_UPDATE_PUSH').flatMap(({ uh = [] }) => uh)).not.toEqual([]);
  // A letter of a war that came later.
  lord.gain([[Resources.contribution, 30]]);
  // The 70 earned in the old alliance and the 30 gained between the two make 100 to spend, while
  // his donations are counted by membership and begin at 0.
  join(2);
  expect([lord.count(Resources.contribution), ownMember(lord)?.donated.ever]).toEqual([100, 0]);
});

test('what he does without an alliance counts for the tasks of none', async () => {
  const { player, lord, join, expel } = await member('rich');
  expel();
  lord.did('chiefs', 3);
  // It is the same alliance as before, so the three chiefs would be counted if the time without
  // membership were not left out.
  join();
  expect(player.ask('LEAGUE_LOAD_REQ').body.vo?.jc).toBe(0);
});

test('what he has won in an invasion trial comes by letter, and he begins with nothing in the next alliance', async () => {
  const { player, lord, join } = await member('rich');
  const [league, own] = [leagueOf(lord), ownMember(lord)];
  // Made leader first, so that the trial may be opened by him and need not wait for a made-up one
  // to call it.
  if (league && own) appoint(league, own, LeagueJobId.level4);
  expect(player.ask('INVADE_OPEN_REQ').state).toBe(200);
  clock.advance(601 * second);
  // One reward is claimed and the others are left. There must be some left, or no letter of the
  // trial would be due when he quits.
  const [claimed, ...waiting] = player.ask('INVADE_LOAD_REQ').body.as ?? [];
  player.ask('INVADE_GETAWARD_REQ', { tid: claimed });
  player.ask('LEAGUE_QUIT_REQ');
  const letters = player.pushes('MAIL_PUSH').flatMap(({ msgs = [] }) => msgs);
  expect([waiting.length > 0, letters.map(({ fi }) => fi)]).toEqual([true, [['Common Pool'], ['Invasion Trial']]]);
  // In the new alliance the trial has to read as if he had never taken part, with no claimed or
  // waiting rewards carried over.
  join(2);
  expect(player.ask('INVADE_LOAD_REQ').body).toMatchObject({ itl: 0, as: [], hs: [], rs: 0 });
});

test('who is expelled while he is away has no day in the game by that: yesterday’s rewards come by letter once', async () => {
  const { player, lord, expel } = await member('mid');
  player.leave();
  // He is expelled after the first day, and nothing happens after the second. If being expelled
  // counted as a day in the game, the second day would earn him another letter.
  for (const happens of [expel, () => {}]) {
    clock.advance(24 * 3600 * second);
    happens();
  }
  await Player.enter(server, 'mid');
  expect(lord.of(mailbox).mails.filter(({ fi = [] }) => fi[0] === 'Daily Quests')).toHaveLength(1);
});

test('a member who leaves takes his armies home at once: from the lord’s wall and rally, the mine and the fort', async () => {
  const { player, lord, building, send } = await leader();
  const { land, home, armies } = worldOf(lord);
  const league = leagueOf(lord);
  const chief = land.nearest(home, ({ dot }) => dot.t === ViewDotType.rebelBoss) as Place;
  send(WorldTaskType.rebelboss, chief, { warType: CityWarType.Combin, acker: 1, ctime: 300 });
  player.ask('CHAT_TEXT_SHARE_REQ', { cid: ChatChannel.LEAGUE, tid: 79, fill: ['Foe'], svo: '{"wid":1}' });
  const [mine, fort] = [building(ViewDotType.leagueMine), building(ViewDotType.fort)];
  const at = ({ dot: { lid = 0, lbid = 0 } }: Place) => ({ leagueId: lid, buildId: lbid });
  player.ask('LEAGUE_MINE_COLLECT_REQ', at(mine));
  player.ask('LEAGUE_BUILD_LOOK_TROOP_REQ', at(fort));
  // Well within the 300 seconds of the rally, so its allies are still gathered around him.
  clock.advance(25 * second);
  // Four lists in the order wall, rally, mine, fort. They are read anew at each call, so the same
  // question can be put before and after the members leave.
  const idsAt = () => [
    lord.of(wall).helpers.map(({ army }) => army.id ?? 0),
    [...armies.values()].flatMap(({ allies }) => allies.map((ally) => ally.lord.id)),
    ...[mine, fort].map((place) => [...siteOf(lord, place).crews].map(({ id }) => id)),
  ];
  // Turned into member records while they still belong to the league, since afterwards their ids
  // would find nobody. Ids from outside the league drop out here.
  const there = idsAt().map((ids) => ids.flatMap((id) => league?.members.get(id) ?? []));
  expect(there.map(({ length }) => length > 0)).toEqual([true, true, true, true]);
  // One member may have armies in several places; the set lets him leave just once.
  for (const member of new Set(there.flat())) if (league) leave(league, member);
  const gone = new Set(there.flat().map(({ id }) => id));
  expect(
    idsAt()
      .flat()
      .filter((id) => gone.has(id)),
  ).toEqual([]);
});
