import { expect, test } from 'vitest';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { joinChannel } from './support/channels/joinChannel.ts';
import { startClient } from './support/client.ts';
import { standInView } from './support/standIn.ts';
import { tablesWith } from './support/tables.ts';

const tables = await tablesWith();
const login = '/action/user/login';

/** The client and its server on a channel. */
async function start(id: string, prepare?: (server: GameServer) => void) {
  const channel = joinChannel(id);
  const server = new GameServer({ tables });
  const configuration = { ...server.configuration('local'), platform: id, testAccount: { acc: 'wei', pwd: 'secret' } };
  server.configuration = () => configuration;
  prepare?.(server);
  const client = await startClient({ server, enters: !prepare });
  return { channel, client, server };
}

const newServer = { id: 1, ne: 'S1', label: '1', ad: 'ws://local/game' };
const account = { ac: 'wei', key: 'token', newServer, rl: [{ sid: 1, name: 'Wei', lv: 7 }] };

test.each(Object.values(PlatformAdapter).filter((value) => typeof value === 'string'))(
  'on "%s" the player gets to the login screen',
  async (id) => {
    const { client } = await start(id, (server) => server.answer(login, JSON.stringify({ s: 0, r: account })));
    await client.wait(100);
    expect([platform.getName(), client.find('lastserver')?.text, client.logged]).toEqual([id, 'S1', []]);
  },
);

test('when the app logs another account in, the game makes room for its choice of a server', async () => {
  const { client, channel, server } = await start('englishferro');
  channel.heard();
  channel.shell.tell('touchBack');
  channel.shell.tell('switchAcc');
  await client.wait(2000);
  expect(channel.heard().map(([call]) => call)).toEqual(['notbackNotif', 'doSdkLogin', 'uploadUserInfo']);
  expect([App.SceneManager.getCurrScene(), server.requests(login).length]).toEqual([SceneConsts.SELECTSERVER, 2]);
  await client.tap('enterBtn');
  await client.wait(1000);
  expect([App.SceneManager.getCurrScene(), App.Socket.isConnecting(), client.logged]).toEqual([
    SceneConsts.HOME,
    true,
    [],
  ]);
});

test('where the channel forbids payment, its screens are gone', async () => {
  const { channel } = await start('wxgame');
  standInView(ViewConst.Recharge, { Group }, LayerManager.UI_Main);
  await platform.fireEvent('updateRole', 'enterGame');
  expect(App.ViewManager.isRegister(ViewConst.Recharge)).toBe(true);
  channel.tov.enterGame = { data: { msg: { sp: false } } };
  await platform.fireEvent('updateRole', 'enterGame');
  expect(App.ViewManager.isRegister(ViewConst.Recharge)).toBe(false);
});
