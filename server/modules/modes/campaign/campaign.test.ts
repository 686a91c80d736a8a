/*
 * Sends campaign requests to a real GameServer and checks the replies, the lord's record and the
 * pushes. The clock is taken over before a test and given back after it, so what waits for the
 * reply of a request runs only when the test moves time on. One table of cases covers refusals;
 * two longer tests follow the order of payment and experience, the change of day, and fights that
 * come in a row.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { loadTables } from '#resource/tables/load.ts';
import { Player } from '#tests/support/Player.ts';
import { seeNewDay } from '#tests/support/seeNewDay.ts';
import type { RequestName } from '../../../core/GameModule.ts';
import { GameServer } from '../../../core/GameServer.ts';
import { Reason } from '../../../core/refuse.ts';

const tables = await loadTables();
/**
 * Pairs of position and hero: hero 20005 stands at 1, 20007 at 2, 20006 at 3.
 */
const hids = '1:20005;2:20007;3:20006';
let server: GameServer;
let giveBack: () => void;
beforeEach(() => {
  giveBack = clock.takeOver();
  server = new GameServer({ tables });
});
afterEach(() => giveBack());

// A row holds the account, the request, its body and the expected refusal. The handlers check in a
// fixed order, so a row must pass the earlier checks to reach its own: 18 stars must be a box of
// chapter 109 before notReached can come.
test.each<[string, RequestName, object, number]>([
  ['mid', 'DRAGON_FIGHT_REQ', { oid: 906, hids }, Reason.notOpen],
  ['mid', 'DRAGON_FIGHT_REQ', { oid: 905, hids: null, fc: 1 }, Reason.unknown],
  ['mid', 'DRAGON_FIGHT_REQ', { oid: 10003, hids: null, fc: 1 }, Reason.alreadyDone],
  ['poor', 'DRAGON_FIGHT_REQ', { oid: 901, hids }, Reason.stamina],
  ['mid', 'DRAGON_SWEEP_REQ', { oid: 905, swip: 1 }, Reason.notReached],
  ['poor', 'DRAGON_SWEEP_REQ', { oid: 901, swip: 2 }, Reason.vipLevel],
  ['rich', 'DRAGON_SWEEP_REQ', { oid: 20101, swip: 4 }, Reason.noTriesLeft],
  ['rich', 'DRAGON_SWEEP_REQ', { oid: 901, swip: -1 }, Reason.unknown],
  ['mid', 'DRAGON_BUYFIG_REQ', { oid: 20101, buy: 9 }, Reason.noTriesLeft],
  ['mid', 'DRAGON_TAKESTAR_REQ', { cid: 109, star: 18 }, Reason.notReached],
  ['mid', 'DRAGON_TAKESTAR_REQ', { cid: 101, star: 9 }, Reason.alreadyClaimed],
])('%s is refused %s %j', async (account, name, body, state) => {
  const player = await Player.enter(server, account);
  expect(player.ask(name, body as never).state).toBe(state);
});

test('experience follows the reply of a fight; a new day gives the tries back', async () => {
  const player = await Player.enter(server, 'rich');
  const { record } = server.lord;
  player.ask('DRAGON_LOAD_REQ', {});
  // Taken as numbers now, because the fight changes the record itself.
  const { e, exp } = record;
  const { body } = player.ask('DRAGON_FIGHT_REQ', { oid: 20101, hids, isPassed: true });
  expect([body.uf, record.e, record.exp]).toEqual([{ k: 20101, v: 1 }, e - 10, exp]);
  clock.advance(1);
  expect([record.e, record.exp]).toEqual([e - 10, exp + (body.ps?.[0].v ?? 0)]);
  const nextDay = await seeNewDay(server, player);
  // newDay pushes only while `known` is set, which the load request above sees to.
  expect(nextDay.pushes('DRAGON_UPDATE_PUSH')).toContainEqual({ bs: [], fs: [] });
  expect(nextDay.ask('DRAGON_LOAD_REQ', {}).body.fs).toEqual([]);
});

test('fights that arrive together are each paid for, or refused', async () => {
  const player = await Player.enter(server, 'rich');
  const { record } = server.lord;
  record.e = 10;
  const fight = () => player.ask('DRAGON_FIGHT_REQ', { oid: 20101, hids, isPassed: true }).state;
  // The entries are computed from left to right: the first fight takes the 10, the next two find
  // 0, and the stamina is read last.
  expect([fight(), fight(), fight(), record.e]).toEqual([200, Reason.stamina, Reason.stamina, 0]);
});
