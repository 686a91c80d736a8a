import { ProtoType } from '#framework/ids/ProtoType.ts';

/**
 * What can go wrong on request. `refuse` answers with a failing state, `broken` with bytes that nobody can read. `close`
 * ends the connection in the place of the request, `cut` when it has been carried out, so that only the reply is lost.
 */
export type FaultKind = 'delay' | 'drop' | 'close' | 'cut' | 'refuse' | 'broken';

export interface Fault {
  readonly kind: FaultKind;
  /** Milliseconds of a delay, state of a refusal. */
  readonly value?: number;
}

/** `body` and a state for the game's messages; the raw text for HTTP. */
export type ScriptedReply = string | { readonly state?: number; readonly body?: unknown };

/**
 * Messages go by their names in `ProtoType`, by wire texts such as "-101", or by HTTP paths. A request and its reply are
 * one message here.
 */
export function messageKey(name: string | number): string {
  if (typeof name === 'string' && name.includes('/')) return name.replace(/^https?:\/\/[^/]+/, '');
  const id = Number((ProtoType as Record<string, string | number>)[name] ?? name);
  if (Number.isNaN(id)) throw new Error(`No message is called ${name}`);
  return String(Math.abs(id));
}

/** Bodies of one name that are remembered: a server that runs for days would keep millions. */
const mostBodies = 500;

/** Takes what tests and the served page ask of the server, and remembers what the client has sent. */
export class Control {
  readonly #faults: { key: string | undefined; fault: Fault }[] = [];
  readonly #scripts = new Map<string, { reply: ScriptedReply; used: boolean }[]>();
  readonly #requests = new Map<string, unknown[]>();

  /** The newest bodies that have come in, the oldest of them first. */
  requests(name: string | number): readonly unknown[] {
    return this.#requests.get(messageKey(name)) ?? [];
  }

  /**
   * Scripts the next reply. Several calls script the replies after it; the last one is given again and again, until there
   * is another. Without a reply the server answers by itself again.
   */
  answer(name: string | number, reply?: ScriptedReply): void {
    const key = messageKey(name);
    const waiting = (this.#scripts.get(key) ?? []).filter(({ used }) => !used);
    this.#scripts.set(key, reply === undefined ? [] : [...waiting, { reply, used: false }]);
  }

  /**
   * Spoils the next request's reply, or that of the next message of a name; a push can be named, too. The returned
   * function takes it back and tells whether it was still waiting.
   */
  fault(kind: FaultKind | 'broken frame', name?: string | number, value?: number): () => boolean {
    const fault = { kind: kind === 'broken frame' ? 'broken' : kind, value };
    const waiting = { key: name === undefined ? undefined : messageKey(name), fault };
    this.#faults.push(waiting);
    return () => {
      const at = this.#faults.indexOf(waiting);
      if (at >= 0) this.#faults.splice(at, 1);
      return at >= 0;
    };
  }

  noteRequest(key: string, body: unknown): void {
    const bodies = this.#requests.get(key) ?? [];
    this.#requests.set(key, bodies);
    bodies.push(body);
    if (bodies.length > mostBodies) bodies.shift();
  }

  scripted(key: string): ScriptedReply | undefined {
    const replies = this.#scripts.get(key) ?? [];
    if (replies[0]?.used && replies.length > 1) replies.shift();
    if (replies[0]) replies[0].used = true;
    return replies[0]?.reply;
  }

  /** The fault that waits for this message, if any. Only named ones wait for pushes, or cut off the account server. */
  takeFault(key: string, isPush = false): Fault | undefined {
    const takesAny = ({ kind }: Fault) => !isPush && !(kind === 'cut' && key.includes('/'));
    const at = this.#faults.findIndex((waiting) => waiting.key === key || (!waiting.key && takesAny(waiting.fault)));
    return at < 0 ? undefined : this.#faults.splice(at, 1)[0]?.fault;
  }
}
