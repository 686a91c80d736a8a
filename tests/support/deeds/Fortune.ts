import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances, protectedPart } from '#server/core/balances.ts';
import type { Lord } from '#server/core/Lord.ts';

/** Amounts by their ids in the item space. */
export type Things = Readonly<Record<number, number>>;

/** What a lord owned at a moment, to set it anew and to see what has gone since. */
export class Fortune {
  private readonly record: AvatarInfo;
  private readonly items: ReadonlyMap<number, number>;
  private readonly counts: ReadonlyMap<number, number>;

  constructor(private readonly lord: Lord) {
    this.record = structuredClone(lord.record);
    this.items = new Map(lord.items);
    const ids = [...Object.values(Resources), ...lord.items.keys()];
    this.counts = new Map(ids.map((id) => [id, lord.count(id)]));
  }

  /** Gives him all of it back, with these things in other amounts, and tells the client. */
  restore(others: Things = {}): void {
    const { lord, record, items } = this;
    Object.assign(lord.record, structuredClone(record));
    for (const id of lord.items.keys()) lord.items.set(id, items.get(id) ?? 0);
    for (const [id, count] of items) lord.items.set(id, count);
    for (const [id, count] of Object.entries(others)) this.give(Number(id), count);
    lord.report();
  }

  private give(id: number, count: number): void {
    const { lord } = this;
    const [balance, safe] = [balances[id], protectedPart[id]];
    if (safe) lord.record[safe] = 0;
    if (balance) lord.record[balance] = count;
    // What a module keeps: contribution to an alliance.
    else if (lord.realm.holdingOf(id)) lord.gain([[id, count - lord.count(id)]]);
    else lord.items.set(id, count);
  }

  /** What he owns less of. */
  spent(): Things {
    const less = [...this.counts].map(([id, count]) => [id, count - this.lord.count(id)] as const);
    return Object.fromEntries(less.filter(([, count]) => count > 0));
  }
}
