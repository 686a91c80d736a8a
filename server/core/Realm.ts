import { attempt } from '#framework/kit/attempt.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import type { Column, RowOf } from '#resource/tables/src/ids/columns.ts';
import type { GoalName } from '#resource/tables/src/ids/goals.ts';
import { type ServerEntry, signOf } from '../account/servers.ts';
import { dayOf, startOfDay } from './days.ts';
import { type Chance, chanceFrom, oneOf } from './drops.ts';
import type { AnyModule, Goal, HeroGear, Holding, RequestName } from './GameModule.ts';
import type { Lord } from './Lord.ts';
import type { Tables } from './Tables.ts';
import { Timeline } from './Timeline.ts';

type Answer = (lord: Lord, body: unknown) => unknown;

/** The rules of one game server: its tables, its modules, its luck. */
export class Realm {
  tables: Tables;
  readonly server: ServerEntry;
  /** What stands beside the names of its lords: "S7". */
  readonly sign: string;
  readonly chance: Chance;
  /** Offers come up by themselves while a lord plays. */
  sells = false;
  readonly names = new Set<string>();
  /** All who have ever entered, by their ids. */
  readonly lords = new Map<number, Lord>();
  readonly time: Timeline;
  #lastId = 0;
  readonly #modules: readonly AnyModule[];
  readonly #answers: ReadonlyMap<string, Answer>;
  readonly #holdings: readonly Holding[];
  /** The modules in which something ends by itself. */
  readonly #ending: readonly AnyModule[];

  constructor(server: ServerEntry, tables: Tables, modules: readonly AnyModule[], seed: number) {
    this.server = server;
    this.sign = signOf(server);
    this.tables = tables;
    this.chance = chanceFrom(seed);
    this.#modules = modules;
    this.#answers = new Map(
      modules.flatMap(({ requests = {} }) => Object.entries(requests) as [RequestName, Answer][]),
    );
    this.#ending = modules.filter(({ ends, realmEnds }) => ends || realmEnds);
    this.time = new Timeline(this);
    this.#holdings = modules.flatMap(({ holds = [] }) => holds);
  }

  /** For marches, armies, wars and bookmarks alike. No two lords have the same: calls for help name their wars by it. */
  newId(): number {
    return ++this.#lastId;
  }

  heroGear(lord: Lord, hero: number): HeroGear[] {
    return this.#modules.flatMap(({ heroGear }) => heroGear?.(lord, hero) ?? []);
  }

  positionGear(lord: Lord, position: number): AttrValue[] {
    return this.#modules.flatMap(({ positionGear }) => positionGear?.(lord, position) ?? []);
  }

  lasting(lord: Lord): number[] {
    return this.#modules.flatMap(({ lasting }) => lasting?.(lord) ?? []);
  }

  /** What all modules add to the output of the plots, as a share of 1. */
  output(lord: Lord): number {
    return this.#modules.reduce((sum, { output }) => sum + (output?.(lord) ?? 0), 0);
  }

  /** The module that keeps an id of the item space; the record and the bag keep all others. */
  holdingOf(id: number): Holding | undefined {
    return this.#holdings.find(({ ids: [from, to] }) => id >= from && id <= to);
  }

  goalOf(name: GoalName): Goal | undefined {
    return this.#modules.find(({ goals }) => goals?.[name])?.goals?.[name];
  }

  answerTo(request: string): Answer | undefined {
    return this.#answers.get(request);
  }

  /** Names are unique: a lord who takes a new one gives the old one back. */
  rename(from: string, to: string): void {
    this.names.delete(from);
    this.names.add(to);
  }

  /** A name for a newcomer. */
  freeName(): string {
    for (;;) {
      const part = (column: Column<'avatar_name'>) => {
        const parts = this.tables.rows('avatar_name').flatMap((row) => (row[column] ? [String(row[column])] : []));
        return oneOf(parts, this.chance) ?? '';
      };
      const name = `${part('first')}${part('mid')}${part('last')}`;
      if (this.names.has(name)) continue;
      this.names.add(name);
      return name;
    }
  }

  /** Hands out what was paid for with money. */
  bought(lord: Lord, product: RowOf<'recharge_base'>, day: number): Reward[] {
    return this.#modules.flatMap((module) => module.bought?.(lord, product, day) ?? []);
  }

  isSoldOut(lord: Lord, product: RowOf<'recharge_base'>): boolean {
    return this.#modules.some((module) => module.isSoldOut?.(lord, product));
  }

  /** What one module fails at ends neither the work of the others nor the request: it would end all that follow, too. */
  #each<Result>(call: (module: AnyModule) => Result): (Result | undefined)[] {
    return this.#modules.map((module) => attempt('What a module of the server does by itself', () => call(module)));
  }

  loaded(lord: Lord): void {
    lord.loads++;
    this.#each((module) => module.loaded?.(lord));
  }

  /** For `enter` and `leave` of the alliances. */
  joinsAlliance(lord: Lord): void {
    this.#each((module) => module.joinsAlliance?.(lord));
  }

  leavesAlliance(lord: Lord): void {
    this.#each((module) => module.leavesAlliance?.(lord));
  }

  allyLeaves(lord: Lord, member: number): void {
    this.#each((module) => module.allyLeaves?.(lord, member));
  }

  /** Brings a lord up to the present, and before him all others: what they share goes in its order. */
  settle(lord: Lord): void {
    this.time.pass();
    this.update([lord]);
  }

  /** The next second after another in which something of his ends, or his day. */
  nextEnd(lord: Lord, after: number): number {
    const midnight = lord.day > 0 ? startOfDay(lord.day + 1) : Number.POSITIVE_INFINITY;
    return this.#first(after, midnight, ({ ends }) => ends?.(lord));
  }

  /** The same for what they share. */
  nextSharedEnd(after: number): number {
    return this.#first(after, Number.POSITIVE_INFINITY, ({ realmEnds }) => realmEnds?.(this));
  }

  #first(after: number, latest: number, endsOf: (module: AnyModule) => Iterable<number> | undefined): number {
    let next = latest;
    for (const module of this.#ending)
      for (const end of attempt('What a module says of its ends', () => endsOf(module)) ?? [])
        if (end > after && end < next) next = end;
    return next;
  }

  /** What ends in this second does so for all: first the day with its letters. */
  live(second: number): void {
    const lords = [...this.lords.values()].filter((lord) => this.nextEnd(lord, second - 1) <= second);
    const older = lords.filter((lord) => lord.day < dayOf(second));
    for (const lord of older) this.#each((module) => module.dayEnds?.(lord));
    this.update(lords);
    // What has ended also changes what had its turn before.
    this.update(lords);
  }

  /** All of a module's before the next one's, so that works count for the events that end with them. */
  update(lords: readonly Lord[]): void {
    for (const lord of lords) this.#beginDay(lord);
    for (const lord of lords) {
      const { level: before, vipLevel } = lord;
      lord.level = lord.record.lv;
      lord.vipLevel = lord.record.v;
      if (before !== lord.level) this.#each((module) => module.newLevel?.(lord, before));
      if (vipLevel !== lord.vipLevel) this.#each((module) => module.newVipLevel?.(lord));
    }
    for (const { settle, settleRealm } of this.#modules) {
      if (settleRealm) attempt('What the lords of a server share', () => settleRealm(this));
      if (settle) for (const lord of lords) attempt('What a module of the server does by itself', () => settle(lord));
    }
    for (const lord of lords) {
      const powers = this.#each(({ power }) => power?.(lord));
      // As the lines of his page show them: each without its fraction.
      lord.record.s = powers.reduce<number>((sum, power) => sum + Math.floor(power ?? 0), 0);
    }
  }

  #beginDay(lord: Lord): void {
    const today = dayOf(lord.now);
    if (lord.day < today) {
      lord.day = today;
      this.#each((module) => module.newDay?.(lord));
    }
    if (lord.playedOn < today && lord.visit.since !== undefined) {
      lord.playedOn = today;
      this.#each((module) => module.playsToday?.(lord));
    }
  }
}
