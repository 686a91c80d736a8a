/*
 * Serves files from folders over HTTP on the local machine, matching each request's path to a
 * mount and answering 404 when reading fails.
 */
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';

/**
 * Keyed by extension with its dot; files of other kinds go out as plain bytes.
 */
const kinds: Readonly<Record<string, string>> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
};

/** Serves a folder on a free port of this machine; each path of `mounts` leads to a folder of its own. */
export async function serveFolders(mounts: Readonly<Record<string, string>>): Promise<{ url: string; close(): void }> {
  const server = createServer(async (request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname));
    // The first match in key order wins, so a longer prefix must stand before a shorter one that
    // it begins with.
    const mount = Object.keys(mounts).find((prefix) => path.startsWith(prefix));
    try {
      // A path that ends with its prefix leads to `index.html`.
      const file = join(mounts[mount ?? ''] ?? '', path.slice(mount?.length ?? 0) || 'index.html');
      const content = await readFile(file);
      response.writeHead(200, { 'content-type': kinds[extname(file)] ?? 'application/octet-stream' }).end(content);
    } catch {
      response.writeHead(404).end();
    }
  });
  // Port 0 lets the system choose, so the port is known only after listening has begun.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}/`, close: () => server.close() };
}
