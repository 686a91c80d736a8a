import { request } from 'node:http';
import { networkInterfaces } from 'node:os';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { encryptedFields, formBody } from '#engine/net/form.ts';
import { loadTables } from '#resource/tables/load.ts';
import { Player } from '#tests/support/Player.ts';
import { lastingKey } from './account/lastingKey.ts';
import { GameServer } from './core/GameServer.ts';
import { serve } from './serve.ts';

const tables = await loadTables();
const login = '/action/user/login';
const outerAddress = Object.values(networkInterfaces())
  .flat()
  .find((each) => each?.family === 'IPv4' && !each.internal)?.address;

async function served(address?: string) {
  const game = new GameServer({ tables });
  const { url, close } = await serve(game, { address });
  onTestFinished(close);
  const { port, host } = new URL(url);
  /** Not `fetch`, which would tidy the path and choose the host itself. */
  const ask = (path: string, headers = {}, hostname = '127.0.0.1') =>
    new Promise<{ status?: number; text: string }>((resolve, reject) => {
      const method = path === '/control' ? 'POST' : 'GET';
      request({ hostname, port, path, method, headers }, async (reply) =>
        resolve({ status: reply.statusCode, text: (await reply.toArray()).join('') }),
      )
        .on('error', reject)
        .end(method === 'POST' ? JSON.stringify({ call: 'requests', name: login }) : undefined);
    });
  return { game, host, ask };
}

test.each([
  [{}, 200],
  [{ host: 'localhost:1', origin: 'http://localhost:1' }, 200],
  [{ origin: 'http://elsewhere.example' }, 403],
  [{ origin: 'null' }, 403],
  [{ host: 'localhost.example', origin: 'http://localhost.example' }, 403],
])('a control call with the headers %j gets %i, and never a password', async (headers, expected) => {
  const { game, ask } = await served();
  await Player.http(game, login, { acc: 'ada', pwd: 'secret' });
  const { status, text } = await ask('/control', headers);
  expect([status, text.includes('ada'), text.includes('secret')]).toEqual([expected, expected === 200, false]);
});

test.skipIf(!outerAddress)('other machines reach the server only if it is told so, and never its control', async () => {
  await expect((await served()).ask('/config.js', {}, outerAddress)).rejects.toThrow('ECONNREFUSED');
  const { ask } = await served('0.0.0.0');
  expect((await ask('/config.js', {}, outerAddress)).status).toBe(200);
  expect((await ask('/control', { host: 'localhost' }, outerAddress)).status).toBe(403);
});

test.each([undefined, '0.0.0.0'])('listening on %s, it tells an address that no other program has', async (address) => {
  expect((await served(address)).host).toMatch(/^127\.0\.0\.1:/);
});

test("the game's socket opens for the served page and for programs, not for other pages", async () => {
  const { host } = await served();
  const opens = (origin?: string) =>
    new Promise((resolve) => {
      new WebSocket(`ws://${host}/game`, { origin }).on('open', () => resolve(true)).on('error', () => resolve(false));
    });
  expect(await Promise.all([`http://${host}`, undefined, 'http://elsewhere.example'].map(opens))).toEqual([
    true,
    true,
    false,
  ]);
});

test.each([
  [{}, 'ws'],
  [{ 'x-forwarded-proto': 'https' }, 'wss'],
])('a page that comes with the headers %j is told a "%s:" address', async (headers, scheme) => {
  const { game, host } = await served();
  const body = formBody(encryptedFields({ acc: 'ada', pwd: 'secret' }, game.encryptKey));
  const reply = await fetch(`http://${host}${login}`, { method: 'POST', headers, body });
  expect(await reply.json()).toMatchObject({ r: { newServer: { ad: `${scheme}://${host}/game` } } });
});

test('a page that was loaded before the server was started anew still logs in', async () => {
  const [before, after] = [1, 2].map(() => new GameServer({ tables, encryptKey: lastingKey() })) as [
    GameServer,
    GameServer,
  ];
  const form = formBody(encryptedFields({ acc: 'ada', pwd: 'secret' }, before.configuration('local').encryptKey));
  expect(JSON.parse(await after.http(login, form, 'ws://local/game'))).toMatchObject({ s: 0, r: { ac: 'ada' } });
});

test.each([
  [1 << 20, 200],
  [(1 << 20) + 1, 413],
])('a body of %i bytes gets %i', async (size, expected) => {
  vi.spyOn(console, 'warn').mockReturnValue(undefined);
  const { host } = await served();
  for (const path of [login, '/control']) {
    const body = path === login ? 'a'.repeat(size) : JSON.stringify({ call: 'requests', name: login }).padEnd(size);
    const reply = await fetch(`http://${host}${path}`, { method: 'POST', body });
    expect([path, reply.status]).toEqual([path, expected]);
  }
});

test('no path leaves its folder', async () => {
  const { ask } = await served();
  const paths = [
    '/resource/version.json',
    '/resource/..%2fclient/index.html',
    '/..%2fresource/version.json',
    '/resource/..%2f..%2fpackage.json',
  ];
  const replies = await Promise.all(paths.map((path) => ask(path)));
  expect(replies.map(({ status }) => status)).toEqual([200, 404, 404, 404]);
});
