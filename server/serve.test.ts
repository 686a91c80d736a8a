/*
 * Checks `serve` against real servers on free ports: who may reach the control, which socket
 * address a page is told, how large a body may be and which files are delivered. Each call of
 * `served` starts a server of its own, which is closed when the test finishes, while the tables
 * are loaded once and shared. Its `ask` sends a path and headers just as a test writes them, so
 * that odd ones reach the server.
 */
import { once } from 'node:events';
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
/**
 * Undefined on a machine without an IPv4 address for others; the test that needs one is then
 * skipped.
 */
const outerAddress = Object.values(networkInterfaces())
  .flat()
  .find((each) => each?.family === 'IPv4' && !each.internal)?.address;

async function served(address?: string) {
  const game = new GameServer({ tables });
  const { url, outerUrls, close } = await serve(game, { address, script: 'comeAnew()' });
  onTestFinished(close);
  const { port, host } = new URL(url);
  // A path with an entry here is posted with that body, any other is asked for by GET. The login
  // is encrypted with the key of this very game, which has to read it.
  const bodies: Record<string, string> = {
    '/control': JSON.stringify({ call: 'requests', name: login }),
    [login]: formBody(encryptedFields({ acc: 'ada', pwd: 'secret' }, game.encryptKey)),
  };
  /** Not `fetch`, which would tidy the path and choose the host itself. */
  const ask = (path: string, headers = {}, hostname = '127.0.0.1') =>
    new Promise<{ status?: number; text: string }>((resolve, reject) => {
      const method = path in bodies ? 'POST' : 'GET';
      request({ hostname, port, path, method, headers }, async (reply) =>
        resolve({ status: reply.statusCode, text: (await reply.toArray()).join('') }),
      )
        .on('error', reject)
        .end(bodies[path]);
    });
  return { game, host, outerUrls, ask };
}

// Without headers Node fills in the host itself. The port in the host need not be the one listened
// on: `localhost:1` passes, as its origin agrees. A forwarded header gets 403 even beside a local
// host.
test.each([
  [{}, 200],
  [{ host: 'localhost:1', origin: 'http://localhost:1' }, 200],
  [{ origin: 'http://elsewhere.example' }, 403],
  [{ origin: 'null' }, 403],
  [{ host: 'localhost.example', origin: 'http://localhost.example' }, 403],
  [{ host: 'localhost:8080', 'x-forwarded-proto': 'https' }, 403],
  [{ host: 'localhost:8080', 'x-forwarded-host': 'localhost:8080', origin: 'http://localhost:8080' }, 403],
])('a control call with the headers %j gets %i, and never a password', async (headers, expected) => {
  const { game, ask } = await served();
  // Without a login beforehand the list of requests would hold no name, and the absence of the
  // password would prove nothing.
  await Player.http(game, login, { acc: 'ada', pwd: 'secret' });
  const { status, text } = await ask('/control', headers);
  expect([status, text.includes('ada'), text.includes('secret')]).toEqual([expected, expected === 200, false]);
});

test.skipIf(!outerAddress)('other machines reach the server only if it is told so, and never its control', async () => {
  const closed = await served();
  await expect(closed.ask('/config.js', {}, outerAddress)).rejects.toThrow('ECONNREFUSED');
  const { ask, host, outerUrls } = await served('0.0.0.0');
  expect([closed.outerUrls, outerUrls[0]]).toEqual([[], `http://${outerAddress}:${new URL(`http://${host}`).port}/`]);
  // Only pages of this machine reach what makes them load anew.
  const scripts = await Promise.all([outerAddress, undefined].map((address) => ask('/config.js', {}, address)));
  expect(scripts.map(({ status, text }) => [status, text.includes('comeAnew()')])).toEqual([
    [200, false],
    [200, true],
  ]);
  // Naming localhost as the host does not help a request that comes by the outer address.
  expect((await ask('/control', { host: 'localhost' }, outerAddress)).status).toBe(403);
});

test.each([undefined, '0.0.0.0'])('listening on %s, it tells an address that no other program has', async (address) => {
  expect((await served(address)).host).toMatch(/^127\.0\.0\.1:/);
});

const https = { 'x-forwarded-proto': 'https' };
const local = 'localhost:8080';

// A row without a second value expects the socket to be refused. Otherwise the value is the
// address that the login must tell for the same headers.
test.each<[headers: Record<string, string>, socket?: string]>([
  [{ host: local }, 'ws://localhost:8080/game'],
  [{ host: local, origin: 'http://localhost:8080' }, 'ws://localhost:8080/game'],
  [{ host: local, origin: 'http://localhost:3000' }],
  [{ host: local, origin: 'http://elsewhere.example' }],
  [{ host: local, origin: 'file://' }],
  // Web servers in front leave the host as it was, without its port or with it, …
  [{ host: 'play.example', ...https }, 'wss://play.example/game'],
  [{ host: 'play.example', ...https, origin: 'https://play.example:8443' }, 'wss://play.example:8443/game'],
  [{ host: 'play.example:8443', origin: 'https://play.example:8443' }, 'wss://play.example:8443/game'],
  [{ host: 'play.example:443', ...https, origin: 'https://play.example' }, 'wss://play.example/game'],
  [{ host: 'play.example', ...https, origin: 'https://elsewhere.example' }],
  // … or tell it beside their own. Some do so with the origin, too.
  [{ host: local, 'x-forwarded-host': 'play.example', origin: 'https://play.example' }, 'wss://play.example/game'],
  [{ host: local, 'x-forwarded-host': 'play.example', ...https, origin: `http://${local}` }, 'wss://play.example/game'],
  [{ host: local, 'x-forwarded-host': 'play.example', ...https, origin: 'https://elsewhere.example' }],
  // Some tell the port on which they listen themselves, where the host is right.
  [
    { host: 'play.example:8443', 'x-forwarded-host': 'play.example:80', origin: 'https://play.example:8443' },
    'wss://play.example:8443/game',
  ],
  // Two of them in a row.
  [
    { host: local, 'x-forwarded-host': 'play.example, b', 'x-forwarded-proto': 'https,http' },
    'wss://play.example/game',
  ],
])('a page whose requests have the headers %j finds the game at %s', async (headers, socket) => {
  const { host, ask } = await served();
  const isOpen = await new Promise((resolve) => {
    // A refused handshake ends in `error`, so the promise settles either way. An open socket is
    // ended by the server's `close` after the test.
    new WebSocket(`ws://${host}/game`, { headers }).on('open', () => resolve(true)).on('error', () => resolve(false));
  });
  expect(isOpen).toBe(socket !== undefined);
  if (socket) expect(JSON.parse((await ask(login, headers)).text).r.newServer.ad).toBe(socket);
});

test('who only reads hears from the server before web servers in between end his connection', async () => {
  // Must come before `served`, which sets up the interval for pings. Only intervals are faked, so
  // that the network code keeps its real timeouts.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const { host } = await served();
  const socket = new WebSocket(`ws://${host}/game`);
  await once(socket, 'open');
  const isHeard = once(socket, 'ping');
  // Two rounds of 25,000 ms pass at once. The listener is already in place, and the first ping
  // settles it.
  vi.advanceTimersByTime(50_000);
  await isHeard;
});

test('a page that was loaded before the server was started anew still logs in', async () => {
  // Two servers stand for the one before and after the restart. Each asks for the key by itself,
  // so the form made for the first is readable to the second only if `lastingKey` gives the same
  // key again.
  const [before, after] = [1, 2].map(() => new GameServer({ tables, encryptKey: lastingKey() })) as [
    GameServer,
    GameServer,
  ];
  const form = formBody(encryptedFields({ acc: 'ada', pwd: 'secret' }, before.configuration().encryptKey));
  expect(JSON.parse(await after.http(login, form, 'ws://local/game'))).toMatchObject({ s: 0, r: { ac: 'ada' } });
});

// The limit itself, 1,048,576 bytes, is still accepted; one byte more is not.
test.each([
  [1 << 20, 200],
  [(1 << 20) + 1, 413],
])('a body of %i bytes gets %i', async (size, expected) => {
  // The server warns of each body that is too large, which would clutter the output.
  vi.spyOn(console, 'warn').mockReturnValue(undefined);
  const { host } = await served();
  for (const path of [login, '/control']) {
    // Blanks at the end keep the JSON valid at any size, and each character is one byte. The
    // login's body is no proper form, but here only the status counts.
    const body = path === login ? 'a'.repeat(size) : JSON.stringify({ call: 'requests', name: login }).padEnd(size);
    const reply = await fetch(`http://${host}${path}`, { method: 'POST', body });
    // The path is compared too, so that a failure shows which of the two it was.
    expect([path, reply.status]).toEqual([path, expected]);
  }
});

test('no path leaves its folder', async () => {
  const { ask } = await served();
  // An encoded slash survives the parsing of the URL, which would resolve a plain `..` by itself,
  // and becomes a slash only when the server decodes the path. So `/..%2fresource/version.json`
  // turns into `client/../resource/version.json`, outside the client's folder. The first path
  // shows that this file exists and that the 404 is due to the folder check.
  const paths = [
    '/resource/version.json',
    '/resource/..%2fclient/index.html',
    '/..%2fresource/version.json',
    '/resource/..%2f..%2fpackage.json',
  ];
  const replies = await Promise.all(paths.map((path) => ask(path)));
  expect(replies.map(({ status }) => status)).toEqual([200, 404, 404, 404]);
});
