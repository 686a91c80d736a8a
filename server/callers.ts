import type { IncomingMessage } from 'node:http';

const loopbackAddress = /^(::1|(::ffff:)?127(\.\d+){3})$/;
const loopbackHost = /^(localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/i;
/** What web servers in front of this one add. Pages can't: browsers would first ask this server, which doesn't allow it. */
const forwarded = /^(via|(x-)?forwarded(-.+)?)$/;

const isForwarded = ({ headers }: IncomingMessage): boolean =>
  Object.keys(headers).some((name) => forwarded.test(name));

/** From this machine. The host counts too: a foreign page can have its own name resolve to this machine. */
export const isLocal = (request: IncomingMessage): boolean =>
  loopbackAddress.test(request.socket.remoteAddress ?? '') &&
  loopbackHost.test(request.headers.host ?? '') &&
  !isForwarded(request);

/** Of several web servers in a row each has added its value; that of the outermost comes first. */
const outermost = (value: unknown): string | undefined => /[^,\s]+/.exec(String(value ?? ''))?.[0];

const nameOf = (host: string): string => host.replace(/:\d+$/, '');

/** The origin of the page that asks, if this host sent it. Web servers in front may leave out its port, or add ":443". */
function originAt(host: string | undefined, request: IncomingMessage): string | undefined {
  const { origin = '' } = request.headers;
  if (!URL.canParse(origin)) return undefined;
  const page = new URL(origin);
  const usualPort = page.protocol === 'https:' ? 443 : 80;
  const names = [page.host, `${page.host}:${usualPort}`, ...(isForwarded(request) ? [page.hostname] : [])];
  return names.some((name) => name === host) ? origin : undefined;
}

/** From a page that this server did not serve. Programs name no origin. */
export function isForeign(request: IncomingMessage): boolean {
  const { origin, host, 'x-forwarded-host': outer } = request.headers;
  return origin !== undefined && !originAt(host, request) && !originAt(outermost(outer), request);
}

/** The game's address for whoever asks. Browsers let a page that came by https open only "wss:". */
export function socketFor(request: IncomingMessage): string {
  const { host = 'localhost', 'x-forwarded-host': outer, 'x-forwarded-proto': scheme } = request.headers;
  const reached = outermost(outer) ?? host;
  // Some tell their own port there; another name is that of a web server further out.
  const isOwnName = nameOf(reached) === nameOf(host);
  // The browser knows best by which scheme and port it has come.
  const page =
    originAt(reached, request) ??
    (isOwnName ? originAt(host, request) : undefined) ??
    `${outermost(scheme) === 'https' ? 'https' : 'http'}://${reached}`;
  return `${page.replace('http', 'ws')}/game`;
}
