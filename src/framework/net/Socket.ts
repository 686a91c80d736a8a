import { registerClass } from '#engine/classes.ts';
import { Log } from '#engine/Log.ts';
import { transport } from '#engine/net/transport.ts';
import type { WebSocketClient } from '#engine/net/WebSocketClient.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import { MessageCenter } from '../kit/MessageCenter.ts';
import type { ServerRequest } from '../kit/ServerRequest.ts';
import type { ByteArrayMsg, SocketMessage } from './ByteArrayMsg.ts';
import { SocketConst } from './SocketConst.ts';

/** When requests of one kind have been waiting so long without a break, a reply was lost. */
const patience = 30_000;

/** The connection to the game server. It never connects again by itself: the login module does. */
export class Socket extends BaseClass {
  private _socket: WebSocketClient | undefined;
  private _msg!: ByteArrayMsg;
  private _isConnecting = false;

  initServer(codec: ByteArrayMsg): void {
    this._msg = codec;
  }

  /** Opens a connection in place of any earlier one. "SOCKET_CONNECT" or "SOCKET_CLOSE" tells how it went. */
  connect(address: string): void {
    this.close();
    const url = /^wss?:/i.test(address) ? address : `ws://${address}`;
    this._socket = transport.socket(url, {
      open: () => {
        this._isConnecting = true;
        this.tell(SocketConst.SOCKET_CONNECT);
      },
      message: (bytes) => this._msg.receive(bytes),
      close: () => {
        Log.trace('onSocketClose');
        this.close();
        this.tell(SocketConst.SOCKET_CLOSE);
      },
      error: () => {
        Log.trace('onSocketError');
        this.ended();
        this.tell(SocketConst.SOCKET_ERROR);
      },
    });
    if (!this._socket) Log.trace('不支持WebSocket');
  }

  /** Without an open connection the request is lost: nothing waits for its reply. */
  send(message: SocketMessage): ServerRequest {
    const request = MessageCenter.getInstance().expectReply(String(-Number(message.type)), this, patience);
    if (this._socket && this._isConnecting) this._msg.send(this._socket, message);
    else this.forgetRequests();
    return request;
  }

  /** Ends the connection and tells nobody. */
  close(): void {
    this._socket?.close();
    this._socket = undefined;
    this.ended();
  }

  /** True while the connection is open. */
  isConnecting(): boolean {
    return this._isConnecting;
  }

  /** Whatever was asked so far, its reply no longer counts. */
  forgetRequests(): void {
    MessageCenter.getInstance().forgetRequests(this);
  }

  private ended(): void {
    this._isConnecting = false;
    this.forgetRequests();
  }

  private tell(event: string): void {
    MessageCenter.getInstance().dispatch(event);
  }
}

registerClass('Socket', Socket);
