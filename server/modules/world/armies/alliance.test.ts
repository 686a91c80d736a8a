import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { leader } from '#tests/support/leader.ts';
import { distance, type Place } from '../land/Place.ts';
import { worldOf } from '../surroundings.ts';
import { warOf } from '../war/warState.ts';

test('the report of an army that comes home from the alliance’s mine names it', async () => {
  const { lord, building, send, report } = await leader();
  const mine = building(ViewDotType.leagueMine);
  expect(send(WorldTaskType.leagueMineCollect, mine)).toBe(200);
  clock.advance(900_000);
  for (const army of worldOf(lord).armies.values()) army.goHome();
  const name = lord.tables.text('league_mine', mine.dot.tid ?? 0, 'name');
  expect([report().tn, report().fill?.[0]]).toEqual([name, name]);
});

test('an alliance that takes a new name has it on the map and in the chat at once, with its members and buildings', async () => {
  const { player, lord } = await leader();
  const { home, land, alliance } = worldOf(lord);
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  player.ask('WORLD_ARROUNDDOT_REQ', home);
  player.ask('CHAT_MSG_REQ', { channelId: ChatChannel.WORLD, content: 'Hello', tid: 0 });
  expect(player.ask('LEAGUE_RENAME_REQ', { nm: 'Steel Cats' }).state).toBe(200);
  const told = player.pushes('VIEWDOT_PUSH').map(({ v }) => v);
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
  const far = land.nearest(home, (place) => isFree(place) && distance(place.dot, home) > 12) as Place;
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
  player.ask('LEAGUE_QUIT_REQ');
  expect(told()).toEqual([1, 2].map(() => [lord.record.n, undefined]));
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 2 });
  expect(told()).toEqual([1, 2].map(() => [lord.record.n, 'Tiger Guard']));
});

test('where a camp of rebels was burned down, they build a new one near by', async () => {
  const { lord, send } = await leader();
  const { home, land } = worldOf(lord);
  const camp = land.nearest(home, ({ dot }) => dot.t === ViewDotType.camp, 30) as Place;
  const rally = { warType: CityWarType.Combin, ctime: 300, acker: 1, heroes: 6, troops: 20_000 } as const;
  expect(send(WorldTaskType.camp, camp, rally)).toBe(200);
  clock.advance(900_000);
  const next = land.nearest(camp.dot, ({ dot }) => dot.t === ViewDotType.camp && dot.tid === camp.dot.tid, 12);
  expect([land.places.has(camp), next?.size]).toEqual([false, 2]);
});
