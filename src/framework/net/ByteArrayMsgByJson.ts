import { Log } from '#engine/Log.ts';
import { parseJson } from '#engine/net/parseJson.ts';
import { ProtoType } from '../ids/ProtoType.ts';
import { MessageCenter } from '../kit/MessageCenter.ts';
import { ByteArrayMsg, type SocketMessage } from './ByteArrayMsg.ts';
import { decodeBody, encodeFrame, type Frame } from './frame.ts';
import type { ServerMessage } from './ServerMessage.ts';
import { SocketConst } from './SocketConst.ts';

/** Messages whose bodies are JSON. */
export class ByteArrayMsgByJson extends ByteArrayMsg {
  /** `key` gives that of the present login. */
  constructor(private readonly key: () => string) {
    super();
  }

  /**
   * A reply that cannot be read still ends its request: its listeners get the state 0 and an empty body, which they take
   * for a failure like any other. A push that cannot be read is dropped.
   */
  override decode({ head, body }: Frame): ServerMessage | undefined {
    try {
      return { head, body: parseJson(decodeBody(body, head.ver, this.key())) };
    } catch (error) {
      // What is said of a text that is no JSON quotes the text, and that may hold a token.
      const reason = error instanceof SyntaxError ? 'it is no JSON' : error;
      Log.error(`The body of message ${head.protoType} cannot be read:`, reason);
      const asked = MessageCenter.getInstance().awaitsReply(String(head.protoType));
      return asked ? { head: { ...head, state: 0 }, body: {} } : undefined;
    }
  }

  /** A timer may ask for something between the new connection and the login on it. */
  override canSend({ type }: SocketMessage): boolean {
    return Number(type) === ProtoType.ACCOUNT_LOGIN_REQ || this.key() !== '';
  }

  /** The account login comes before there is a key. */
  override encode({ type, body }: SocketMessage): Uint8Array<ArrayBuffer> {
    const id = Number(type);
    if (id !== ProtoType.ACCOUNT_LOGIN_REQ) return encodeFrame(id, body, SocketConst.XXTE, this.key());
    return encodeFrame(id, body, JSON.stringify(body) === '{}' ? 0 : SocketConst.FLATER, '');
  }
}
