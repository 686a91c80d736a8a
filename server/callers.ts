import type { IncomingMessage } from 'node:http';

const loopbackAddress = /^(::1|(::ffff:)?127(\.\d+){3})$/;
const loopbackHost = /^(localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/i;

/** From this machine. The host counts too: a foreign page can have its own name resolve to this machine. */
export const isLocal = ({ socket, headers }: IncomingMessage): boolean =>
  loopbackAddress.test(socket.remoteAddress ?? '') && loopbackHost.test(headers.host ?? '');

/** From a page that this server did not serve. Programs name no origin. */
export const isForeign = ({ headers: { origin, host } }: IncomingMessage): boolean =>
  origin !== undefined && !(URL.canParse(origin) && new URL(origin).host === host);
