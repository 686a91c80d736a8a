import { encryptedFields } from '#engine/net/form.ts';
import { App } from './App.ts';
import type { AskedOf, BaseController, FunctionId, ModuleFunction } from './BaseController.ts';
import { ProtoType } from './ids/ProtoType.ts';
import { DataCache } from './kit/DataCache.ts';
import type { Listener } from './kit/MessageCenter.ts';
import { Pace } from './kit/Pace.ts';
import type { ServerRequest } from './kit/ServerRequest.ts';
import type { SocketMessage } from './net/ByteArrayMsg.ts';
import type { URLVariables } from './net/Http.ts';
import type { AnsweredName, IncomingName, MessageKey, Messages, ReplyTo, RequestName } from './net/Messages.ts';
import type { ServerMessage } from './net/ServerMessage.ts';
import { showServerTip } from './net/showServerTip.ts';
import { ofLord } from './ofLord.ts';
import { noteReply, noteRequest } from './view/PageLoads.ts';

/** Gets the body of a reply or push with state 200, and the key that it came under, for `notify`. */
type BodyHandler<Name extends IncomingName> = (body: Messages[Name], key: MessageKey<Name>) => void;
/** Gets a reply with any other state, in place of the tip that tells the player why. */
export type RefusalHandler = (state: number, reply: ServerMessage<unknown>) => void;

/**
 * Base of the proxies: what a module asks of the servers, and what it does with their answers. The name of a message
 * gives the types of its bodies; what else a handler needs, it takes from the arguments around it.
 *
 *     export class ShopProxy extends BaseProxy<ShopController> {
 *       constructor(controller: ShopController) {
 *         super(controller);
 *         this.listen('SHOP_TIME_OPEN_PUSH', (update) => this.changed(update));
 *       }
 *
 *       buy = (pid: number, num: number) => this.request('SHOP_BUY_REQ', { pid, num }, ({ ob }) => this.gained(ob));
 *       loadState = () => this.requestAlways('SHOP_TIME_STATE_REQ', {}).done();
 *     }
 */
export class BaseProxy<Controller extends BaseController = BaseController> {
  /** Keys that `listen` was called for. */
  private readonly lasting = new Set<string>();
  /** By name and body. */
  @ofLord private accessor paces = new Map<string, Pace>();

  constructor(protected readonly _controller: Controller) {}

  /** The module's model of this login. */
  protected get model(): Controller['model'] {
    return this._controller.model;
  }

  applyFunc<Type extends ModuleFunction = ModuleFunction>(
    id: FunctionId<Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    return this._controller.applyFunc(id, ...args);
  }

  applyControllerFunc<Id extends number, Type extends ModuleFunction = ModuleFunction>(
    module: Id,
    id: AskedOf<Id, Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    return this._controller.applyControllerFunc(module, id, ...args);
  }

  /**
   * Sends an order: a request that changes something. If it equals the newest one of its name and that still waits, the caller
   * gets that one, and his handlers are dropped. When no reply comes neither handler is called, and the player is told after
   * the next load. Without handlers of its own the reply is left to `listen`.
   */
  protected request<Name extends AnsweredName>(
    name: Name,
    body: Messages[Name],
    accepted?: BodyHandler<ReplyTo<Name>>,
    refused?: RefusalHandler,
  ): ServerRequest {
    return this.ask({ type: ProtoType[name], body, isOrder: true }, accepted, refused);
  }

  /**
   * As `request`, for what is sold, costs more each time or is free once: until the reply has come, the player sees neither
   * the thing nor its next price. So it isn't sent while an equal one waits, whatever was sent after that, or another of a
   * `series` with one price.
   */
  protected requestInTurn<Name extends AnsweredName>(
    name: Name,
    body: Messages[Name],
    accepted?: BodyHandler<ReplyTo<Name>>,
    series = JSON.stringify(body),
  ): ServerRequest {
    return this.ask({ type: ProtoType[name], body, isOrder: true, turn: series }, accepted, undefined);
  }

  /** As `request`, sent even while an equal order waits: for what is repeated on purpose. */
  protected requestEachTime<Name extends AnsweredName>(
    name: Name,
    body: Messages[Name],
    accepted?: BodyHandler<ReplyTo<Name>>,
  ): ServerRequest {
    return this.ask({ type: ProtoType[name], body, isOrder: true, always: true }, accepted, undefined);
  }

  /**
   * For what changes nothing that the player owns: a letter or a lord's page that opens, a note of what he has seen. A second tap
   * doesn't open it twice.
   */
  protected requestOnce<Name extends AnsweredName>(
    name: Name,
    body: Messages[Name],
    accepted?: BodyHandler<ReplyTo<Name>>,
    refused?: RefusalHandler,
  ): ServerRequest {
    return this.ask({ type: ProtoType[name], body }, accepted, refused);
  }

  /** For reads, notices of a window and chat lines: sent even while an equal request waits. */
  protected requestAlways<Name extends AnsweredName>(
    name: Name,
    body: Messages[Name],
    accepted?: BodyHandler<ReplyTo<Name>>,
    refused?: RefusalHandler,
  ): ServerRequest {
    return this.ask({ type: ProtoType[name], body, always: true }, accepted, refused);
  }

  /**
   * For what the client asks by itself until the server gives it. A timer may call it as often as it likes: the request
   * is sent once a second at most, after each refusal in a row only after twice as long, and never while it waits. The
   * player is not told of refusals. Returns nothing when nothing was sent.
   */
  protected requestSilently<Name extends AnsweredName>(
    name: Name,
    body: Messages[Name],
    accepted?: BodyHandler<ReplyTo<Name>>,
    refused?: RefusalHandler,
  ): ServerRequest | undefined {
    const content = name + JSON.stringify(body);
    const pace = this.paces.get(content) ?? new Pace();
    this.paces.set(content, pace);
    if (!pace.takeTurn()) return undefined;
    const request = this.requestAlways(
      name,
      body,
      (update, key) => {
        pace.accepted();
        accepted?.(update, key);
      },
      (state, reply) => {
        pace.refused();
        refused?.(state, reply);
      },
    );
    request.silent = true;
    pace.request = request;
    return request;
  }

  /** For a request whose reply, if there is one, nobody listens for. Always sent. */
  protected send<Name extends RequestName>(name: Name, body: Messages[Name]): void {
    this.sendSocketMsg({ type: ProtoType[name], body, always: true });
  }

  /** For good: pushes, and replies that count even when they come late or unasked. Call it in the constructor. */
  protected listen<Name extends IncomingName>(
    names: Name | readonly Name[],
    accepted?: BodyHandler<Name>,
    refused: RefusalHandler = showRefusal,
  ): void {
    for (const name of typeof names === 'string' ? [names] : names) {
      const key = String(ProtoType[name]);
      this.lasting.add(key);
      this.receiveServerMsg(key, byState(key, accepted, refused));
    }
  }

  /** For the pushes whose state means nothing. */
  protected listenInAnyState<Name extends IncomingName>(name: Name, handler: BodyHandler<Name>): void {
    const key = String(ProtoType[name]) as MessageKey<Name>;
    this.listen(name, handler, (_state, reply) => handler((reply.body ?? {}) as Messages[Name], key));
  }

  private ask(
    message: SocketMessage,
    accepted: Listener | undefined,
    refused: RefusalHandler | undefined,
  ): ServerRequest {
    const key = String(-Number(message.type));
    // A refusal that a lasting listener hears too is shown once, by that.
    this.receiveServerMsgOnce(
      key,
      byState(key, accepted, refused ?? (this.lasting.has(key) ? undefined : showRefusal)),
    );
    const request = this.sendSocketMsg(message);
    // The player himself may ask what the client has just asked.
    request.silent = false;
    noteRequest(key, request);
    return request;
  }

  // ---- by key and without types: for connection events and the account server ----

  /** For every message of the key: a response or push of `ProtoType`, a name of `SocketConst`, or an HTTP path. */
  receiveServerMsg(key: string, handler: Listener, owner: unknown = this, context?: unknown): void {
    App.MessageCenter.addListener(key, handler, owner, context);
  }

  /**
   * For the reply to the request that is sent next under this key, so register first and then send; where nothing is
   * requested, for the next message.
   */
  receiveServerMsgOnce(key: string, handler: Listener, owner: unknown = this, context?: unknown): void {
    App.MessageCenter.addListenerOnce(key, handler, owner, context);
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

  /** Sends a request without encryption, from pairs such as "id=1&step=20". */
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
}

const showRefusal: RefusalHandler = (_state, reply) => showServerTip(reply);

const byState = (key: string, accepted?: Listener, refused?: RefusalHandler) => (reply: ServerMessage<unknown>) => {
  const { answered } = App.MessageCenter;
  if (answered) answered.isAccepted = reply.head.state === 200;
  if (reply.head.state === 200) {
    noteReply(key);
    accepted?.(reply.body, key);
  } else refused?.(reply.head.state, reply);
};
