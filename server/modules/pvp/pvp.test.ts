import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { seeNewDay } from '#tests/support/seeNewDay.ts';
import { Reason } from '../../core/refuse.ts';
import { allHeroes } from '../hero/heroes.ts';
import { arena } from './arena/arena.ts';
import { suffer } from './arena/fights.ts';
import { standing } from './arena/ladder.ts';
import { bloodWar } from './bloodWar/bloodWar.ts';
import { duel } from './duel/duel.ts';

const all = { currPage: 1, size: 100 };

test('the Hall of Honour shows the places of the arena', async () => {
  const player = await Player.enter(server, 'rich');
  const { as, me } = player.ask('RANK_LOOK_REQ', { type: RankIds.ARENA, ...all }).body;
  expect(as).toEqual(player.ask('ARENA_LOOK_RANK_REQ', { page: 1, size: 100 }).body.ranks);
  expect(as?.find(({ i }) => i === me?.i)?.r).toBe(server.lord.of(standing).r);
});

test('nobody falls below the last place of the arena', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const places = Array.from({ length: 12 }, (_, at) => {
    // Whom he has too few heroes to hold off.
    const state = Object.assign(lord.of(standing), { r: 4996 + (at % 4), hids: lord.of(standing).hids.split(';')[0] });
    suffer(lord);
    return state.r;
  });
  expect([Math.max(...places) <= 5000, places.some((place, at) => place > 4996 + (at % 4))]).toEqual([true, true]);
});

test('what is told of the best lords’ fights is so in the rankings, and every two hours a new one comes', async () => {
  const player = await Player.enter(server, 'rich');
  const ladder = player.ask('ARENA_LOOK_RANK_REQ', { page: 1, size: 100 }).body.ranks ?? [];
  const fights = () => player.ask('ARENA_LOAD_REPORT_REQ').body.arp ?? [];
  const sides = fights().flatMap(({ ainfo, dinfo }) => [ainfo, dinfo]);
  expect(sides.map((side) => side?.name)).toEqual(sides.map((side) => ladder[(side?.ar ?? 0) - 1]?.n));

  const { as: duellists = [] } = player.ask('RANK_LOOK_REQ', { type: RankIds.KingBattle, ...all }).body;
  const duels = () => player.ask('KINGBATTLE_LOAD_REPORT_REQ').body.arp ?? [];
  const fighters = duels().flatMap(({ mvo, dvo }) => [mvo, dvo]);
  expect(fighters.map((side) => side?.win)).toEqual(
    fighters.map((side) => duellists.find(({ n }) => n === side?.name)?.tw),
  );

  const before = [fights(), duels()];
  clock.advance(7_200_000);
  expect([fights().slice(1), duels().slice(1)]).toEqual(before.map((each) => each.slice(0, -1)));
});

test('of the three fights at a stage of the Blood War the one with the chest brings its spoils twice', async () => {
  const player = await Player.enter(server, 'rich');
  const fights = [1, 2, 3].map((type) => {
    server.lord.of(bloodWar).run = undefined;
    server.lord.of(bloodWar).c = 0;
    const treasure = player.ask('CHALLENGE_CHOOSE_REQ', { chapter: 1 }).body.cinfo?.treasure;
    const hids = allHeroes(server.lord)
      .slice(0, 4)
      .map(({ id }, at) => `${at + 1}:${id}`);
    const { ob = [] } = player.ask('CHALLENGE_FIGHT_REQ', { type, hids: hids.join(';') }).body;
    return [type === treasure, ob.find(({ k }) => k === Resources.honourCoin)?.v];
  });
  expect(fights.toSorted()).toEqual([
    [false, 2],
    [false, 2],
    [true, 4],
  ]);
});

test('tries of the Blood War come back each day, also for who has begun with none', async () => {
  const player = await Player.enter(server, 'poor');
  const enter = (by: Player) => by.ask('CHALLENGE_CHOOSE_REQ', { chapter: 1 }).state;
  expect(enter(player)).toBe(Reason.noTriesLeft);
  expect(enter(await seeNewDay(server, player))).toBe(200);
});

test('a report can be read as long as its page shows it: room is made when the lord has left', async () => {
  const player = await Player.enter(server, 'rich');
  for (let at = 0; at < 30; at++) {
    server.lord.of(arena).reports.push({ rid: `old${at}` });
    server.lord.of(bloodWar).reports.push({ rid: 1000 + at });
  }
  const { hids } = server.lord.of(standing);
  const [rival] = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body.shows ?? [];
  player.ask('ARENA_FIGHT_REQ', { rank: rival?.rank ?? 0, targeId: rival?.aid ?? 0, hids });
  player.ask('CHALLENGE_CHOOSE_REQ', { chapter: 1 });
  player.ask('CHALLENGE_FIGHT_REQ', { type: 1, hids });
  expect([
    player.ask('ARENA_RECORD_READ_REQ', { type: 1, op: 1, reportId: 'old29' }).state,
    player.ask('CHALLENGE_READ_REPORT_REQ', { type: 1, reportId: 1029 }).state,
  ]).toEqual([200, 200]);
  player.leave();
  const again = await Player.enter(server, 'rich');
  expect(again.ask('ARENA_LOAD_REQ').body.mrp).toHaveLength(30);
  expect(again.ask('CHALLENGE_LOAD_REQ').body.reports).toHaveLength(30);
});

test('who is gone for more than a minute has left the draft of a duel; once all heroes are chosen, they fight without him', async () => {
  const player = await Player.enter(server, 'mid');
  const state = server.lord.of(duel);
  const search = (by: Player) => {
    by.ask('KINGBATTLE_MATE_REQ');
    clock.advance(6000);
  };
  const comeBackAfter = async (seconds: number, by: Player) => {
    by.leave();
    clock.advance(1000 * seconds);
    const back = await Player.enter(server, 'mid');
    back.ask('AVATAR_LOAD_REQ');
    clock.advance(100);
    return back;
  };
  search(player);
  const soon = await comeBackAfter(50, player);
  expect(soon.pushes('KINGBATTLE_BATTLE_INFO_PUSH')).toHaveLength(1);
  const late = await comeBackAfter(70, soon);
  expect([late.pushes('KINGBATTLE_BATTLE_INFO_PUSH'), state.draft, state.reports]).toEqual([[], undefined, []]);

  search(late);
  while (!state.draft?.isOver) state.draft?.pick();
  await comeBackAfter(70, late);
  expect([state.draft, state.reports.length, state.tw + state.td]).toEqual([undefined, 1, 1]);
});
