// Sends files as a good web server would: packed, and not again to a browser that has them.
import { createHash } from 'node:crypto';
import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const packers = {
  br: (content: Buffer) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 8 } }),
  gzip: (content: Buffer) => promisify(gzip)(content),
};
type Packing = keyof typeof packers;

/** Pictures, sounds, fonts and the tables are packed already. */
const packable = /^text\/|json|svg/;

/** By packing and path, each in its newest version. */
const packed = new Map<string, { readonly tag: string; readonly content: Promise<Buffer> }>();

function packOnce(packing: Packing, path: string, tag: string, content: Buffer): Promise<Buffer> {
  const key = `${packing} ${path}`;
  let known = packed.get(key);
  if (known?.tag !== tag) {
    known = { tag, content: packers[packing](content) };
    packed.set(key, known);
  }
  return known.content;
}

/** The number that "version.json" lists for a file, and that the client adds to its address as `t`. */
export const versionOf = (content: Uint8Array): number => createHash('sha256').update(content).digest().readUInt32BE();

export async function deliver(
  request: IncomingMessage,
  response: ServerResponse,
  type: string,
  file: string | Buffer,
): Promise<void> {
  const content = typeof file === 'string' ? Buffer.from(file) : file;
  const { pathname, searchParams } = new URL(request.url ?? '/', 'http://host');
  const version = String(versionOf(content));
  const tag = `W/"${version}-${content.length}"`;
  // Only an address that changes with the content may be kept without asking. The client's own version does not.
  const isLasting = pathname.startsWith('/assets/') || searchParams.get('t') === version;
  const headers: OutgoingHttpHeaders = {
    'Cache-Control': isLasting ? 'public, max-age=31536000, immutable' : 'no-cache',
    ETag: tag,
    Vary: 'Accept-Encoding',
  };
  if (request.headers['if-none-match'] === tag) return void response.writeHead(304, headers).end();

  const accepted = String(request.headers['accept-encoding']).split(/\s*,\s*/);
  const packing = (['br', 'gzip'] as const).find((name) => packable.test(type) && accepted.includes(name));
  const body = packing ? await packOnce(packing, pathname, tag, content) : content;
  if (packing) headers['Content-Encoding'] = packing;
  response.writeHead(200, { ...headers, 'Content-Type': type, 'Content-Length': body.length }).end(body);
}
