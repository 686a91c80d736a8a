/*
 * Checks that a challenge puts its report on top of a full list and that the oldest one drops out.
 */
import { expect, test } from 'vitest';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { allHeroes } from '../hero/heroes.ts';
import { expedition } from './expedition.ts';

test('a lord keeps the newest reports of his expedition, as many as the page lists', async () => {
  const player = await Player.enter(server, 'rich');
  const state = server.lord.of(expedition);
  // Ids from 0 down to -19 cannot clash with the new report, as the counter starts at 1. With it
  // on top, -19 falls out and -18 is last.
  state.reports = Array.from({ length: 20 }, (_, at) => ({ id: -at }));
  const hids = `1:${allHeroes(server.lord)[0].id}`;
  const [{ id: newest } = {}] = player.ask('EXPEDITE_CHALLENGE_REQ', { hids }).body.rpt ?? [];
  const { rpt = [] } = player.ask('EXPEDITE_REPORT_REQ', { c: 0 }).body;
  expect([rpt.length, rpt[0]?.id, rpt.at(-1)?.id]).toEqual([20, newest, -18]);
});
