/*
 * Drives the activity through client requests, forced phases and a clock that the tests move by
 * hand. Signing up comes before the battle phase, since the field is created on entering it and
 * just for a lord with a signed army. The tests then let the battle run and compare what different
 * requests tell of it.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import {
  CentralPlainsArmyState,
  CentralPlainsState as State,
} from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../../core/refuse.ts';
import { News } from '../../chat/news.ts';
import { standing } from '../../pvp/arena/ladder.ts';
import { centralPlains, setPlainsPhase } from './centralPlains.ts';

/** The lord has signed up an army. */
async function beginBattle(account = 'rich') {
  const player = await Player.enter(server, account);
  const { lord } = server;
  // Sign-ups are accepted in this phase alone. The closing phase between sign-up and battle is
  // skipped.
  setPlainsPhase(lord, State.SignStart);
  player.ask('PLAINS_SET_ARMY_REQ', { i: 1, p: lord.of(standing).hids });
  setPlainsPhase(lord, State.BattleIn);
  return { player, lord };
}

test.each([true, false])('the rankings tell of the battle that was fought, with the lord: %s', async (isIn) => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  const look = (type: RankIds) => player.ask('RANK_LOOK_REQ', { type, currPage: 1, size: 100 }).body;
  // Taken before the phases change, to show at the end that the ranking was replaced.
  const before = look(RankIds.CentralPlainsWin).as;
  setPlainsPhase(lord, State.SignStart);
  if (isIn) player.ask('PLAINS_SET_ARMY_REQ', { i: 1, p: lord.of(standing).hids });
  setPlainsPhase(lord, State.BattleIn);
  if (isIn) player.ask('PLAINS_DISPATCH_REQ', { i: 1, p: 2 });
  // Less than the 400 seconds of the battle, so the next line is what ends it.
  clock.advance(300_000);
  setPlainsPhase(lord, State.BattleEnd);
  const [wins, merit] = [look(RankIds.CentralPlainsWin), look(RankIds.CentralPlainsFeat)];
  const { hkivo, mr = 0, kr = 0, k = 0, m = 0 } = player.ask('PLAINS_LOAD_REQ').body;
  // The champion on the activity's page must be the first of the victory ranking, by name and by
  // count.
  expect([hkivo?.hkn, hkivo?.hk]).toEqual([wins.as?.[0]?.n, wins.as?.[0]?.ls]);
  expect([wins.me?.r, wins.me?.ls, merit.me?.r, merit.me?.gf]).toEqual([kr, k, mr, m]);
  // Without a signed army the lord has neither merit nor a place.
  expect([m > 0, mr > 0]).toEqual([isIn, isIn]);
  expect(wins.as).not.toEqual(before);
});

test('who has signed up, and nobody else, hears that the battle begins', async () => {
  const other = await Player.enter(server, 'rich2');
  // Nobody has signed up here, so this battle makes no field and sends no news.
  setPlainsPhase(server.lord, State.BattleIn);
  const { player } = await beginBattle();
  const heard = [player, other].map((each) =>
    each.pushes('CHAT_MSG_PUSH').flatMap(({ msgs = [] }) => msgs.filter(({ temp }) => temp === News.plainsBattle)),
  );
  expect(heard).toEqual([[expect.anything()], []]);
});

test('reports show the lord as his own page does, and no heroes above the level of their lord', async () => {
  const { player, lord } = await beginBattle();
  player.ask('PLAINS_DISPATCH_REQ', { i: 1, p: 2 });
  clock.advance(300_000);
  // Type 2 asks for all fights, not just the lord's own; the next test asks for type 1.
  const fights = player.ask('PLAINS_REPORT_REQ', { t: 2 }).body.rps?.flatMap(({ rps }) => rps?.f ?? []) ?? [];
  const sides = fights.flatMap(({ off, defe, offF, defeF }) => [
    { ...off, heroes: offF },
    { ...defe, heroes: defeF },
  ]);
  const own = sides.find(({ id }) => id === lord.record.id);
  expect([own?.p, own?.pm]).toEqual([lord.record.pro, lord.record.pm]);
  const others = sides.filter(({ id, isNpc }) => !isNpc && id !== lord.record.id);
  expect(others.length).toBeGreaterThan(0);
  // The strongest hero is exactly at the level of its lord, neither above nor below.
  for (const { lv = 0, heroes = [] } of others) expect(Math.max(...heroes.map((hero) => hero.lv ?? 0))).toBe(lv);
});

test('the lord’s own battles stay among the reports', async () => {
  const { player } = await beginBattle('mid');
  player.ask('PLAINS_DISPATCH_REQ', { i: 1, p: 2 });
  // One second short of the end, which gives the others the longest time to crowd the list.
  clock.advance(399_000);
  expect(player.ask('PLAINS_REPORT_REQ', { t: 1 }).body.rps).toHaveLength(1);
});

test('nobody pays to revive an army that can reach no point before the battle ends', async () => {
  const { player, lord } = await beginBattle();
  player.ask('PLAINS_DISPATCH_REQ', { i: 1, p: 2 });
  // Heroes are told for the lord's own armies alone, which is how his is found among all.
  const own = () => Object.values(player.ask('PLAINS_BFLOAD_REQ').body.as ?? {}).find(({ hm }) => hm);
  while (own()?.s !== CentralPlainsArmyState.death) clock.advance(1000);
  const state = lord.of(centralPlains);
  const revive = (left: number) => {
    const before = lord.count(Resources.coin);
    // Replaces the end by a copy with another time. This is what the request reads, and the
    // appointment object itself stays unchanged.
    state.end = { ...state.end, at: state.agenda.now + left };
    return [player.ask('PLAINS_RESURRECTION_REQ', { i: 1 }).state, before > lord.count(Resources.coin)];
  };
  // The two cases lie on either side of the limit. The refusal leaves the army fallen, so the
  // second call can use the same one.
  expect([revive(20), revive(21)]).toEqual([
    [Reason.tooLate, false],
    [200, true],
  ]);
});

test('once the field of a battle has closed, its armies are signed up no more', async () => {
  const { player, lord } = await beginBattle();
  setPlainsPhase(lord, State.BattleEnd);
  const signed = () => player.ask('PLAINS_LOAD_REQ').body.aivos?.length;
  const atEnd = signed();
  // One second more than the closing phase lasts, so the next phase has begun and emptied the
  // sign-ups.
  clock.advance(61_000);
  expect([atEnd, signed()]).toEqual([1, 0]);
  expect(player.ask('PLAINS_LOAD_REQ').body.s).toBe(State.Open);
});

test('battles that are fought while the lord is away are dated then', async () => {
  const { player, lord } = await beginBattle();
  const began = clock.date();
  player.leave();
  clock.advance(290_000);
  await Player.enter(server, 'rich');
  // Events missed during the absence run on the next entry. Several different dates show that they
  // kept their own times and did not all take that of the return.
  const dates = lord.of(centralPlains).field?.reports.all.map(({ record }) => (record.rps?.st ?? 0) - began) ?? [];
  expect(new Set(dates).size).toBeGreaterThan(3);
});
