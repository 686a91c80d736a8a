/*
 * Checks on a Saturday, when all altars are open, how long each stays open.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { dayOf, startOfDay, weekdayOf } from '../../core/days.ts';

test('an altar tells the time until it closes, also if it is open on the days after this', async () => {
  const today = dayOf(clock.date() / 1000);
  // Weekdays count from Monday as 0. The extra week keeps the clock moving forward: from a Sunday
  // it is 7 + 5 - 6 = 6 days.
  const saturday = today + 7 + 5 - weekdayOf(today);
  clock.advance(1000 * startOfDay(saturday) - clock.date());
  const player = await Player.enter(server, 'mid');
  const { cds = [] } = player.ask('ALTAR_LOAD_REQ').body;
  const closes = [3, 2, 2, 2, 2].map((days) => startOfDay(saturday + days) - server.lord.now);
  expect(cds.map(({ v }) => v)).toEqual(closes);
});
