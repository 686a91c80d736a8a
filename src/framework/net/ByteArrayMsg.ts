import { clock } from '#engine/clock.ts';
import type { WebSocketClient } from '#engine/net/WebSocketClient.ts';
import { ProtoType } from '../ids/ProtoType.ts';
import { MessageCenter } from '../kit/MessageCenter.ts';
import { type Frame, splitFrames } from './frame.ts';
import type { ServerMessage } from './ServerMessage.ts';

/** A request as modules hand it to the socket. */
export interface SocketMessage {
  /** Number of the request, such as `ProtoType.CHAT_MSG_REQ`. */
  readonly type: number | string;
  readonly body: object;
  /** It changes something. */
  readonly isOrder?: boolean;
  /** Sent even while an equal request waits for its reply. */
  readonly always?: boolean;
  /** Not sent while another request of its kind has the same words here and waits, whatever was sent since. */
  readonly turn?: string;
}

/** Between the socket's bytes and the message centre. Subclasses know how messages are written. */
export abstract class ByteArrayMsg {
  /** When something last came that nobody had asked for. Lines of the chat don't count: they tell of no time left. */
  newsAt = 0;

  receive(bytes: Uint8Array): void {
    const center = MessageCenter.getInstance();
    for (const frame of splitFrames(bytes)) {
      const message = this.decode(frame);
      const key = String(frame.head.protoType);
      if (key !== ProtoType.CHAT_MSG_PUSH && !center.awaitsReply(key)) this.newsAt = clock.now();
      if (message) center.dispatch(key, message);
    }
  }

  /** False while the server could not read it. */
  abstract canSend(message: SocketMessage): boolean;

  send(socket: WebSocketClient, message: SocketMessage): void {
    socket.send(this.encode(message));
  }

  /** Reads a frame; nothing when it cannot be read. */
  abstract decode(frame: Frame): ServerMessage | undefined;

  /** Makes a whole frame of a message. */
  abstract encode(message: SocketMessage): Uint8Array<ArrayBuffer>;
}
