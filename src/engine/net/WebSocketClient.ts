import { clock } from '../clock.ts';
import { Log } from '../Log.ts';

export interface SocketEvents {
  open(): void;
  message(bytes: Uint8Array): void;
  /** The far side or the network ended the connection, or it never came about. */
  close(): void;
  error(): void;
}

/** One connection, whose messages are bytes. */
export interface WebSocketClient {
  send(bytes: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

export function openSocket(url: string, events: SocketEvents): WebSocketClient | undefined {
  if (typeof WebSocket === 'undefined') return undefined;
  let socket: WebSocket;
  try {
    socket = new WebSocket(url);
  } catch (error) {
    // An https page may open no "ws:" address: that server can't be reached.
    Log.warn('The browser refuses the connection:', error);
    const stop = clock.after(0, () => events.close());
    return { send: () => {}, close: stop };
  }
  socket.binaryType = 'arraybuffer';
  socket.onopen = () => events.open();
  socket.onclose = () => events.close();
  socket.onerror = () => events.error();
  socket.onmessage = ({ data }) => {
    if (data instanceof ArrayBuffer) events.message(new Uint8Array(data));
  };
  return {
    send: (bytes) => socket.send(bytes),
    close() {
      socket.onopen = socket.onclose = socket.onerror = socket.onmessage = null;
      socket.close();
    },
  };
}
