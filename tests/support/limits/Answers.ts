import type { Lord } from '#server/core/Lord.ts';
import { Reason, Refusal } from '#server/core/refuse.ts';
import { pairs } from '#server/core/Tables.ts';
import { modules } from '#server/modules.ts';
import { Fortune } from '../deeds/Fortune.ts';

export interface Answer {
  readonly name: string;
  readonly body: unknown;
  /** 200 for yes. */
  state: number;
  isFree: boolean;
}

/** Notes what the server answers to a lord, who never pays, so that only other rules may refuse him. */
export class Answers {
  readonly given: Answer[] = [];
  private now: Answer | undefined;
  /** Something ends for the lord meanwhile: the claims that are made for its letter are not his taps. */
  private isForLetter = false;

  constructor(private readonly lord: Lord) {
    const { realm } = lord;
    const answerTo = realm.answerTo.bind(realm);
    realm.answerTo = (name) => {
      const reply = answerTo(name);
      return reply && ((who, body) => this.noted(name, body, () => reply(who, body)));
    };
    const setAside = lord.setAside.bind(lord);
    lord.setAside = (call) => {
      this.isForLetter = true;
      try {
        return setAside(call);
      } finally {
        this.isForLetter = false;
      }
    };
    const pay = lord.pay.bind(lord);
    lord.pay = (price, times = 1) => {
      if (!this.now) return pay(price, times);
      const costs = typeof price === 'string' ? pairs(price) : price;
      if (costs.some(([, amount]) => amount * times > 0)) this.now.isFree = false;
      return [];
    };
  }

  private noted(name: string, body: unknown, reply: () => unknown): unknown {
    if (this.isForLetter) return reply();
    const answer: Answer = { name, body, state: 200, isFree: true };
    this.given.push(answer);
    this.now = answer;
    try {
      return reply();
    } catch (error) {
      answer.state = error instanceof Refusal ? error.state : Reason.failed;
      throw error;
    } finally {
      this.now = undefined;
    }
  }

  /**
   * Asks the same again until the answer is no, or no longer free, and gives how often it was still the same. Then the lord is
   * where he has one such answer left. Without a limit he is where he was.
   */
  leaveOne(answer: Answer): number | undefined {
    const restore = this.save();
    let left = 0;
    while (left < most && this.isSame(answer)) left++;
    restore();
    if (left === most) return undefined;
    for (let times = 1; times < left; times++) this.isSame(answer);
    return left;
  }

  private isSame({ name, body, isFree }: Answer): boolean {
    try {
      this.lord.realm.answerTo(name)?.(this.lord, body);
    } catch {
      return false;
    }
    return this.given.at(-1)?.isFree === isFree;
  }

  /** All that the server knows of the lord, to come back to it. */
  private save(): () => void {
    const { lord } = this;
    const owned = new Fortune(lord);
    const known = new Map();
    const states = modules.map((module) => lord.of(module)).filter((state) => state && typeof state === 'object');
    const copies = states.map((state) => copyOf(state, known, true));
    return () => {
      owned.restore();
      for (const [at, state] of states.entries()) refill(state, copies[at]);
    };
  }
}

/** More than any limit of a day. */
const most = 120;

/** Things of a class of their own, such as the land, stay the same. */
function copyOf(value: unknown, known: Map<unknown, unknown>, isState = false): unknown {
  const isPlain = typeof value === 'object' && value && [Object, Array, Map, Set].includes(value.constructor as never);
  if (!isPlain && !isState) return value;
  const copy = known.get(value) ?? copied(value as object, (part) => copyOf(part, known));
  known.set(value, copy);
  return copy;
}

function copied(value: object, copy: (part: unknown) => unknown): object {
  if (value instanceof Map) return new Map([...value].map(([key, part]) => [key, copy(part)]));
  if (value instanceof Set) return new Set([...value].map(copy));
  if (Array.isArray(value)) return value.map(copy);
  return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, copy(part)]));
}

function refill(state: unknown, copy: unknown): void {
  if (state instanceof Map) {
    state.clear();
    for (const [key, part] of copy as typeof state) state.set(key, part);
  } else if (state instanceof Set) {
    state.clear();
    for (const part of copy as typeof state) state.add(part);
  } else if (Array.isArray(state)) state.splice(0, state.length, ...(copy as typeof state));
  else Object.assign(state as object, copy);
}
