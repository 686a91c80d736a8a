/*
 * Checks that days, weeks and the countdown to the next login gift follow local midnight. The
 * tests switch the zone of the running process through `process.env.TZ`, which later calls of
 * `Date` obey, so each sets it before it computes a time.
 */
import { afterEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { startClient } from '#tests/support/client.ts';
import { giftDaysIn } from '../modules/activity/events.ts';
import { loginAct } from '../modules/activity/loginAct.ts';
import { dayOf, secondsToMidnight, startOfDay, weekdayOf, weekOf } from './days.ts';

const zone = process.env.TZ;
afterEach(() => {
  // Assigning undefined would store the text "undefined" as the zone.
  if (zone === undefined) delete process.env.TZ;
  else process.env.TZ = zone;
});

/**
 * Months count from 1 here. The zone is the one in force at the call.
 */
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
  // 90_001 seconds are 25 hours and one second: even before the long Sunday in October that is
  // still Saturday, hence -2.
  expect([monday - 1, monday, monday + 86_399, monday - 90_001].map((at) => dayOf(at) - today)).toEqual([-1, 0, 0, -2]);
  expect([weekOf(monday) - weekOf(monday - 1), weekdayOf(today), startOfDay(today)]).toEqual([1, 0, monday]);
  const noon = second(2026, month, sunday, 12);
  expect([secondsToMidnight(noon), secondsToMidnight(monday)]).toEqual([43_200, 86_400]);
  // Sunday's real length: 82_800 seconds in March in Berlin, 90_000 in October.
  expect(secondsToMidnight(second(2026, month, sunday))).toBe(monday - second(2026, month, sunday));
});

test('the next login gift comes when the countdown on the home screen has ended, also in another time zone', async () => {
  process.env.TZ = 'Asia/Tokyo';
  const client = await startClient({ account: 'new' });
  const { lord } = client.server;
  const giftsAfter = (seconds: number) => {
    clock.advance(1000 * seconds);
    lord.realm.settle(lord);
    return giftDaysIn(lord, loginAct);
  };
  // The client reads its countdown in another zone than the server's, which is set back before
  // time moves on.
  process.env.TZ = 'America/Los_Angeles';
  const { cd = 0 } = modelOf(ControllerConst.LoginAct)?.actData?.getHomeData() ?? {};
  process.env.TZ = 'Asia/Tokyo';
  // The calls run in order and the clock keeps its advance: the second one adds just the last
  // second.
  expect([giftsAfter(cd - 1), giftsAfter(1)]).toEqual([1, 2]);
});
