/*
 * Sends the same lord in twice, with the clock moved on in between, and checks that his made-up
 * past is there, and unread, only while reports of that age would still be kept.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';

const day = 24 * 3_600_000;

test.each([
  [0, true],
  [1, true],
  [14, false],
])('who opens his reports %i days after he first came finds only what he did before: %s', async (days, isThere) => {
  const first = clock.date();
  // He leaves without opening a box, so his past is still due on the second visit.
  (await Player.enter(server, 'mid')).leave();
  clock.advance(days * day);
  const player = await Player.enter(server, 'mid');
  const { ua } = player.ask('MAIL_UNREAD_REQ').body;
  const { m = [] } = player.ask('MAIL_REPORT_LOAD_REQ', { c: 1, count: 0 }).body;
  expect([ua === 1, m.length > 0]).toEqual([isThere, isThere]);
  expect(
    m.filter(({ st = 0, f }) => [st, ...(f ?? []).map(({ t = 0 }) => t)].some((at) => at > first - day / 4)),
  ).toEqual([]);
});
