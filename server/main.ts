import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { WebSocketServer } from 'ws';
import { loadTables } from '../resource/tables/load.ts';
import { control } from './control.ts';
import { GameServer } from './core/GameServer.ts';

/**
 * Serves all that a player needs on one port: the built client, its resources, the account server and the game's socket.
 * `PORT` chooses the port; `ENCRYPT_KEY` the key of the client's requests, for a client that is configured elsewhere.
 */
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

const game = new GameServer({ tables: await loadTables(), encryptKey: process.env.ENCRYPT_KEY });

async function bodyOf(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part);
  return Buffer.concat(parts).toString();
}

function send(response: ServerResponse, type: string, content: string | Buffer, status = 200): void {
  response.writeHead(status, {
    'Content-Type': types[type] ?? 'application/octet-stream',
    'Cache-Control': 'no-cache',
  });
  response.end(content);
}

async function sendFile(response: ServerResponse, path: string): Promise<void> {
  const folder = path.startsWith('/resource/') ? build : join(build, 'client');
  const file = normalize(join(folder, path.endsWith('/') ? `${path}index.html` : path));
  if (!file.startsWith(folder.endsWith(sep) ? folder : folder + sep)) return send(response, '.html', 'Not here', 404);
  try {
    send(response, extname(file), await readFile(file));
  } catch {
    send(response, '.html', 'Not here', 404);
  }
}

async function sendControl(request: IncomingMessage, response: ServerResponse): Promise<void> {
  try {
    send(response, '.json', control(game, request.headers, await bodyOf(request)));
  } catch (error) {
    send(response, '.json', JSON.stringify({ error: String(error) }), 400);
  }
}

const http = createServer(async (request, response) => {
  const host = request.headers.host ?? 'localhost';
  try {
    const path = decodeURIComponent(new URL(request.url ?? '/', 'http://host').pathname);
    if (path === '/config.js') send(response, '.js', `var _gameCfg_ = ${JSON.stringify(game.configuration(host))};`);
    else if (request.method !== 'POST') await sendFile(response, path);
    else if (path === '/control') await sendControl(request, response);
    else if (game.answersPath(path)) send(response, '.json', await game.http(path, await bodyOf(request), host));
    else send(response, '.html', 'Not here', 404);
  } catch (error) {
    // A reply that shall get lost: the client sees a broken connection.
    console.warn(String(error));
    response.destroy();
  }
});

const sockets = new WebSocketServer({ server: http, path: '/game' });
sockets.on('connection', (socket) => {
  const connection = game.connect({ send: (bytes) => socket.send(bytes), close: () => socket.close() });
  socket.on('message', (data: Buffer) => connection.receive(data));
  socket.on('close', () => connection.closed());
  socket.on('error', (error) => console.warn(String(error)));
});

const wanted = Number(process.env.PORT ?? 8080);
// It hears of the HTTP server's errors first.
sockets.on('error', (error) => {
  console.error(`Cannot listen on port ${wanted}: ${error.message}. PORT chooses another.`);
  process.exit(1);
});
http.listen(wanted, () => {
  const address = http.address();
  const port = typeof address === 'object' && address ? address.port : wanted;
  console.log(`Three Banners: http://localhost:${port}/`);
});
