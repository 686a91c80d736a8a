import { AndroidPlatformQx } from '#boot/platform/shell/AndroidPlatformQx.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { App } from '#framework/App.ts';
import { Channels } from '#resource/tables/src/ids/channels.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { startClient } from '../client.ts';
import { lend } from '../lend.ts';
import { tablesWith } from '../tables.ts';
import { type Channel, joinChannel } from './joinChannel.ts';

/** All that a new lord is told at first would lie over what a test opens. */
export function skipStory(): void {
  SequeneceUtils.initData();
  App.ViewManager.closeAll();
}

/**
 * The client and its server on a channel. With `prepare` the test leads the player into his city. The `account` chooses the
 * lord's fortune where the channel's login can name one.
 */
export async function startOn(id: string, prepare?: (server: GameServer, channel: Channel) => void, account?: string) {
  const channel = joinChannel(id, account);
  const server = new GameServer({ tables: await tablesWith() });
  const testAccount = { acc: account ?? 'wei', pwd: 'secret' };
  // No platform id stands for the Korean app: its page brings the adapter.
  const isKorean = id === 'AndroidPlatformQx';
  const { wholeMoneyWithCharge } = Channels;
  const configuration = {
    ...server.configuration(id),
    ...(isKorean && { platform: 'android', channel: wholeMoneyWithCharge }),
    testAccount,
  };
  server.configuration = () => {
    if (isKorean) globalThis.platform = new AndroidPlatformQx();
    return configuration;
  };
  // One runtime carries the requests to the account server itself.
  const request = ({
    url,
    data,
    success,
  }: {
    url: string;
    data: Record<string, string>;
    success(reply: object): void;
  }) =>
    server
      .http(new URL(url).pathname, String(new URLSearchParams(data)), 'ws://local/game')
      .then((text) => success({ data: text }));
  lend(globalThis, {
    qg: new Proxy(qg, { get: (runtime, key) => (key === 'request' ? request : Reflect.get(runtime, key)) }),
  });
  prepare?.(server, channel);
  const client = await startClient({ server, enters: !prepare, ...(account && { account }) });
  return { channel, client, server };
}
