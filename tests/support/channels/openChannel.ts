/*
 * Puts one channel's adapter to work with lent globals, client and login helper in place of a
 * started game. Each call makes a new lord and new lists: the lent functions read that lord or
 * push to those lists, and the test gets the same objects back. `init` has run by then, so
 * whatever it told the channel comes before the test's own calls.
 */
import { onTestFinished } from 'vitest';
import { client, type RoleInfo } from '#boot/client.ts';
import type { GameCfg } from '#boot/gameCfg.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { adapterFor } from '#boot/platform/adapters.ts';
import type { ChannelSettings } from '#boot/platform/ChannelSettings.ts';
import { AndroidPlatformQx } from '#boot/platform/shell/AndroidPlatformQx.ts';
import { lend } from '../lend.ts';
import { gather } from '../logged.ts';
import { joinChannel } from './joinChannel.ts';

const channelSettings: ChannelSettings = {
  packageCode: 'p1',
  packageName: 'app.banners',
  publisher: { game_code: 'en1', channel_code: 'c9' },
  copyright: 'Three Banners',
  links: {
    share: 'https://share',
    sharePicture: 'https://picture',
    network: 'https://network',
    gamePage: 'https://page',
    store: 'https://store',
  },
};

export const role = (role_level: number): RoleInfo => ({
  role_id: 5,
  role_name: 'Wei',
  role_level,
  server_id: 3,
  server_name: 'S3',
  has_gold: 300,
  vip_level: 2,
  role_power: 70,
  create_time: 1700,
});

/**
 * The adapter of a channel at work between its stand-ins and a game with a lord of level 9, for tests of the adapter
 * alone. What the account server and the player are told stands in lists, as do warnings and errors.
 */
export function openChannel(id: string, settings: Partial<GameCfg> = {}) {
  const channel = joinChannel(id);
  const lord = { id: 5, n: 'Wei', lv: 9, v: 2, g: 300, ct: 0, cr: 1, fo: 1, ep: 0 };
  const logins: unknown[] = [];
  const toasts: string[] = [];
  const logged: string[] = [];
  // `gather` begins at once; the function it returns ends it when the test finishes.
  onTestFinished(gather(logged));
  // `settings` come last and win, but the merge is shallow: a `channelSettings` among them
  // replaces the whole object, links included.
  const config = {
    gameId: 'g1',
    channel: 8,
    channel_code: 'cc',
    resURL: 'https://files/',
    channelSettings,
    ...settings,
  };
  lend(globalThis, { _gameCfg_: config as GameCfg });
  lend(client, {
    tr: (_, gold) => `${gold} Gold`,
    toast: (text) => void toasts.push(text),
    getAvatar: () => lord,
    // Built anew at each call: after a test sets `lord.lv = 10`, the next role has level 10.
    getRoleInfo: () => role(lord.lv),
    getLeagueName: () => 'Oath',
  });
  lend(LoginUtil, {
    addStageBg: () => {},
    addStageBg1: () => {},
    loginSDKRes: (login) => void logins.push(login),
    accountData: { account: 'wei', lastServer: { id: 3, ne: 'S3' } } as never,
  });
  const adapter = id === 'AndroidPlatformQx' ? new AndroidPlatformQx() : adapterFor(id);
  // Set before `init`, so that code reading the global `platform` meanwhile finds this adapter.
  lend(globalThis, { platform: adapter });
  adapter.init();
  return { adapter, channel, lord, logins, toasts, logged };
}
