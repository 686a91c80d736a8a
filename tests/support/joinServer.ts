import { transport } from '#engine/net/transport.ts';
import { utf8 } from '#engine/net/utf8.ts';
import type { GameServer } from '#server/core/GameServer.ts';

/** Leads all requests and sockets of the client to a server in the same process. The returned function ends that. */
export function joinServer(server: GameServer): () => void {
  const { http, socket } = transport;
  transport.http = async ({ url, body = '' }) => {
    const form = typeof body === 'string' ? body : utf8.decode(body);
    return utf8.encode(await server.http(new URL(url).pathname, form, 'ws://local/game'));
  };
  // As on a real way, nothing arrives before the call that caused it has returned, and what was sent at once arrives together.
  transport.socket = (_url, events) => {
    let isOpen = true;
    const soon = (call: () => void) => queueMicrotask(() => isOpen && call());
    const end = () => {
      isOpen = false;
      connection.closed();
    };
    const connection = server.connect({
      send: (bytes) => soon(() => events.message(bytes)),
      close: () =>
        soon(() => {
          end();
          events.close();
        }),
    });
    soon(() => events.open());
    const sent: Uint8Array[] = [];
    const deliver = () => connection.receive(Buffer.concat(sent.splice(0)));
    return { send: (bytes) => sent.push(bytes) === 1 && soon(deliver), close: end };
  };
  return () => Object.assign(transport, { http, socket });
}
