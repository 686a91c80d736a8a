import { expect, test } from 'vitest';
import type { ServerRecord } from '#boot/account/ServerRecord.ts';
import { client as boot } from '#boot/client.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import type { LoginTipView } from '#boot/views/LoginTipView.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { RechargeItem } from '#modules/avatar/profile/recharge/RechargeItem.ts';
import { user } from './support/channels/joinChannel.ts';
import type { Call } from './support/channels/noted.ts';
import { skipStory, startOn } from './support/channels/startOn.ts';
import { lend } from './support/lend.ts';
import { partsOf } from './support/screen.ts';
import { standInView } from './support/standIn.ts';

const login = '/action/user/login';
const order = '/action/pay/createOrder';
const ids = Object.values(PlatformAdapter).filter((value) => typeof value === 'string');

const newServer = { id: 1, ne: 'S1', label: '1', ad: 'ws://local/game' };
const account = { ac: 'wei', key: 'token', newServer, rl: [{ sid: 1, name: 'Wei', lv: 7 }] };

test.each(ids)('on "%s" the player gets to the login screen', async (id) => {
  const { client } = await startOn(id, (server) => server.answer(login, JSON.stringify({ s: 0, r: account })));
  await client.wait(100);
  expect([platform.getName(), client.find('lastserver')?.text, client.logged]).toEqual([id, 'S1', []]);
});

/** The amounts that a channel was told, by the names of their fields. */
const amountsIn = (calls: readonly Call[]): string =>
  [...JSON.stringify(calls).matchAll(/(order_money|amount)\\?":\\?"?([\d.]+)/g)]
    .map(([, key, value]) => `${key} ${value}`)
    .join();

/** What the pack for 6 is sold for. The order names the price as the channel's rows hold it. */
const sales: readonly (readonly [ids: string, ordered: string, sent: string])[] = [
  ['debug englishDebug fantiDebug koreanDebug', '600', ''],
  ['ios', '6', ''],
  ['wxgame qqgame android h5 vasp meizu huawei xiaomi baidu vivo oppo douyin qqkj newwx', '6', 'order_money 600'],
  ['fanti', '6', 'amount 6'],
  ['englishtest', '6', 'order_money 6'],
  ['english englishyk englishferro', '600', 'order_money 6'],
  ['iosweiduan', '600', 'amount 6'],
  ['instantGame', '600', 'amount 600'],
  ['fanti8264', '600', '|600|'],
];

test.each(ids)('on "%s" the smallest pack shows its price, and two quick taps buy it once for that', async (id) => {
  const [, ordered, sent = ''] = sales.find(([names]) => names.split(' ').includes(id)) ?? [];
  const { client, channel, server } = await startOn(id);
  const gold = server.lord.record.g;
  App.ViewManager.open(ViewConst.Recharge);
  await client.wait(500);
  const pack = partsOf(stage).find((part) => part instanceof RechargeItem && part.data.gold === 60) as RechargeItem;
  expect(pack.priceBtn.label).toBe('$6');
  channel.heard();
  server.fault('delay', order, 300);
  await client.tap(pack);
  await client.tap(pack);
  await client.wait(400);
  const calls = channel.heard();
  expect(server.requests(order)).toEqual([expect.objectContaining({ money: ordered })]);
  if (sent.includes('|')) expect(JSON.stringify(calls)).toContain(sent);
  else expect(amountsIn(calls)).toBe(sent);
  await client.wait(1500);
  expect([server.lord.record.g - gold, client.logged]).toEqual([120, []]);
});

test('a paid order is delivered also while the connection is down', async () => {
  const { client, server } = await startOn('debug');
  const gold = server.lord.record.g;
  App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_GET_RECHGOLD_REQ, 1);
  await client.wait(500);
  server.fault('close');
  await client.wait(2000);
  expect(App.ControllerManager.getControllerModel(ControllerConst.Avatar)?.avatarInfo?.g).toBe(gold + 120);
});

test('when the app logs another account in, the game makes room for its choice of a server', async () => {
  const { client, channel, server } = await startOn('englishferro');
  channel.heard();
  channel.shell.tell('touchBack');
  channel.shell.tell('switchAcc');
  await client.wait(2000);
  expect(channel.heard().map(([call]) => call)).toEqual(['notbackNotif', 'doSdkLogin', 'uploadUserInfo']);
  expect([App.SceneManager.getCurrScene(), server.requests(login).length]).toEqual([SceneConsts.SELECTSERVER, 2]);
  await client.tap('enterBtn');
  await client.wait(1000);
  expect([App.SceneManager.getCurrScene(), App.Socket.isConnecting(), client.logged]).toEqual([
    SceneConsts.GUIDECHAPTER,
    true,
    [],
  ]);
});

const notice = () => (LoginUtil.getOpenView(LoginViewIds.LoginTip) as LoginTipView | undefined)?.tipVal;
const calledOff = 'You are not logged in yet. Tap anywhere to go back to the login.';

test('after a login that the player called off a tap asks for another; if both are answered, he stays in his city', async () => {
  const { client, channel, server } = await startOn('wxgame', undefined, 'mid');
  App.ViewManager.open(ViewConst.SetView);
  await client.wait(500);
  channel.manners.login = 15_000;
  await client.tap('accountBtn');
  await client.wait(10_000);
  expect(notice()).toBe(calledOff);
  await client.tap('cover');
  await client.wait(5500);
  // The answer to the first login counts, too.
  await client.enter();
  await client.wait(10_000);
  expect(server.requests(login)).toHaveLength(3);
  // The channel no longer tells him to wait.
  expect(channel.heard().findLast(([call]) => call.endsWith('Loading'))).toEqual(['wx.hideLoading']);
  server.fault('close');
  await client.wait(3000);
  expect([App.SceneManager.getCurrScene(), App.Socket.isConnecting(), notice()]).toEqual([
    SceneConsts.HOME,
    true,
    undefined,
  ]);
});

test('the first login can be called off as well, and two answers at once let a newcomer in', async () => {
  const { client, channel } = await startOn('english', (_, { manners }) => {
    manners.login = 20_000;
  });
  await client.wait(10_000);
  expect(notice()).toBe(calledOff);
  channel.manners.login = 10_000;
  await client.tap('cover');
  await client.wait(11_000);
  expect([App.SceneManager.getCurrScene(), notice(), client.logged]).toEqual([SceneConsts.GUIDECHAPTER, undefined, []]);
});

test('a login that fails after another has succeeded leaves the player in his city', async () => {
  const { client, channel } = await startOn('iosweiduan', undefined, 'mid');
  const { loginAsync } = channel.publisher;
  channel.publisher.loginAsync = () => new Promise((_, fail) => clock.after(30_000, () => fail('closed')));
  App.ViewManager.open(ViewConst.SetView);
  await client.wait(500);
  await client.tap('accountBtn');
  await client.wait(10_000);
  channel.publisher.loginAsync = loginAsync;
  await client.tap('cover');
  await client.enter();
  await client.wait(25_000);
  expect([client.logged, notice()]).toEqual([['The channel login failed: closed'], undefined]);
});

test('a try that the shell refuses leaves no notice once another has succeeded, however late the refusal comes', async () => {
  const { client, channel } = await startOn('english');
  const { shell, manners } = channel;
  const refuse = () => shell.tell('sdkLoginRes');
  skipStory();
  App.ViewManager.open(ViewConst.SetView);
  await client.wait(500);
  manners.login = 'silent';
  await client.tap('accountBtn');
  refuse();
  expect(notice()).toBe('Failed! Please click anywhere to try again...');
  shell.tell('sdkLoginRes', shell.login);
  await client.wait(100);
  expect(notice()).toBeUndefined();
  await client.enter();
  refuse();
  expect(notice()).toBeUndefined();
});

test("nothing covers the page's own login dialog", async () => {
  const { client } = await startOn('debug');
  lend(globalThis, { InnerSdk: { login: () => {} } });
  LoginUtil.loginSDKReq();
  await client.wait(120_000);
  expect(notice()).toBeUndefined();
});

const another = { ...user, uid: '78' };
type Started = Awaited<ReturnType<typeof startOn>>;

test.each<[string, string, (started: Started) => unknown]>([
  [
    'the app',
    'english',
    ({ channel: { shell } }) => {
      shell.login = JSON.stringify({ ...another, token: 'secret' });
      shell.tell('switchAcc');
    },
  ],
  [
    'a tap in the settings',
    'iosweiduan',
    ({ client, channel }) => {
      channel.publisher.loginAsync = another;
      return client.tap('accountBtn');
    },
  ],
  ['a login that nobody asked for', 'android', ({ channel: { shell } }) => shell.tell('sdkLoginRes', 'other;secret')],
  [
    'the choice of another server',
    'english',
    () => boot.chooseServer?.({ ...(LoginUtil.accountData?.lastServer as ServerRecord), id: 7 }),
  ],
])(
  'if %s changes the lord before an order is answered, only what the next one orders is paid',
  async (_, id, change) => {
    const started = await startOn(id);
    const { client, channel, server } = started;
    const buy = () => App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_GET_RECHGOLD_REQ, 1);
    skipStory();
    App.ViewManager.open(ViewConst.SetView);
    await client.wait(500);
    server.fault('delay', order, 5000);
    buy();
    await client.wait(100);
    await change(started);
    await client.wait(1000);
    await client.enter();
    buy();
    await client.wait(6000);
    const orders = channel.heard().flatMap((call) => JSON.stringify(call).match(/LOCAL\d/) ?? []);
    expect([server.requests(order).length, orders]).toEqual([2, ['LOCAL2']]);
  },
);

test('where the channel forbids payment, its screens are gone', async () => {
  const { channel } = await startOn('wxgame');
  standInView(ViewConst.Recharge, { Group }, LayerManager.UI_Main);
  await platform.fireEvent('updateRole', 'enterGame');
  expect(App.ViewManager.isRegister(ViewConst.Recharge)).toBe(true);
  channel.tov.enterGame = { data: { msg: { sp: false } } };
  await platform.fireEvent('updateRole', 'enterGame');
  expect(App.ViewManager.isRegister(ViewConst.Recharge)).toBe(false);
});
