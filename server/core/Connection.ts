import { randomBytes } from 'node:crypto';
import { type Cancel, clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { decodeBody, encodeFrame, type Frame, splitFrames } from '#framework/net/frame.ts';
import type { Messages } from '#framework/net/Messages.ts';
import { SocketConst } from '#framework/net/SocketConst.ts';
import { shopOf } from '../account/channels.ts';
import { readBody } from './bodies.ts';
import { type Fault, messageKey } from './Control.ts';
import type { PushName } from './GameModule.ts';
import type { GameServer } from './GameServer.ts';
import type { Lord } from './Lord.ts';
import { Reason, Refusal, refuse } from './refuse.ts';

/** The way to one client, whatever it is made of. */
export interface Link {
  send(bytes: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

type Login = Messages['ACCOUNT_LOGIN_REQ'];

const { FLATER, XXTE } = SocketConst;
/** Longer bodies are worth compressing. */
const longText = 1024;
/** Milliseconds. */
const defaultDelay = 3000;
/** Names of requests that change nothing. */
const readsOnly = /(?<!UN)LOAD/;
const elsewhere = { id: -101, state: 204 };

const requestNames: ReadonlyMap<number, string> = new Map(
  Object.entries(ProtoType).flatMap(([name, id]) => (typeof id === 'number' ? [[id, name] as const] : [])),
);

/** One client on the game's socket: reads its frames, has them answered, and knows the key of its login. */
export class Connection {
  readonly #server: GameServer;
  readonly #link: Link;
  #key = '';
  #lord: Lord | undefined;
  /** Requests that have come together and still wait for their turn. */
  readonly #waiting: Frame[] = [];
  /** Nothing has happened to the lord since he was last brought up to date. */
  #isUpToDate = false;
  #everyMinute: Cancel | undefined;
  /** What is sent no longer arrives. */
  #isCut = false;

  constructor(server: GameServer, link: Link) {
    this.#server = server;
    this.#link = link;
  }

  receive(bytes: Uint8Array): void {
    this.#waiting.push(...splitFrames(bytes));
    for (let frame = this.#waiting.shift(); frame; frame = this.#waiting.shift()) this.#take(frame);
    this.#isUpToDate = false;
  }

  /** The far side has gone, or plays no more. */
  closed(): void {
    this.#waiting.length = 0;
    this.#everyMinute?.();
    if (this.#lord) this.#server.leave(this, this.#lord);
    this.#lord = undefined;
  }

  close(): void {
    this.closed();
    this.#link.close();
  }

  /**
   * Tells the client that its account plays on another device. From now on all that it asks is refused: to a closed or silent
   * connection it would say that the server can't be reached.
   */
  replace(): void {
    this.send(elsewhere.id, {}, elsewhere.state);
    this.closed();
  }

  #take({ head, body }: Frame): void {
    let request: unknown;
    try {
      request = JSON.parse(decodeBody(body, head.ver, this.#key));
    } catch (error) {
      Log.warn(`The server cannot read request ${head.protoType}:`, error);
      return;
    }
    const key = String(head.protoType);
    this.#server.noteRequest(key, request);
    const fault = this.#server.takeFault(key);
    if (fault?.kind === 'drop') return;
    if (fault?.kind === 'close') this.close();
    else if (fault?.kind === 'delay')
      clock.after(fault.value ?? defaultDelay, () => this.#answer(head.protoType, request));
    else {
      this.#isCut = fault?.kind === 'cut';
      this.#answer(head.protoType, request, fault);
      if (this.#isCut) this.close();
    }
  }

  #answer(id: number, request: unknown, fault?: Fault): void {
    const name = requestNames.get(id) ?? String(id);
    try {
      if (fault?.kind === 'refuse') refuse(fault.value ?? Reason.failed);
      const { state = 200, body = {} } = this.#scripted(id) ?? { body: this.#reply(name, request) };
      if (name === 'ACCOUNT_LOGIN_REQ' && state === 200) this.#login(request as Login, body as { key: string });
      // The one request without a response.
      if (name !== 'HERO_ORDER_REQ') this.send(-id, body, state, fault?.kind === 'broken');
    } catch (error) {
      if (!(error instanceof Refusal)) Log.error(`The server fails at ${name}:`, error);
      this.send(-id, {}, error instanceof Refusal ? error.state : Reason.failed);
    }
  }

  #scripted(id: number): { state?: number; body?: unknown } | undefined {
    const reply = this.#server.scripted(String(id));
    return typeof reply === 'string' ? { body: JSON.parse(reply) } : reply;
  }

  #reply(name: string, request: unknown): unknown {
    if (name === 'ACCOUNT_LOGIN_REQ') return { key: randomBytes(8).toString('hex') };
    const lord = this.#lord;
    if (!lord) return refuse(Reason.unknown);
    const answer = lord.realm.answerTo(name);
    if (!answer) {
      Log.warn(`The server has no answer to ${name}`);
      return refuse(Reason.notOpen);
    }
    const bringUpToDate = () => {
      lord.realm.settle(lord);
      return lord.report();
    };
    if (!this.#isUpToDate) bringUpToDate();
    this.#isUpToDate = true;
    const reads = readsOnly.test(name);
    try {
      const body = answer(lord, readBody(name, request));
      // A login asks for fifty things at once: what their replies may have brought about is told before the last one.
      if (!reads || this.#waiting.length === 0) bringUpToDate();
      return body;
    } catch (error) {
      if (bringUpToDate() && !reads) Log.error(`${name} has changed something before it was refused`);
      throw error;
    }
  }

  #login({ name, token, channel, sid }: Login, { key }: Messages['ACCOUNT_LOGIN_RES']): void {
    const lord = this.#server.enter(this, name, token, sid);
    lord.channel = shopOf(channel);
    this.#everyMinute?.();
    this.#key = key + name;
    this.#lord = lord;
    // What has changed while he was away comes with his loads.
    lord.realm.settle(lord);
    lord.report();
    lord.absence.end();
    lord.send = (push, body, state) => this.#push(push, body, state);
    this.#everyMinute = clock.every(60_000, () => {
      lord.realm.settle(lord);
      lord.report();
    });
  }

  #push(name: PushName, body: unknown, state: number): void {
    const key = messageKey(name);
    const fault = this.#server.takeFault(key, true);
    const send = () => this.send(-Number(key), body, state, fault?.kind === 'broken');
    if (fault?.kind === 'close') this.close();
    else if (fault?.kind === 'delay') clock.after(fault.value ?? defaultDelay, send);
    else if (fault?.kind !== 'drop') send();
  }

  send(id: number, body: unknown, state: number, isBroken = false): void {
    if (this.#isCut) return;
    // The key's own message cannot be under the key.
    const isPlain = id === -ProtoType.ACCOUNT_LOGIN_REQ || JSON.stringify(body).length > longText;
    const frame = encodeFrame(id, body, isPlain ? FLATER : XXTE, this.#key, state);
    if (isBroken) frame.fill(0xff, SocketConst.MIN_LEN);
    this.#link.send(frame);
  }
}
