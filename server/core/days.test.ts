import { afterEach, expect, test } from 'vitest';
import { DateUtils } from '#common/time/DateUtils.ts';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { loginAct } from '../modules/activity/loginAct.ts';
import { dayOf, secondsToMidnight, startOfDay, weekdayOf, weekOf } from './days.ts';

const zone = process.env.TZ;
afterEach(() => {
  if (zone === undefined) delete process.env.TZ;
  else process.env.TZ = zone;
});

const second = (year: number, month: number, day: number, hour = 0) =>
  new Date(year, month - 1, day, hour).getTime() / 1000;

test.each([
  ['Asia/Tokyo', 1, 4],
  ['America/Los_Angeles', 1, 4],
  // Clocks are put on in the last hours of the week, and back in autumn.
  ['Europe/Berlin', 3, 29],
  ['Europe/Berlin', 10, 25],
])('in %s days and weeks begin at midnight', (name, month, sunday) => {
  process.env.TZ = name;
  const monday = second(2026, month, sunday + 1);
  const today = dayOf(monday);
  expect([monday - 1, monday, monday + 86_399, monday - 90_001].map((at) => dayOf(at) - today)).toEqual([-1, 0, 0, -2]);
  expect([weekOf(monday) - weekOf(monday - 1), weekdayOf(today), startOfDay(today)]).toEqual([1, 0, monday]);
  const noon = second(2026, month, sunday, 12);
  expect([secondsToMidnight(noon), secondsToMidnight(monday)]).toEqual([43_200, 86_400]);
  expect(secondsToMidnight(second(2026, month, sunday))).toBe(monday - second(2026, month, sunday));
});

test('the next login gift comes when the countdown on the home screen has ended', async () => {
  process.env.TZ = 'Asia/Tokyo';
  const player = await Player.enter(server, 'new');
  const gifts = () => server.lord.of(loginAct).days;
  clock.advance(1000 * DateUtils.getToTodayTime());
  player.ask('AVATAR_LOAD_REQ', {});
  expect(gifts()).toBe(1);
  clock.advance(1000);
  player.ask('AVATAR_LOAD_REQ', {});
  expect(gifts()).toBe(2);
});
