import { registerClass } from '#engine/classes.ts';
import { encryptedFields } from '#engine/net/form.ts';
import { App } from './App.ts';
import type { BaseController, FunctionId, ModuleFunction } from './BaseController.ts';
import { ProtoType } from './ids/ProtoType.ts';
import { DataCache } from './kit/DataCache.ts';
import type { Listener } from './kit/MessageCenter.ts';
import type { ServerRequest } from './kit/ServerRequest.ts';
import type { SocketMessage } from './net/ByteArrayMsg.ts';
import type { URLVariables } from './net/Http.ts';
import type { MessageBody } from './net/Messages.ts';

type RequestName = Extract<keyof typeof ProtoType, `${string}_REQ`>;

/**
 * Base of the proxies: what a module asks of the servers and hears from them.
 *
 *     export class PackProxy extends BaseProxy {
 *       constructor(controller: PackController) {
 *         super(controller);
 *         this.receiveServerMsg(ProtoType.ITEM_UPDATE_PUSH, PackConst.ITEM_UPDATE_PUSH);
 *       }
 *
 *       // The module's function ITEM_USE_RES is called with the reply and the item.
 *       itemUseReq(item: number, count: number): ServerRequest {
 *         return this.request('ITEM_BACKPACK_USE_REQ', { id: item, count }, PackConst.ITEM_USE_RES, item);
 *       }
 *
 *       // For callers who wait until the reply has been handled.
 *       itemLoadReq(): Promise<string> {
 *         return this.request('ITEM_LOAD_DATA_REQ', {}, PackConst.ITEM_LOAD_RES).done();
 *       }
 *     }
 *
 * Wherever a handler is asked for, the id of one of the module's functions does as well as a function.
 */
export class BaseProxy<Controller extends BaseController = BaseController> {
  constructor(protected readonly _controller: Controller) {}

  applyFunc<Type extends ModuleFunction = ModuleFunction>(
    id: FunctionId<Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    return this._controller.applyFunc(id, ...args);
  }

  applyControllerFunc<Type extends ModuleFunction = ModuleFunction>(
    module: number,
    id: FunctionId<Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    return this._controller.applyControllerFunc(module, id, ...args);
  }

  /**
   * Sends a request and has its reply handled: `handler` gets the `ServerMessage`, then the context. The returned request
   * tells whether the reply is still due.
   */
  protected request<Name extends RequestName>(
    name: Name,
    body: MessageBody<Name> & object,
    handler: FunctionId | Listener,
    context?: unknown,
  ): ServerRequest {
    const type = ProtoType[name];
    this.receiveServerMsgOnce(String(-type), handler, this, context);
    return this.sendSocketMsg({ type, body });
  }

  /** For every message of the key: a response or push of `ProtoType`, a name of `SocketConst`, or an HTTP path. */
  receiveServerMsg(key: string, handler: FunctionId | Listener, owner: unknown = this, context?: unknown): void {
    App.MessageCenter.addListener(key, this.listener(handler), owner, context);
  }

  /**
   * For the reply to the request that is sent next under this key, so register first and then send; where nothing is
   * requested, for the next message.
   */
  receiveServerMsgOnce(key: string, handler: FunctionId | Listener, owner: unknown = this, context?: unknown): void {
    App.MessageCenter.addListenerOnce(key, this.listener(handler), owner, context);
  }

  removeServerMsg(key: string, handler: Listener, owner: unknown = this): void {
    App.MessageCenter.removeListener(key, handler, owner);
  }

  sendSocketMsg(message: SocketMessage): ServerRequest {
    return App.Socket.send(message);
  }

  /** Posts the parameters, enciphered, to the account server. The reply comes under the path. */
  sendHttpMsg(path: string, parameters: Readonly<Record<string, unknown>>): ServerRequest {
    return App.Http.send(path, this.getURLVariables(parameters));
  }

  /** The same in the clear, from pairs such as "id=1&step=20". */
  sendHttpMsgNormal(path: string, parameters: string): ServerRequest {
    return App.Http.send(path, Object.fromEntries(new URLSearchParams(parameters)));
  }

  getURLVariables(parameters: Readonly<Record<string, unknown>>): URLVariables {
    return encryptedFields(parameters, App.GlobalData.EncryptKey);
  }

  receiveServerHttpUpdateMsg(path: string, handler: Listener, owner: unknown = this): void {
    this.receiveServerMsg(path + DataCache.suffix, handler, owner);
  }

  receiveServerHttpUpdateMsgOnce(path: string, handler: Listener, owner: unknown = this): void {
    this.receiveServerMsgOnce(path + DataCache.suffix, handler, owner);
  }

  removeServerHttpUpdateMsg(path: string, handler: Listener, owner: unknown = this): void {
    this.removeServerMsg(path + DataCache.suffix, handler, owner);
  }

  private listener(handler: FunctionId | Listener): Listener {
    return typeof handler === 'function' ? handler : (...values) => this.applyFunc(handler, ...values);
  }
}

registerClass('BaseProxy', BaseProxy);
