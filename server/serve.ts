import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { networkInterfaces } from 'node:os';
import { extname, join, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { WebSocketServer } from 'ws';
import { isForeign, isLocal, socketFor } from './callers.ts';
import { control } from './control.ts';
import type { GameServer } from './core/GameServer.ts';
import { deliver } from './deliver.ts';

const build = fileURLToPath(new URL('../build/', import.meta.url));
const types: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.woff2': 'font/woff2',
};

const typeOf = (ending: string): string => types[ending] ?? 'application/octet-stream';

/** Bytes that a request may bring. */
const mostBytes = 1 << 20;

/** Milliseconds. Many web servers in front of this one end a connection that was silent for a minute. */
const longestSilence = 25_000;

class TooLarge extends Error {}

async function bodyOf(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  let size = 0;
  // Read to its end in any case, or the sender would not hear the answer.
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    if (size <= mostBytes) parts.push(part);
  }
  if (size > mostBytes) throw new TooLarge(`${request.url} was sent ${size} bytes`);
  return Buffer.concat(parts).toString();
}

function send(response: ServerResponse, type: string, content: string | Buffer, status = 200): void {
  response.writeHead(status, {
    'Content-Type': typeOf(type),
    'Cache-Control': 'no-cache',
  });
  response.end(content);
}

async function sendFile(request: IncomingMessage, response: ServerResponse, path: string): Promise<void> {
  const [folder, below] = path.startsWith('/resource/')
    ? ['resource', path.slice('/resource'.length)]
    : ['client', path];
  const file = join(build, folder, below);
  if (!file.startsWith(join(build, folder, sep))) return send(response, '.html', 'Not here', 404);
  try {
    await deliver(request, response, typeOf(extname(file)), await readFile(file));
  } catch {
    send(response, '.html', 'Not here', 404);
  }
}

async function sendControl(game: GameServer, request: IncomingMessage, response: ServerResponse): Promise<void> {
  if (!isLocal(request) || isForeign(request)) return send(response, '.html', 'Not for you', 403);
  const body = await bodyOf(request);
  try {
    send(response, '.json', control(game, body));
  } catch (error) {
    send(response, '.json', JSON.stringify({ error: String(error) }), 400);
  }
}

/** This machine's addresses for others. Those of containers on it are among them: nothing tells them apart. */
const outerAddresses = (): string[] =>
  Object.values(networkInterfaces())
    .flatMap((each = []) => each)
    .flatMap(({ address, family, internal }) => (family === 'IPv4' && !internal ? [address] : []));

/** Not "localhost": browsers first try that by IPv6, where another program may have the same port. */
function urlsOf({ address, family, port }: AddressInfo): Pick<Served, 'url' | 'outerUrls'> {
  const urlOf = (host: string) => `http://${host}:${port}/`;
  if (/^(0\.0\.0\.0|::)$/.test(address)) return { url: urlOf('127.0.0.1'), outerUrls: outerAddresses().map(urlOf) };
  return { url: urlOf(family === 'IPv6' ? `[${address}]` : address), outerUrls: [] };
}

interface Options {
  /** Absent: any that is free. */
  readonly port?: number;
  /** The address to listen on. Absent: loopback, which only this machine reaches. */
  readonly address?: string;
  /** Scripts and pages by their paths, where they are not those that the build has written. */
  readonly client?: Readonly<Record<string, string>>;
  /** Runs in each page of this machine before the client. */
  readonly script?: string;
}

export interface Served {
  readonly url: string;
  /** Where other machines find it, if it listens on all addresses. */
  readonly outerUrls: readonly string[];
  close(): void;
}

/** Serves all that a player needs on one port: the client, its resources, the account server and the game's socket. */
export async function serve(
  game: GameServer,
  { port = 0, address = '127.0.0.1', client, script = '' }: Options = {},
): Promise<Served> {
  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const asked = decodeURIComponent(new URL(request.url ?? '/', 'http://host').pathname);
    const path = asked.endsWith('/') ? `${asked}index.html` : asked;
    const known = client?.[path.slice(1)];
    if (path === '/config.js') {
      const settings = JSON.stringify(game.configuration());
      send(response, '.js', `var _gameCfg_ = ${settings};\n${isLocal(request) ? script : ''}`);
    } else if (request.method !== 'POST')
      await (known === undefined
        ? sendFile(request, response, path)
        : deliver(request, response, typeOf(extname(path)), known));
    else if (path === '/control') await sendControl(game, request, response);
    else if (game.answersPath(path))
      send(response, '.json', await game.http(path, await bodyOf(request), socketFor(request)));
    else send(response, '.html', 'Not here', 404);
  }

  const http = createServer((request, response) => {
    answer(request, response).catch((error) => {
      console.warn(String(error));
      if (error instanceof TooLarge) send(response, '.html', 'Too large', 413);
      // A reply that shall get lost: the client sees a broken connection.
      else response.destroy();
    });
  });
  const sockets = new WebSocketServer({
    server: http,
    path: '/game',
    maxPayload: mostBytes,
    verifyClient: ({ req }: { req: IncomingMessage }) => !isForeign(req),
  });
  sockets.on('connection', (socket) => {
    const connection = game.connect({ send: (bytes) => socket.send(bytes), close: () => socket.close() });
    socket.on('message', (data: Buffer) => connection.receive(data));
    socket.on('close', () => connection.closed());
    socket.on('error', (error) => console.warn(String(error)));
  });
  // Browsers answer by themselves. Who doesn't may be asleep, and keeps his connection.
  const pings = setInterval(() => {
    for (const socket of sockets.clients) socket.ping();
  }, longestSilence).unref();
  await new Promise<void>((done, fail) => {
    // It hears of the HTTP server's errors first.
    sockets.once('error', fail);
    http.listen(port, address, done);
  });
  return {
    ...urlsOf(http.address() as AddressInfo),
    close() {
      clearInterval(pings);
      for (const socket of sockets.clients) socket.terminate();
      http.close();
      http.closeAllConnections();
      // A war that ends in an hour would keep the process alive until then.
      for (const lord of game.lords.values()) lord.dropPlans();
    },
  };
}
