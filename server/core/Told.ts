import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import type { ItemCount, ItemUpdate } from '#modules/items/bag/messages.ts';
import { moneyFor, productFor } from '../account/channels.ts';
import { balances, protectedPart } from './balances.ts';

const countdowns = ['ecd', 'scd', 'pcd', 'hcd'] as const;
export type Countdown = (typeof countdowns)[number];
const isCountdown = (key: string): key is Countdown => countdowns.includes(key as Countdown);

/** Keys of the record that go with the change of items; all others with the update push, which the client celebrates. */
const withItems = new Set<string>([
  ...Object.values(balances),
  ...Object.values(protectedPart),
  ...countdowns,
  'exp',
  'vp',
]);

interface Facts {
  readonly record: AvatarInfo;
  readonly items: Map<number, number>;
  readonly due: Readonly<Record<Countdown, number>>;
  readonly now: number;
  readonly channel: number;
}

/** Remembers what the client knows of a lord's record and bag, and finds what has changed since. */
export class Told {
  readonly #facts: Facts;
  readonly #record = new Map<string, unknown>();
  readonly #items = new Map<number, number>();
  #more: ItemUpdate = {};

  /** At first the client knows all: it loads what it finds. */
  constructor(facts: Facts) {
    this.#facts = facts;
    this.changes();
  }

  /** Values of the record as messages write them. From now on the client knows them. */
  read<Key extends keyof AvatarInfo>(keys: readonly Key[]): Pick<AvatarInfo, Key> {
    const values = keys.map((key) => {
      this.#record.set(key, this.#written(key));
      return [key, this.#valueOf(key)];
    });
    return Object.fromEntries(values);
  }

  #valueOf(key: keyof AvatarInfo): unknown {
    const { record, due, now } = this.#facts;
    if (isCountdown(key)) return Math.max(0, due[key] && due[key] - now);
    if (key === 'r') return moneyFor(this.#facts, record.r);
    if (key === 'rs') return record.rs.map(({ k, v }) => ({ k: productFor(this.#facts, k), v }));
    return record[key];
  }

  /** Adds records of a module to the next change of items. */
  add<Key extends keyof ItemUpdate>(key: Key, value: NonNullable<ItemUpdate[Key]>): void {
    const before = this.#more[key];
    const both = Array.isArray(before) && Array.isArray(value) ? [...before, ...value] : value;
    this.#more = { ...this.#more, [key]: both };
  }

  /** What has changed since the last call, for the two pushes that tell of it. */
  changes(): { items: ItemUpdate; record: Partial<AvatarInfo> } {
    const keys = Object.keys(this.#facts.record) as (keyof AvatarInfo)[];
    const changed = keys.filter((key) => this.#record.get(key) !== this.#written(key));
    const item = this.#changedItems();
    const ua = this.read(changed.filter((key) => withItems.has(key)));
    const items = { ...this.#more, ...(item.length > 0 && { item }), ...(Object.keys(ua).length > 0 && { ua }) };
    this.#more = {};
    return { items, record: this.read(changed.filter((key) => !withItems.has(key))) };
  }

  #changedItems(): ItemCount[] {
    const { items } = this.#facts;
    const changed: ItemCount[] = [];
    for (const [id, c] of items) {
      if (c === (this.#items.get(id) ?? 0)) continue;
      changed.push({ id, c });
      this.#items.set(id, c);
      if (c === 0) items.delete(id);
    }
    return changed;
  }

  /** A value that differs when the client has to hear of it. A countdown has changed when its end has. */
  #written(key: keyof AvatarInfo): unknown {
    const value = isCountdown(key) ? this.#facts.due[key] : this.#facts.record[key];
    return typeof value === 'object' ? JSON.stringify(value) : value;
  }
}
