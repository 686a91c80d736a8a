import { type Cancel, clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import type { MessageBody, Reward } from '#framework/net/Messages.ts';
import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import type { ItemUpdate } from '#modules/items/bag/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { Absence } from './Absence.ts';
import { balances, protectedPart } from './balances.ts';
import { type DeedName, Deeds } from './Deeds.ts';
import { drawDrop } from './drops.ts';
import type { AnyModule, GameModule, PushName } from './GameModule.ts';
import type { PushBody } from './handlers.ts';
import type { Realm } from './Realm.ts';
import { Reason, refuse } from './refuse.ts';
import { prefaceOf, type Situation, situationOf, startOf } from './situations.ts';
import { type Amount, pairs, sumOf, sumOfRewards } from './Tables.ts';
import { type Countdown, Told } from './Told.ts';

/** A price or reward as tables write it, `2:100;30001:1`, or as a list. */
export type Amounts = string | readonly Amount[];

const missing: Readonly<Record<number, number>> = {
  [Resources.coin]: Reason.coins,
  [Resources.gold]: Reason.gold,
  [Resources.stamina]: Reason.stamina,
  [Resources.order]: Reason.orders,
  [Resources.infantry]: Reason.troops,
  [Resources.cavalry]: Reason.troops,
  [Resources.archers]: Reason.troops,
  [Resources.strategists]: Reason.troops,
};

/** What counts as a deed when he pays with it. */
const spendings: Readonly<Record<number, DeedName>> = {
  [Resources.stamina]: 'stamina',
  [Resources.order]: 'orders',
  [Resources.coin]: 'coins',
  [Resources.gold]: 'gold',
};

/** Seconds. */
const night = 8 * 3600;
/** Seconds for which others wait for a lord who has left: a connection that was only lost is back by then. */
const patience = 60;

/** A lord of one account on one server, and all that modules do with him alike. */
export class Lord {
  readonly account: string;
  readonly realm: Realm;
  readonly situation: Situation;
  /** Change it freely: the client is told before the next push or reply. */
  readonly record: AvatarInfo;
  /** Counts by item. They are told like the record. */
  readonly items: Map<number, number>;
  /** When the record's countdowns end, in seconds like `now`; 0 while nothing is on its way. */
  readonly due: Record<Countdown, number> = { ecd: 0, scd: 0, pcd: 0, hcd: 0 };
  /** Who is well off has been away for a night when he first comes. */
  readonly hasSlept: boolean;
  /** Since when time works for him. */
  readonly since: number;
  readonly absence = new Absence(this);
  /** The channel whose products his client knows (`shopOf`). */
  channel = 0;
  /** How often his client has loaded his data. */
  loads = 0;
  /** The day that it is for him, counted from 1970, and the latest on which he has played. */
  day = 0;
  playedOn = 0;
  /** The levels for which all modules have told what they open. */
  level: number;
  vipLevel: number;
  /** What he has done, for the goals that are counted. */
  readonly deeds = new Deeds();
  /** Since when he has been in the game, in seconds, and how long he had been there before. */
  visit: { since: number | undefined; before: number } = { since: undefined, before: 0 };
  /** Sends to his client, while he plays. */
  send: ((name: PushName, body: unknown, state: number) => void) | undefined;

  /** His machine sleeps with the game open. */
  #isAsleep = false;
  /** The moment that is being made up for, in milliseconds. */
  #moment: number | undefined;
  /** What he is to get by letter, while it is gathered. */
  #aside: Reward[] | undefined;
  readonly #told: Told;
  readonly #planned = new Set<Cancel>();
  readonly #states = new Map<unknown, unknown>();

  constructor(account: string, id: number, realm: Realm) {
    this.account = account;
    this.realm = realm;
    this.situation = situationOf(account);
    const { record, items } = startOf(this.situation, realm.tables);
    this.record = { ...record, id, n: realm.freeName(), ct: clock.date(), preface: prefaceOf(account) };
    this.items = items;
    this.level = record.lv;
    this.vipLevel = record.v;
    this.hasSlept = this.situation === 'mid' || this.situation === 'rich';
    this.since = this.now - (this.hasSlept ? night : 0);
    if (this.hasSlept) this.absence.beginWithNight(this.since);
    this.#told = new Told(this);
  }

  get tables() {
    return this.realm.tables;
  }

  /** He plays, or the game waits for him on a machine that sleeps: what its page shows goes on when he comes back. */
  get hasPage(): boolean {
    return !!this.send || this.#isAsleep;
  }

  /** The second from which on nobody waits for him any more; while he is there, none. */
  get missedFrom(): number {
    const { since } = this.absence;
    return since && !this.hasPage ? since + patience : Number.POSITIVE_INFINITY;
  }

  /** He has been here for a day, or his account began as one who has. */
  get isOfLongStanding(): boolean {
    return this.situation !== 'new' || this.now >= this.since + 86_400;
  }

  /** Seconds since 1970. All that takes time is kept as the second in which it ends. */
  get now(): number {
    return Math.floor(this.date / 1000);
  }

  /** The same in milliseconds. */
  get date(): number {
    return this.#moment ?? clock.date();
  }

  /** Seconds that he has spent in the game. To count from an event on, keep what it was then. */
  get played(): number {
    const { since = this.now, before } = this.visit;
    return before + Math.max(0, this.now - since);
  }

  /** Makes up for what was due at an earlier second, while he was away: for the call it is that second. */
  asOf(second: number, call: () => void): void {
    const before = this.#moment;
    this.#moment = Math.round(1000 * second);
    try {
      call();
    } finally {
      this.#moment = before;
    }
  }

  /** He plays no more. */
  leave(): void {
    this.send = undefined;
    this.visit = { since: undefined, before: this.played };
    this.absence.begin();
  }

  /** The machine has slept since a moment, and so he was away, though his connection lives: the returned function wakes him. */
  sleepSince(date: number): () => void {
    const { send } = this;
    clock.asOf(date, () => this.leave());
    this.#isAsleep = true;
    return () => {
      this.#isAsleep = false;
      this.send = send;
      this.visit.since = this.now;
    };
  }

  /** A module's part of the lord. */
  of<State>(module: GameModule<State>): State {
    if (!this.#states.has(module)) this.#states.set(module, module.state?.(this));
    return this.#states.get(module) as State;
  }

  /** Lets a module begin anew with him. */
  renew(module: AnyModule): void {
    this.#states.delete(module);
  }

  /** How much he has of any id of the item space. */
  count(id: number): number {
    const holding = this.realm.holdingOf(id);
    if (holding) return holding.count?.(this, id) ?? 0;
    const [key, safe] = [balances[id], protectedPart[id]];
    return key ? this.record[key] + (safe ? this.record[safe] : 0) : (this.items.get(id) ?? 0);
  }

  /** Refuses with the state that names what is missing of a price. */
  checkPrice(price: Amounts, times = 1): readonly Amount[] {
    const amounts = sumOf(typeof price === 'string' ? pairs(price) : price);
    for (const [id, amount] of amounts) {
      if (this.count(id) >= amount * times) continue;
      refuse(missing[id] ?? (protectedPart[id] ? Reason.resources : Reason.items));
    }
    return amounts;
  }

  /** Takes a price, if he has it. Returns what of it lay open in the Warehouse, to `stow` it there if he gets it back. */
  pay(price: Amounts, times = 1): Reward[] {
    return this.checkPrice(price, times).flatMap(([id, each]) => {
      const amount = each * times;
      const open = protectedPart[id] ? Math.min(amount, this.record[balances[id]]) : 0;
      this.#add(id, -amount);
      const spending = spendings[id];
      if (spending) this.did(spending, amount);
      return open > 0 ? { k: id, v: open } : [];
    });
  }

  /** Gives him things; returns what has come, as replies list it. */
  gain(things: Amounts, times = 1): Reward[] {
    const amounts = typeof things === 'string' ? pairs(things) : things;
    return amounts.flatMap(([id, amount]) => {
      const come = this.#comesAs(id, amount * times);
      if (this.#aside) this.#aside.push(...come);
      else for (const { k, v } of come) this.#add(k, v);
      return come;
    });
  }

  /** What he can have only once comes as something else when he has it. */
  #comesAs(id: number, amount: number): Reward[] {
    const [k, v] = this.realm.holdingOf(id)?.another?.(this, id) ?? [];
    if (!k || !v) return [{ k: id, v: amount }];
    const first = Math.max(0, 1 - this.count(id));
    return [
      { k: id, v: first },
      { k, v: v * (amount - first) },
    ].filter((thing) => thing.v > 0);
  }

  /** Gives him nothing of what he gains during the call, but lists it for a letter. */
  setAside(call: () => void): Reward[] {
    const things: Reward[] = [];
    this.#aside = things;
    try {
      call();
    } finally {
      this.#aside = undefined;
    }
    return sumOfRewards(things);
  }

  /** Opens a drop of the tables and gives him what chance lets out. */
  open(drop: string | number, times = 1): Reward[] {
    const found = Array.from({ length: times }, () => drawDrop(this.tables, Number(drop), this.realm.chance));
    return this.gain(sumOf(found.flat()));
  }

  /** Counts for tasks and story. `about`: the kind of troops, the rebels' level … */
  did(goal: DeedName, times = 1, about = 0): void {
    this.deeds.add(goal, times, about, this.day);
  }

  /** Parts of the record for a reply that the client merges. Without names: all of it. */
  tell<Key extends keyof AvatarInfo>(...keys: Key[]): Pick<AvatarInfo, Key> {
    this.realm.settle(this);
    return this.#told.read(keys.length > 0 ? keys : (Object.keys(this.record) as Key[]));
  }

  /** Adds records of a module to the next push of changed items: `lord.change('ub', [buff])`. */
  change<Key extends keyof ItemUpdate>(key: Key, value: NonNullable<ItemUpdate[Key]>): void {
    this.#told.add(key, value);
  }

  /** Sends a push, after all that has changed by now. */
  push<Name extends PushName, Body extends MessageBody<Name>>(
    name: Name,
    body: PushBody<Name, Body>,
    state = 200,
  ): void {
    if (!this.send) return;
    this.report();
    this.send(name, body, state);
  }

  /** Tells the client what has changed, if anything has. Called before each push and reply. */
  report(): boolean {
    const { items, record } = this.#told.changes();
    const hasItems = Object.keys(items).length > 0;
    const hasRecord = Object.keys(record).length > 0;
    if (hasItems) this.send?.('ITEM_UPDATE_PUSH', items, 200);
    if (hasRecord) this.send?.('AVATAR_UPDATE_PUSH', record, 200);
    return hasItems || hasRecord;
  }

  /** Does something a little later, if he still plays then: what it changes is told as ever. */
  later(milliseconds: number, call: () => void): Cancel {
    const cancel = clock.after(milliseconds, () => {
      this.#planned.delete(cancel);
      // After a sleep all that has ended comes first.
      this.realm.time.pass();
      if (!this.send) return;
      call();
      this.report();
    });
    this.#planned.add(cancel);
    return () => {
      this.#planned.delete(cancel);
      cancel();
    };
  }

  /** Like `later`, at a moment of `clock.date()` and never before it: the machine's timers may ring a little early. */
  at(moment: number, call: () => void): void {
    // A timer that is set for more than 24 days rings at once.
    this.later(Math.min(moment - clock.date(), 2 ** 31 - 1), () => {
      if (clock.date() < moment) this.at(moment, call);
      else call();
    });
  }

  /** Like `later`, for what every load plans anew: with the next one the plan of this one is void, or they would add up. */
  laterInLogin(milliseconds: number, call: () => void): void {
    const { loads } = this;
    this.later(milliseconds, () => {
      if (this.loads === loads) call();
    });
  }

  /** Forgets all that was to be done `later`. */
  dropPlans(): void {
    for (const cancel of this.#planned) cancel();
    this.#planned.clear();
  }

  /** Does something right after the reply that is being made, even if he has left by then. */
  afterReply(call: () => void): void {
    clock.after(0, () => {
      call();
      this.realm.settle(this);
      this.report();
    });
  }

  #add(id: number, amount: number): void {
    const holding = this.realm.holdingOf(id);
    const [key, safe] = [balances[id], protectedPart[id]];
    if (holding) holding.gain(this, id, amount);
    else if (key && safe) {
      const open = Math.max(0, Math.min(this.record[key], -amount));
      this.record[key] -= open;
      this.record[safe] += amount + open;
    } else if (key) this.record[key] = Math.max(0, this.record[key] + amount);
    else if (this.tables.row('item_base', id)) this.items.set(id, (this.items.get(id) ?? 0) + amount);
    else Log.warn(`No module keeps ${id}`);
  }
}
