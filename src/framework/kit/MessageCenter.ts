import { registerClasses } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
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

interface Waiting {
  readonly request: ServerRequest;
  readonly sender: unknown;
  readonly once: readonly Registration[];
}

/** All that waits for messages of one key. */
class Channel {
  /** Replaced, never changed, so that a running delivery keeps its place. */
  lasting: readonly Registration[] = [];
  /** Heard once. They wait for the next request of this key, which takes them along, or for the next message. */
  once: readonly Registration[] = [];
  requests: Waiting[] = [];
  /** Since when there has been at least one request. */
  waitingSince = 0;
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
    const answered = channel.requests.shift();
    const once = answered ? answered.once : channel.once;
    if (answered) answered.request.waiting = false;
    else channel.once = [];
    for (const each of channel.lasting) this.call(key, each, values);
    for (const each of once) this.call(key, each, values);
    answered?.request.answered();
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

  /**
   * Call it when a request is sent whose reply will be dispatched under the key. Where requests of this key have been
   * waiting for `patience` milliseconds without a break, a reply was lost on the way: they are forgotten, or every later
   * reply would go to the wrong one.
   */
  expectReply(key: string, sender: unknown, patience = Number.POSITIVE_INFINITY): ServerRequest {
    const channel = this.channel(key);
    const now = clock.now();
    if (now - channel.waitingSince >= patience) this.forget(channel);
    if (channel.requests.length === 0) channel.waitingSince = now;
    const request = new ServerRequest();
    channel.requests.push({ request, sender, once: channel.once });
    channel.once = [];
    return request;
  }

  awaitsReply(key: string): boolean {
    return (this.channels.get(key)?.requests.length ?? 0) > 0;
  }

  /** No reply will come for what this sender has sent: its requests and their listeners are dropped. */
  forgetRequests(sender: unknown): void {
    for (const channel of this.channels.values()) this.forget(channel, sender);
  }

  private forget(channel: Channel, of?: unknown): void {
    channel.requests = channel.requests.filter(({ request, sender }) => {
      if (of !== undefined && sender !== of) return true;
      request.waiting = false;
      return false;
    });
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

registerClasses({ MessageCenter, MessageVo });
