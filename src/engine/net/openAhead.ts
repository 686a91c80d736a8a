import { clock } from '../clock.ts';
import { transport } from './transport.ts';
import type { SocketEvents, WebSocketClient } from './WebSocketClient.ts';

/** Milliseconds. A line that has stood idle for longer may be dead without anybody knowing. */
const fresh = 10_000;

/** A connection that nobody has asked for yet. */
interface Line {
  readonly url: string;
  readonly since: number;
  socket?: WebSocketClient | undefined;
  isOpen: boolean;
  /** Present from the moment when it is taken. */
  events?: SocketEvents | undefined;
}

let ahead: Line | undefined;

function drop(line: Line | undefined): void {
  line?.socket?.close();
  if (line === ahead) ahead = undefined;
}

/** Begins to open a connection for which `socketTo` will be asked in a moment. If it fails, nobody hears of it. */
export function openAhead(url: string): void {
  drop(ahead);
  const line: Line = { url, since: clock.now(), isOpen: false };
  ahead = line;
  line.socket = transport.socket(url, {
    open: () => {
      line.isOpen = true;
      line.events?.open();
    },
    message: (bytes) => line.events?.message(bytes),
    close: () => (line.events ? line.events.close() : drop(line)),
    error: () => (line.events ? line.events.error() : drop(line)),
  });
}

/** As `transport.socket`, over the connection that was opened ahead if there is one. */
export function socketTo(url: string, events: SocketEvents): WebSocketClient | undefined {
  const line = ahead;
  const { socket } = line ?? {};
  if (!line || !socket || line.url !== url || clock.now() - line.since > fresh) {
    drop(line);
    return transport.socket(url, events);
  }
  ahead = undefined;
  line.events = events;
  if (line.isOpen) queueMicrotask(() => line.events?.open());
  return {
    send: (bytes) => socket.send(bytes),
    close() {
      line.events = undefined;
      socket.close();
    },
  };
}
