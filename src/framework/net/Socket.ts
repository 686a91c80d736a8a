import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { openAhead, socketTo } from '#engine/net/openAhead.ts';
import type { WebSocketClient } from '#engine/net/WebSocketClient.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import { MessageCenter } from '../kit/MessageCenter.ts';
import type { ServerRequest } from '../kit/ServerRequest.ts';
import type { ByteArrayMsg, SocketMessage } from './ByteArrayMsg.ts';
import { SocketConst } from './SocketConst.ts';

/** Milliseconds that each request waits for its reply. */
export const replyTime = 30_000;

/** Milliseconds for which a connection that is tried out may be silent: far more than a slow one needs. */
const longestSilence = 5000;

const urlOf = (address: string): string => (/^wss?:/i.test(address) ? address : `ws://${address}`);

/** The connection to the game server. It never connects again by itself: the login module does. */
export class Socket extends BaseClass {
  private _socket: WebSocketClient | undefined;
  private _msg!: ByteArrayMsg;
  private _isConnecting = false;
  /** When the last frame came. */
  private heardAt = 0;

  initServer(codec: ByteArrayMsg): void {
    this._msg = codec;
  }

  /** Shakes hands with the server to which `connect` will lead in a moment. */
  connectAhead(address: string): void {
    openAhead(urlOf(address));
  }

  /** Opens a connection in place of any earlier one. "SOCKET_CONNECT" or "SOCKET_CLOSE" tells how it went. */
  connect(address: string): void {
    this.close();
    this._socket = socketTo(urlOf(address), {
      open: () => {
        this._isConnecting = true;
        this.tell(SocketConst.SOCKET_CONNECT);
      },
      message: (bytes) => {
        this.heardAt = clock.now();
        this._msg.receive(bytes);
      },
      close: () => {
        Log.trace('onSocketClose');
        this.lose();
      },
      error: () => {
        Log.trace('onSocketError');
        this._isConnecting = false;
        this.tell(SocketConst.SOCKET_ERROR);
      },
    });
    if (!this._socket) Log.trace('不支持WebSocket');
  }

  /**
   * A request that equals the newest one of its name is not sent while that one waits, unless it is marked `always`: a
   * second tap must not pay again. With a `turn` it waits for older ones, too. Without an open connection, or before its login, the request is lost: nothing waits for
   * its reply.
   */
  send(message: SocketMessage): ServerRequest {
    const center = MessageCenter.getInstance();
    const key = String(-Number(message.type));
    const content = message.turn ?? JSON.stringify(message.body);
    const repeated = !message.always && center.repeatOf(key, content, message.turn !== undefined);
    if (repeated) return repeated;
    // An order that is given up must not arrive any more, nor the reply to a read be taken for that to a later one.
    const missed = (isPassedOver: boolean) => {
      if (message.isOrder) this.lose();
      else if (!isPassedOver) {
        this.tell(SocketConst.SOCKET_SILENT);
        return longestSilence;
      }
      return 0;
    };
    const request = center.expectReply(key, this, { content, patience: replyTime, missed });
    request.isOrder = message.isOrder ?? false;
    if (this._socket && this._isConnecting && this._msg.canSend(message)) this._msg.send(this._socket, message);
    else center.forgetRequests(this, request);
    return request;
  }

  /** The connection may have died without a word: it is lost if there is silence while the request waits. */
  loseIfSilent(request: ServerRequest, silence = 0): void {
    const since = clock.now();
    clock.after(longestSilence - silence, () => {
      if (!request.waiting) return;
      if (this.heardAt < since) this.lose();
      else this.loseIfSilent(request, clock.now() - this.heardAt);
    });
  }

  /** Ends the connection and tells nobody. */
  close(): void {
    this._socket?.close();
    this._socket = undefined;
    this._isConnecting = false;
    this.forgetRequests();
  }

  /** True while the connection is open. */
  isConnecting(): boolean {
    return this._isConnecting;
  }

  /** When the server last told something by itself, other than lines of the chat. */
  get newsAt(): number {
    return this._msg.newsAt;
  }

  /** Forgets all requests: whatever was asked so far, its reply no longer counts. */
  forgetRequests(): void {
    MessageCenter.getInstance().forgetRequests(this);
  }

  /** The connection is dead, or counts as that: ends it, and "SOCKET_CLOSE" leads to a new one. */
  lose(): void {
    const hasOrders = MessageCenter.getInstance().awaitsOrder(this);
    this.close();
    this.tell(SocketConst.SOCKET_CLOSE, hasOrders);
  }

  private tell(event: string, ...values: unknown[]): void {
    MessageCenter.getInstance().dispatch(event, ...values);
  }
}
