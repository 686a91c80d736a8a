import { beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '#common/tips/Toast.ts';
import { clock } from '#engine/clock.ts';
import { appLife } from '#engine/device/appLife.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { GuideConfig } from '#modules/mission/guide/GuideConfig.ts';
import { secondsToMidnight } from '#server/core/days.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { deliver } from '#server/modules/avatar/recharge.ts';
import { maze } from '#server/modules/modes/maze/maze.ts';
import { type Client, startClient } from './support/client.ts';
import { slowLine } from './support/lag.ts';
import { lend } from './support/lend.ts';
import { loadedModel } from './support/models.ts';
import { tablesWith } from './support/tables.ts';
import { toasts } from './support/taps.ts';

const minute = 60_000;
let client: Client;
let line: { lag: number };
beforeEach(async () => {
  const server = new GameServer({ tables: await tablesWith() });
  line = slowLine(server);
  client = await startClient({ server, account: 'mid' });
  await client.wait(5000);
});
const logins = () => client.server.requests('ACCOUNT_LOGIN_REQ').length;
const tellOfWar = (cd = 500) => client.server.push('WORLD_CITYWARACT_PUSH', { cd });
/** So long nothing in the page is called. */
const standStill = (milliseconds: number) => {
  const { now } = clock;
  lend(clock, { now: () => now() + milliseconds });
};
const leave = () => appLife.setActive(false);
const secondsOfWar = () => Math.round(loadedModel(ControllerConst.World).getCityWarCd() / 1000);

test.each<[string, () => void]>([
  [
    'the phone has slept, and its clock has stood still',
    () => vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * minute),
  ],
  ['the browser has frozen the page', () => standStill(10 * minute)],
])(
  '%s: times that were told meanwhile are right again, over the same connection, and he is where he was',
  async (_, wake) => {
    App.ViewManager.open(ViewConst.Maze);
    const truth = secondsOfWar();
    tellOfWar(truth + 500);
    await client.wait(0);
    expect(secondsOfWar()).toBe(truth + 500);
    wake();
    await client.wait(2000);
    expect([truth - secondsOfWar(), App.readyNotify, logins(), client.logged]).toEqual([2, true, 1, []]);
    expect(App.ViewManager.isOpen(ViewConst.Maze)).toBe(true);
  },
);

const sleepHalfMinute = () => standStill(30_000);
const loseConnection = async () => {
  line.lag = 500;
  client.server.fault('close');
  await client.wait(2000);
};

test.each<[string, number, (() => unknown)[]]>([
  ['news have waited for a page in the background', 2, [leave, sleepHalfMinute, tellOfWar]],
  ['news have waited for a page that never left the screen', 2, [sleepHalfMinute, tellOfWar]],
  ['replies to a load have waited', 3, [loseConnection, leave, sleepHalfMinute]],
  ['there were no news', 1, [leave, sleepHalfMinute]],
  ['there were only lines of the chat', 1, [leave, sleepHalfMinute, () => client.server.push('CHAT_MSG_PUSH', {})]],
  ['the page has gone on in the background', 1, [leave, () => client.wait(30_000), tellOfWar]],
  ['a scene has opened slowly', 1, [() => standStill(10_000), tellOfWar]],
])('times left are asked for again only where they have waited for the page: %s', async (_, loads, steps) => {
  for (const step of steps) await step();
  await client.wait(100);
  appLife.setActive(true);
  line.lag = 0;
  await client.wait(5000);
  expect([client.server.requests('AVATAR_LOAD_REQ').length, App.readyNotify]).toEqual([loads, true]);
});

test.each([
  ['news', 0],
  ['timers', 1],
])('who has slept in the maze fights on, and hears of his purchase, if %s come first', async (_, lag) => {
  const { server } = client;
  App.ViewManager.open(ViewConst.Maze);
  await client.wait(5000);
  const said: string[] = [];
  vi.spyOn(Toast, 'showTipsDownToUp').mockImplementation((text = '') => void (App.readyNotify && said.push(text)));
  line.lag = lag;
  // The enemy has got away.
  server.lord.of(maze).isFighting = false;
  server.push('MAZE_BOSS_KILL_PUSH', { isuc: 0 });
  deliver(server.lord, 1);
  await client.wait(0);
  standStill(3 * minute);
  await client.wait(10_000);
  expect(said).toContain('Your purchase has arrived');
  expect([server.lord.of(maze).isFighting, client.find('desLabel').text]).toEqual([
    true,
    expect.stringMatching(/00:0\d/),
  ]);
});

test('a lesson whose window is open goes on after a sleep, but not after a lost connection', async () => {
  App.ViewManager.open(ViewConst.CampNew, BuildId.INFANTRY);
  const lesson = [...GuideConfig.getAllGuideData().values()];
  const step = lesson.find(({ fingerId }) => fingerId === GuideConst.infantry_recruit_btn);
  App.NewGuideManager?.showNewGuide(step?.step);
  const shows = [];
  for (const disturb of [() => undefined, () => standStill(2 * minute), () => App.Socket.lose()]) {
    disturb();
    await client.wait(5000);
    shows.push(App.NewGuideManager?.guideFinger?.visible);
  }
  expect([shows, logins()]).toEqual([[true, true, undefined], 2]);
});

test('an order that is still under way when the page wakes is given up with its connection, and the player hears of it', async () => {
  const said = toasts();
  client.server.fault('delay', 'AVATAR_CURRENCY_CONVERSION_REQ', 10_000);
  App.ControllerManager.applyFunc(ControllerConst.Currency, CurrencyConst.AVATAR_CURRENCY_CONVERSION_REQ, 5);
  await client.wait(1000);
  standStill(10 * minute);
  const { g } = client.server.lord.record;
  await client.wait(12_000);
  expect([logins(), said, client.server.lord.record.g]).toEqual([2, ['Your last order had no answer'], g]);
});

test('after a short sleep only the clock is put right', async () => {
  const { server } = client;
  const date = clock.date();
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 30_000);
  server.answer('ANSWER_LOAD_REQ', { body: { now: 86_400 - secondsToMidnight(server.lord.now + 30) } });
  await client.wait(1000);
  expect([Math.round((clock.date() - date) / 1000), server.requests('AVATAR_LOAD_REQ').length]).toEqual([31, 1]);
});

test.each([
  ['has died without a word', 10 * minute, 2],
  ['is only slow', 4000, 1],
])('when the player comes back, a connection that %s', async (_, lag, expected) => {
  appLife.setActive(false);
  await client.wait(minute);
  line.lag = lag;
  appLife.setActive(true);
  await client.wait(5000);
  line.lag = 0;
  await client.wait(2000);
  expect([logins(), App.readyNotify]).toEqual([expected, true]);
});
