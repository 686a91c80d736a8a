import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { MealState } from '#modules/activity/eatChicken/EatChickenConst.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { startOfDay } from '../../core/days.ts';
import { eatChicken } from './eatChicken.ts';
import { firstCharge } from './firstCharge.ts';
import { phases } from './phases.ts';
import { rebateAct } from './rebateAct.ts';

const [second, hour, day] = [1000, 3_600_000, 86_400_000];

/** An event as a lord finds it who comes now, and leaves again. */
async function find(account: string, event: number) {
  const player = await Player.enter(server, account);
  const { list = [] } = player.ask('ACTIVITY_LOADOPERATE_REQ', {}).body;
  player.leave();
  return list.find(({ id }) => id === event) as Record<string, unknown> | undefined;
}

test('a new calendar of the daily sign-in begins on the day after the 28th', async () => {
  const seen = [];
  for (const days of [0, 27, 1]) {
    clock.advance(days * day);
    seen.push(await find('new', ActivityIds.DAILY_CLOCK));
  }
  expect(seen).toMatchObject([
    { cycle: 1, day: 1 },
    { cycle: 1, day: 28 },
    { cycle: 2, day: 1 },
  ]);
});

test('other lords go on buying the growth fund, also on days on which one is away', async () => {
  const buyers = async () => Number((await find('new', ActivityIds.GROW_FUND))?.hb);
  const first = await buyers();
  clock.advance(30 * day);
  expect([first < 300, (await buyers()) >= 500]).toEqual([true, true]);
});

test('the hours of the feast follow the lord’s level', async () => {
  const player = await Player.enter(server, 'new');
  player.ask('ACTIVITY_LOADOPERATE_REQ', {});
  server.lord.record.lv = 10;
  player.ask('DAYPAY_REQ', { id: 1 });
  const told = player.pushes('ACTIVITY_REFRESH_PUSH').find(({ id }) => id === ActivityIds.CHICKEN);
  expect(String((told as { etc?: string } | undefined)?.etc).split(';')).toHaveLength(3);
});

test('the meal that is kept for who first comes is gone the next morning', async () => {
  const meal = async () => (await find('mid', ActivityIds.CHICKEN))?.ck;
  await Player.enter(server, 'mid');
  Object.assign(server.lord.of(eatChicken), { isWelcomed: false });
  const first = server.lord.of(eatChicken).isKept;
  clock.advance(1000 * (startOfDay(server.lord.day + 1) - server.lord.now) + 6 * hour);
  expect([first, await meal()]).toEqual([true, MealState.none]);
});

test('a blessing comes soon after the lord, and the next one hours later', async () => {
  const player = await Player.enter(server, 'new');
  server.lord.record.lv = 9;
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  player.ask('AVATAR_LOAD_REQ', {});
  const gifts = () =>
    player.pushes('ACTIVITY_REFRESH_PUSH').filter(({ id }) => id === ActivityIds.BLESSSHARE_ACT).length;
  const seen = [46 * second, hour, 4 * hour].map((time) => {
    clock.advance(time);
    return gifts();
  });
  expect(seen).toEqual([1, 1, 2]);
});

test('only days on which the lord was there count for the logins of the seven days', async () => {
  const logins = async () => {
    const { ms = [] } = (await find('new', ActivityIds.SEVENDAY)) as { ms?: { k: number; v: number }[] };
    return ms.flatMap(({ k, v }) => (k % 100 === 10 ? v : []));
  };
  const first = await logins();
  clock.advance(4 * day);
  expect([first, await logins()]).toEqual([
    [1, 1, 1, 1, 1, 1, 1],
    [1, 2, 2, 2, 2, 2, 2],
  ]);
});

test('an event in which everything was taken stays away', async () => {
  await Player.enter(server, 'new');
  const { lord } = server;
  const { FIRST_CHARGE, REBATE_ACT } = ActivityIds;
  const isThere = async () => [!!(await find('new', FIRST_CHARGE)), !!(await find('new', REBATE_ACT))];
  phases.start(lord, REBATE_ACT);
  Object.assign(lord.of(firstCharge), { aw: [1, 2, 3] });
  Object.assign(lord.of(rebateAct), { ready: { 1: 1 }, claimed: [1] });
  const before = await isThere();
  clock.advance(3 * day);
  expect([before, await isThere()]).toEqual([
    [false, true],
    [false, false],
  ]);
});
