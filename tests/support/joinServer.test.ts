/*
 * Checks the link that joinServer makes between the client's transport and a server in the same
 * process, first with a plain request, then with a socket. One server serves the whole file, and
 * the original transport is put back after the test. The expected events depend on the order in
 * which microtasks run.
 */
import { afterEach, expect, test } from 'vitest';
import { fetchText } from '#engine/net/http.ts';
import { transport } from '#engine/net/transport.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { encodeFrame, splitFrames } from '#framework/net/frame.ts';
import { loadTables } from '#resource/tables/load.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { joinServer } from './joinServer.ts';

const server = new GameServer({ tables: await loadTables() });
const part = joinServer(server);
afterEach(part);

test('requests and sockets of the client reach the server, and faults reach the client', async () => {
  const { noticeURI } = server.configuration();
  const notice = () => fetchText({ url: `http://local${noticeURI}`, body: 'id=1' });
  expect(await notice()).toContain('"s":0');
  server.fault('drop', noticeURI);
  await expect(notice()).rejects.toThrow();

  const events: string[] = [];
  const socket = transport.socket('ws://local/game', {
    open: () => events.push('open'),
    message: (bytes) => events.push(`state ${splitFrames(bytes)[0]?.head.state}`),
    close: () => events.push('close'),
    error: () => events.push('error'),
  });
  // Opening is only queued, so nothing has been heard yet; the await below lets the queued open
  // event run first.
  expect(events).toEqual([]);
  await Promise.resolve();
  const login = encodeFrame(ProtoType.ACCOUNT_LOGIN_REQ, { name: 'ada', token: 'stolen', sid: 9 }, 0, '');
  socket?.send(login);
  // Both frames leave in the same turn and reach the server together, so this fault is already set
  // when the first of them is read.
  server.fault('close', 'AVATAR_LOAD_REQ');
  socket?.send(encodeFrame(ProtoType.AVATAR_LOAD_REQ, {}, 0, ''));
  // A timer runs only after the waiting microtasks, so the reply and the close have arrived by
  // then.
  await new Promise((soon) => setTimeout(soon));
  expect(events).toEqual(['open', 'state 297', 'close']);
});
