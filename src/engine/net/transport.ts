import { browserRequest, type HttpRequest } from './HttpRequest.ts';
import { openSocket, type SocketEvents, type WebSocketClient } from './WebSocketClient.ts';

/**
 * The two ways out of the client. Whoever puts functions of his own here, such as a test that joins client and local
 * server in memory, or the adapter of a runtime without `fetch`, changes them for everybody.
 */
export const transport: {
  /** Gives the reply's bytes; rejects when there is none or its status tells of a failure. */
  http: (request: HttpRequest, signal: AbortSignal) => Promise<Uint8Array>;
  /** Nothing where there are no WebSockets. No event comes before the call has returned, none after `close`. */
  socket: (url: string, events: SocketEvents) => WebSocketClient | undefined;
} = { http: browserRequest, socket: openSocket };
