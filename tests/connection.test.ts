import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { client as boot } from '#boot/client.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import type { LoginTipView } from '#boot/views/LoginTipView.ts';
import { Toast } from '#common/tips/Toast.ts';
import { clock } from '#engine/clock.ts';
import { appLife } from '#engine/device/appLife.ts';
import { transport } from '#engine/net/transport.ts';
import { openSocket } from '#engine/net/WebSocketClient.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { type Client, startClient } from './support/client.ts';
import { Player } from './support/Player.ts';
import { toasts } from './support/taps.ts';

const minute = 60_000;
let client: Client;
/** When the client has tried to connect since the line was cut. */
let tries: number[];
beforeEach(async () => {
  tries = [];
  client = await startClient({ account: 'mid' });
});
afterEach(() => appLife.setActive(true));

const tip = () => (LoginUtil.getOpenView('LoginTipView') as LoginTipView | undefined)?.tipVal;
const outOfReach = () => LoginUtil.tr(13);
const scene = () => App.SceneManager.getCurrScene();

/** From now on connections fail at once, or hang. The returned function mends the line. */
function cut({ hangs = false, hasAccount = false } = {}): () => void {
  const sockets = vi.spyOn(transport, 'socket').mockImplementation((_url, events) => {
    tries.push(clock.now());
    const stop = hangs ? () => {} : clock.after(0, () => events.close());
    return { send: () => {}, close: () => void stop() };
  });
  const http = vi.spyOn(transport, 'http');
  if (!hasAccount) http.mockRejectedValue(new TypeError('Failed to fetch'));
  client.server.fault('close');
  return () => {
    sockets.mockRestore();
    http.mockRestore();
  };
}

test.each([
  ['5 seconds', 5000, {}],
  ['10 minutes', 10 * minute, {}],
  ['22 seconds in which connections hang', 22_000, { hangs: true }],
])('after %s without a line the player is back in his game by himself', async (_, time, how) => {
  App.ViewManager.open(ViewConst.ShopMain);
  const mend = cut(how);
  await client.wait(4000);
  const steps = client.server.requests('/action/user/deviceStep').length;
  expect(tip()).toBe(outOfReach());
  await client.wait(time - 4000);
  mend();
  await client.wait(36_000);
  expect([App.readyNotify, tip(), App.ViewManager.isOpen(ViewConst.ShopMain)]).toEqual([true, undefined, true]);
  expect(client.server.requests('/action/user/deviceStep').length).toBe(steps);
});

test('below the notice the game tries ever more rarely until his data has come, and not while the page is hidden', async () => {
  const lastRests = (count: number) =>
    tries.slice(-count).map((time, at) => Math.round((time - (tries.slice(-count - 1)[at] ?? 0)) / 1000));
  const mend = cut();
  await client.wait(10_000);
  appLife.setActive(false);
  const { length } = tries;
  await client.wait(10 * minute);
  expect(tries).toHaveLength(length);
  appLife.setActive(true);
  await client.wait(100);
  expect(tries).toHaveLength(length + 1);
  await client.wait(30_000);
  for (const rest of lastRests(4)) expect([4, 5, 6]).toContain(rest);
  await client.wait(10 * minute);
  for (const rest of lastRests(4)) expect(Math.abs(rest - 30)).toBeLessThanOrEqual(6);
  // He is let in, but his data doesn't come.
  mend();
  client.server.fault('close', 'AVATAR_LOAD_REQ');
  appLife.emit('online');
  await client.wait(0);
  const logins = client.server.requests('ACCOUNT_LOGIN_REQ').length;
  await client.wait(20_000);
  expect(client.server.requests('ACCOUNT_LOGIN_REQ')).toHaveLength(logins);
  await client.wait(17_000);
  expect(App.readyNotify).toBe(true);
});

test('a hanging try makes room for another one at a tap, but only after five seconds', async () => {
  const mend = cut({ hangs: true });
  await client.wait(4500);
  await client.tap('cover');
  expect([tries.length, tip()]).toEqual([1, outOfReach()]);
  await client.wait(1500);
  mend();
  await client.tap('cover');
  await client.wait(100);
  expect([App.readyNotify, tip()]).toEqual([true, undefined]);
});

test('a try that hangs since before the tap throws nobody out of his game once the line is back', async () => {
  const mend = cut({ hangs: true, hasAccount: true });
  await client.wait(4500);
  await client.tap('cover');
  mend();
  await client.wait(20_000);
  expect([scene(), App.readyNotify, tip()]).toEqual([SceneConsts.HOME, true, undefined]);
});

test.each([
  ['the account server can’t be reached either, the notice stays', false, SceneConsts.HOME],
  ['the account server can be reached, the login opens', true, SceneConsts.SELECTSERVER],
])('where the try after a tap fails and %s', async (_, hasAccount, where) => {
  for (const hangs of [false, true]) {
    client = await startClient({ account: 'mid' });
    const mend = cut({ hangs, hasAccount });
    await client.wait(10_000);
    await client.tap('cover');
    await client.wait(hangs ? 20_000 : 1000);
    expect([scene(), tip()]).toEqual([where, hasAccount ? undefined : outOfReach()]);
    mend();
    await client.wait(hasAccount ? 2 * minute : 10_000);
    expect([scene(), App.readyNotify]).toEqual([where, !hasAccount]);
  }
});

const leave = () => appLife.setActive(false);
const comeBack = () => appLife.setActive(true);
const playElsewhere = () => Player.enter(client.server, 'mid');
const loseOnce = () => App.Socket.lose();
const refuse = (request: string) => () => void client.server.fault('refuse', request);

test.each<[string, string | undefined, (() => unknown)[]]>([
  ['who has logged in elsewhere', undefined, [playElsewhere]],
  [
    'who has logged in elsewhere while he was away, and without a line',
    'Your account may have logged in on another device. Tap to log in again.',
    [leave, loseOnce, playElsewhere, comeBack],
  ],
  ['whom the server refuses', 'The messenger got lost. Try again.', [refuse('ACCOUNT_LOGIN_REQ'), loseOnce]],
  ['whose data it refuses', undefined, [refuse('AVATAR_LOAD_REQ'), loseOnce]],
])('%s reads it until he taps, and nothing is tried before that', async (_, words, steps) => {
  for (const step of steps) {
    await step();
    await client.wait(1000);
  }
  const told = tip();
  expect(told).toBe(words ?? LoginUtil.tr(steps.length === 1 ? 4 : 13));
  const mend = cut();
  loseOnce();
  await client.wait(minute);
  mend();
  await client.wait(minute);
  expect([tries, tip()]).toEqual([[], told]);
  await client.tap('cover');
  await client.wait(1000);
  expect([scene(), tip()]).toEqual([SceneConsts.SELECTSERVER, undefined]);
});

test.each<[string, (() => unknown)[]]>([
  ['comes back after he has played on another device', [leave, playElsewhere, comeBack]],
  ['is refused something just before he hears of it', [() => client.server.push('SHOP_BUY_RES', {}, 4), playElsewhere]],
])('who %s reads only the notice', async (_, steps) => {
  App.SceneManager.runScene(SceneConsts.WORLD);
  await client.wait(1000);
  for (const step of steps) {
    await step();
    await client.wait(step === leave ? 10_000 : 100);
  }
  await client.wait(1000);
  expect([tip(), Toast.contentList.map(({ tips }) => tips?.txtLb.text)]).toEqual([LoginUtil.tr(4), []]);
});

test('an order that was on its way when the account logged in elsewhere is told of after the next login', async () => {
  client.server.fault('drop', 'AVATAR_CURRENCY_CONVERSION_REQ');
  App.ControllerManager.applyFunc(ControllerConst.Currency, CurrencyConst.AVATAR_CURRENCY_CONVERSION_REQ, 5);
  await playElsewhere();
  await client.wait(1000);
  await client.tap('cover');
  await client.wait(1000);
  const said = toasts();
  await client.tap('enterBtn');
  await client.wait(1000);
  expect(said).toEqual(['Your last order had no answer']);
});

test.each<[string, () => unknown]>([
  ['his channel logs another account in', () => LoginUtil.loginSDKRes({ acc: 'rich', pwd: 'secret' })],
  ['his channel logs him out', () => boot.leaveGame?.()],
])('below the notice nothing is tried any more once %s', async (_, happens) => {
  const mend = cut({ hasAccount: true });
  await client.wait(5000);
  happens();
  await client.wait(0);
  const { length } = tries;
  await client.wait(minute);
  mend();
  await client.wait(minute);
  expect([tries.length, App.readyNotify, tip()]).toEqual([length, false, undefined]);
});

test('a server to which the browser refuses any way is out of reach', async () => {
  client = await startClient({ account: 'mid', enters: false });
  transport.socket = openSocket;
  vi.stubGlobal('WebSocket', function refuse() {
    throw new Error('An https page may not');
  });
  await client.wait(500);
  await client.tap('enterBtn');
  await client.wait(5000);
  expect(tip()).toBe(outOfReach());
});
