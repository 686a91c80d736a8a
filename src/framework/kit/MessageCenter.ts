import { type Cancel, clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { BaseClass } from './BaseClass.ts';
import { ServerRequest } from './ServerRequest.ts';
import { typeName } from './typeName.ts';

// biome-ignore lint/suspicious/noExplicitAny: what a listener takes depends on its key
export type Listener = (...values: any[]) => unknown;

class Registration {
  removed = false;

  constructor(
    readonly listener: Listener,
    readonly owner: unknown,
    readonly parameter: unknown,
  ) {}
}

/** One dispatched message. */
class MessageVo {
  constructor(
    readonly key: string,
    readonly values: readonly unknown[],
  ) {}
}

/** What the sender of a request tells about it. */
interface Terms {
  /** What it asks for, as a text by which `repeatOf` knows an equal request. */
  readonly content?: string | undefined;
  /** Milliseconds after which its reply is no longer due. */
  readonly patience?: number;
  /**
   * Called then, if anybody is listening for the reply. `isPassedOver`: what was sent later has been answered. Gives the
   * milliseconds for which it waits on.
   */
  readonly missed?: (isPassedOver: boolean) => number;
}

interface Waiting {
  readonly request: ServerRequest;
  readonly sender: unknown;
  readonly content: string | undefined;
  readonly once: readonly Registration[];
  stopClock?: Cancel;
}

/** All that waits for messages of one key. */
class Channel {
  /** Replaced, never changed, so that a running delivery keeps its place. */
  lasting: readonly Registration[] = [];
  /** Heard once. They wait for the next request of this key, which takes them along, or for the next message. */
  once: readonly Registration[] = [];
  requests: Waiting[] = [];

  isListenedFor({ once }: Waiting): boolean {
    return this.lasting.length > 0 || once.length > 0;
  }

  /** The request waits no longer. */
  end(waiting: Waiting): void {
    this.requests = this.requests.filter((each) => each !== waiting);
    waiting.stopClock?.();
    waiting.request.waiting = false;
    // Whoever awaits the message goes on only after the running listeners.
    waiting.request.settle();
  }
}

/**
 * Hands messages to listeners, by text keys: the id of a frame ("-5159"), the path of an HTTP request, or the name of an
 * event. It also knows which reply belongs to which request. A server answers the requests of one kind in their order,
 * so a reply settles the oldest: it reaches all lasting listeners, and of those who listen once the ones that were
 * registered just before that request was sent.
 */
export class MessageCenter extends BaseClass {
  private readonly channels = new Map<string, Channel>();
  private readonly queue: MessageVo[] = [];
  /** By sender: when the newest of his answered requests was sent. */
  private readonly answeredUntil = new Map<unknown, number>();
  /** The request whose reply is being handled. */
  answered: ServerRequest | undefined;
  /** Whether news are being handled: something that nobody has asked for. */
  tellsNews = false;

  /** The listener is called with the dispatched values, then with the parameter. */
  addListener(key: string, listener: Listener, owner: unknown, parameter?: unknown): void {
    const channel = this.channel(key);
    channel.lasting = [...channel.lasting, new Registration(listener, owner, parameter)];
  }

  addListenerOnce(key: string, listener: Listener, owner: unknown, parameter?: unknown): void {
    const channel = this.channel(key);
    channel.once = [...channel.once, new Registration(listener, owner, parameter)];
  }

  removeListener(key: string, listener: Listener, owner: unknown): void {
    const channel = this.channels.get(key);
    if (!channel) return;
    for (const each of [channel.lasting, channel.once, ...channel.requests.map(({ once }) => once)].flat()) {
      if (each.listener === listener && each.owner === owner) each.removed = true;
    }
    channel.lasting = channel.lasting.filter(({ removed }) => !removed);
    channel.once = channel.once.filter(({ removed }) => !removed);
  }

  /** What is dispatched while listeners are being called waits for its turn, so that all hear everything in one order. */
  dispatch(key: string, ...values: unknown[]): void {
    this.queue.push(new MessageVo(key, values));
    if (this.queue.length > 1) return;
    for (const message of this.queue) this.deliver(message);
    this.queue.length = 0;
  }

  private deliver({ key, values }: MessageVo): void {
    const channel = this.channels.get(key);
    if (!channel) return;
    const answered = channel.requests.at(0);
    const once = answered ? answered.once : channel.once;
    this.answered = answered?.request;
    this.tellsNews = !answered;
    if (answered) {
      const { sender, request } = answered;
      request.isAnswered = true;
      channel.end(answered);
      this.answeredUntil.set(sender, Math.max(request.sentAt, this.answeredUntil.get(sender) ?? 0));
    } else channel.once = [];
    for (const each of channel.lasting) this.call(key, each, values);
    for (const each of once) this.call(key, each, values);
    this.answered = undefined;
    this.tellsNews = false;
  }

  private call(key: string, { listener, owner, parameter, removed }: Registration, values: readonly unknown[]): void {
    if (removed) return;
    try {
      if (parameter === undefined) listener.apply(owner, values as unknown[]);
      else listener.call(owner, ...values, parameter);
    } catch (error) {
      Log.error(`${typeName(owner)} failed on "${key}":`, error);
    }
  }

  /** Call it when a request is sent whose reply will be dispatched under the key. */
  expectReply(key: string, sender: unknown, { content, patience, missed }: Terms = {}): ServerRequest {
    const channel = this.channel(key);
    const waiting: Waiting = { request: new ServerRequest(), sender, content, once: channel.once };
    channel.requests.push(waiting);
    channel.once = [];
    if (patience !== undefined) {
      const giveUp = () => {
        const isPassedOver = (this.answeredUntil.get(sender) ?? 0) > waiting.request.sentAt;
        const more = channel.isListenedFor(waiting) && missed?.(isPassedOver);
        if (more) waiting.stopClock = clock.after(more, giveUp);
        else channel.end(waiting);
      };
      // Where the page has stood still, timers ring before it gets what has come meanwhile.
      waiting.stopClock = clock.after(patience, () => {
        waiting.stopClock = clock.after(0, giveUp);
      });
    }
    return waiting.request;
  }

  /**
   * The newest request of the key, or any of them, if it has this content and its reply is awaited. The caller then sends
   * nothing, so the one-time listeners that he has just added are dropped.
   */
  repeatOf(key: string, content: string, amongAll = false): ServerRequest | undefined {
    const channel = this.channel(key);
    const candidates = amongAll ? channel.requests : channel.requests.slice(-1);
    const equal = candidates.find((each) => each.content === content && channel.isListenedFor(each));
    if (equal) channel.once = [];
    return equal?.request;
  }

  awaitsReply(key: string): boolean {
    return (this.channels.get(key)?.requests.length ?? 0) > 0;
  }

  awaitsAnyReply(): boolean {
    return [...this.channels.values()].some(({ requests }) => requests.length > 0);
  }

  /** Whether this sender waits for the answer to an order. */
  awaitsOrder(sender: unknown): boolean {
    return [...this.channels.values()].some(({ requests }) =>
      requests.some((waiting) => waiting.sender === sender && waiting.request.isOrder),
    );
  }

  /** Resolves once all that has been asked by now is answered, or will not be. */
  async allReplies(): Promise<void> {
    await Promise.all(
      [...this.channels.values()].flatMap(({ requests }) => requests.map(({ request }) => request.done())),
    );
  }

  /** No reply will come for what this sender has sent, or for one request: it is dropped with its listeners. */
  forgetRequests(sender: unknown, only?: ServerRequest): void {
    for (const channel of this.channels.values()) {
      for (const waiting of channel.requests) {
        if (waiting.sender === sender && (!only || waiting.request === only)) channel.end(waiting);
      }
    }
  }

  private channel(key: string): Channel {
    let channel = this.channels.get(key);
    if (!channel) {
      channel = new Channel();
      this.channels.set(key, channel);
    }
    return channel;
  }
}
