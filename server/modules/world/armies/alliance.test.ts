/*
 * Plays out what it does to armies, map, chat and rankings when an alliance is renamed, left or
 * joined, and also how a burned camp is replaced. A test sends armies or requests, moves time with
 * `clock.advance`, and then compares replies, pushes, letters or the state of the army. The clock
 * counts milliseconds but an army's `seconds` are seconds, hence the factor of 1000. Letters are
 * told apart by the number that `FieldArmy` posts: 54 for coming too late, 57 for a spared ally,
 * 60 for a host who has left.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { leader } from '#tests/support/leader.ts';
import { personOf } from '../../chat/people.ts';
import { bringAllies } from '../../league/allies.ts';
import { leaguesOf } from '../../league/leagues.ts';
import { enter, leagueOf, leave } from '../../league/membership.ts';
import { distance, type Place } from '../land/Place.ts';
import { worldOf } from '../surroundings.ts';
import { warOf } from '../war/warState.ts';

test('the report of an army that comes home from the alliance’s mine names it', async () => {
  const { lord, building, send, report } = await leader();
  const mine = building(ViewDotType.leagueMine);
  expect(send(WorldTaskType.leagueMineCollect, mine)).toBe(200);
  // These 900 seconds have to cover the way and some work, because `Gathering.end` files no report
  // if nothing was gathered.
  clock.advance(900_000);
  // An army that was full earlier is on its way back by now, and `goHome` returns at once for it.
  for (const army of worldOf(lord).armies.values()) army.goHome();
  const name = lord.tables.text('league_mine', mine.dot.tid ?? 0, 'name');
  expect([report().tn, report().fill?.[0]]).toEqual([name, name]);
});

test('an alliance that takes a new name has it on the map and in the chat at once, with its members and buildings', async () => {
  const { player, lord } = await leader();
  const { home, land, alliance } = worldOf(lord);
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  player.ask('WORLD_ARROUNDDOT_REQ', home);
  // Sent under the old name, so that the last check shows whether a message that is already in the
  // chat follows the rename.
  player.ask('CHAT_MSG_REQ', { channelId: ChatChannel.WORLD, content: 'Hello', tid: 0 });
  expect(player.ask('LEAGUE_RENAME_REQ', { nm: 'Steel Cats' }).state).toBe(200);
  const told = player.pushes('VIEWDOT_PUSH').map(({ v }) => v);
  // As a set, the pushed names must be the new one throughout: a single dot with the old name, or
  // with none, would add a second member.
  expect(new Set(told.map(({ ln }) => ln))).toEqual(new Set(['Steel Cats']));
  const near = land.around(home, 5).filter(({ dot }) => dot.lid === alliance?.id);
  for (const { dot } of near) expect(told).toContainEqual(expect.objectContaining({ x: dot.x, y: dot.y }));
  expect(told).toContainEqual(expect.objectContaining({ qq: lord.record.id }));
  const known = player.pushes('CHAT_MSG_PUSH').flatMap(({ acts = [] }) => acts);
  expect(known).toContainEqual(expect.objectContaining({ aid: lord.record.id, ln: 'Steel Cats' }));
  const { msgs = [] } = player.ask('CHAT_LOAD_REQ').body;
  expect(msgs.find(({ msg }) => msg === 'Hello')?.sAct?.ln).toBe('Steel Cats');
});

test.each([RankIds.LeagueHRank, RankIds.theWorldLeague, RankIds.theWorldMerit])(
  'an alliance that takes a new name has it in the ranking of a war that is over, too: %i',
  async (type) => {
    const { player, lord } = await leader();
    player.ask('WORLD_CITYACTLOAD_REQ');
    warOf(lord).merit = 1000;
    clock.advance(3_100_000);
    const ranked = () => player.ask('RANK_LOOK_REQ', { type, currPage: 1, size: 1 }).body.me?.tn;
    // Read once before the rename, so that the second reading proves a change.
    expect(ranked()).toBe(worldOf(lord).alliance?.name);
    player.ask('LEAGUE_RENAME_REQ', { nm: 'Steel Cats' });
    expect(ranked()).toBe('Steel Cats');
  },
);

test('the site where he gathers and his army on its way bear the alliance that a lord has by now', async () => {
  const { player, lord, send, letters } = await leader();
  const { home, land, armies } = worldOf(lord);
  const isFree = ({ dot }: Place) => dot.t === ViewDotType.mine && !dot.oid;
  const site = land.nearest(home, isFree) as Place;
  // More than 12 away, so that this army is still marching when those for the near site have
  // arrived.
  const far = land.nearest(home, (place) => isFree(place) && distance(place.dot, home) > 12) as Place;
  // Both armies for the near site are sent before either arrives, so neither order is refused; the
  // clash comes only at the site.
  for (const place of [site, site, far]) expect(send(WorldTaskType.mine, place)).toBe(200);
  const [{ seconds }] = armies.values();
  clock.advance(1000 * (seconds + 1));
  // The second one finds the first.
  expect([letters(54).length, letters(57).length]).toEqual([1, 0]);
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  player.ask('WORLD_ARROUNDDOT_REQ', home);
  const told = () =>
    [
      player.pushes('VIEWDOT_PUSH').find(({ v }) => v.ie)?.v,
      player.pushes('MOVE_PUSH').find(({ ex, ey }) => ex === far.dot.x && ey === far.dot.y),
    ].map((record) => [record?.n, record?.ln]);
  // Without an alliance the name of the lord stays and `ln` is missing, on the site as well as on
  // the march.
  player.ask('LEAGUE_QUIT_REQ');
  expect(told()).toEqual([1, 2].map(() => [lord.record.n, undefined]));
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 2 });
  expect(told()).toEqual([1, 2].map(() => [lord.record.n, 'Tiger Guard']));
});

test('where a camp of rebels was burned down, they build a new one near by', async () => {
  const { lord, send } = await leader();
  const { home, land } = worldOf(lord);
  const camp = land.nearest(home, ({ dot }) => dot.t === ViewDotType.camp, 30) as Place;
  // With `acker: 1` it is the lord's own rally; with 0 the order would join somebody else's.
  const rally = { warType: CityWarType.Combin, ctime: 300, acker: 1, heroes: 6, troops: 20_000 } as const;
  expect(send(WorldTaskType.camp, camp, rally)).toBe(200);
  clock.advance(900_000);
  // The new camp must have the same `tid` and lie within 12 of the old one. The old `Place` itself
  // has to be gone from the land.
  const next = land.nearest(camp.dot, ({ dot }) => dot.t === ViewDotType.camp && dot.tid === camp.dot.tid, 12);
  expect([land.places.has(camp), next?.size]).toEqual([false, 2]);
});

test.each([
  ['stands guard at a member', true],
  ['is on its way to guard a member', false],
])('an army that %s comes home when he leaves the alliance, and a letter says why', async (_what, isThere) => {
  const { lord, send, letters } = await leader('rich1', 30);
  const [host] = bringAllies(lord);
  expect(send(WorldTaskType.garrison, host)).toBe(200);
  const [army] = worldOf(lord).armies.values();
  // Either a millisecond after the arrival or one second after setting out: for a way of 60
  // seconds that is 60,001 or 1,000 milliseconds.
  clock.advance(isThere ? 1000 * army.seconds + 1 : 1000);
  // It is the host who leaves here, not the lord who has sent the army.
  const [league, member] = [leagueOf(lord), leagueOf(lord)?.members.get(host.neighbour?.id ?? 0)];
  if (league && member) leave(league, member);
  expect(letters(60).map(({ fi }) => fi)).toEqual([[host.neighbour?.name]]);
  // Only who has guarded nobody has his orders back.
  expect([army.state, army.spoils.length > 0]).toEqual([TaskState.back, !isThere]);
});

test('an army stops tearing down a fort when its lord joins the alliance that owns it', async () => {
  const { player, lord, send, letters } = await leader('rich1', 30);
  const { land, home, armies } = worldOf(lord);
  const fort = land.nearest(home, ({ dot }) => dot.t === ViewDotType.fort && dot.lid !== 30, 40) as Place;
  expect(send(WorldTaskType.leagueBuildAttack, fort, { heroes: 6, troops: 25_000 })).toBe(200);
  const [army] = armies.values();
  // Thirty seconds beyond the arrival, so that the army has beaten any guard and is at work; `sp`
  // is below zero while it tears the fort down.
  clock.advance(1000 * (army.seconds + 30));
  expect([army.state, (fort.dot.sp ?? 0) < 0]).toEqual([TaskState.garrison, true]);
  player.ask('LEAGUE_QUIT_REQ');
  const league = leaguesOf(lord.realm).get(fort.dot.lid ?? 0);
  if (league) enter(league, personOf(lord), lord.now);
  // Joining the owner makes `joinsAlliance` call `spareAlly`, which posts letter 57 and turns the
  // army round.
  expect([army.state, (fort.dot.sp ?? 0) < 0, letters(57).length]).toEqual([TaskState.back, false, 1]);
});
