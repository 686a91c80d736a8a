import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import { balances } from '#server/core/balances.ts';
import type { Lord } from '#server/core/Lord.ts';

/** Amounts by their ids in the item space. */
export type Things = Readonly<Record<number, number>>;

/** What a lord owned at a moment, to set it anew and to see what has gone since. */
export class Fortune {
  private readonly record: AvatarInfo;
  private readonly items: ReadonlyMap<number, number>;

  constructor(private readonly lord: Lord) {
    this.record = structuredClone(lord.record);
    this.items = new Map(lord.items);
  }

  /** Gives him all of it back, with these things in other amounts, and tells the client. */
  restore(others: Things = {}): void {
    const { lord, record, items } = this;
    Object.assign(lord.record, structuredClone(record));
    for (const id of lord.items.keys()) lord.items.set(id, items.get(id) ?? 0);
    for (const [id, count] of items) lord.items.set(id, count);
    for (const [id, count] of Object.entries(others)) {
      const balance = balances[Number(id)];
      if (balance) lord.record[balance] = count;
      else lord.items.set(Number(id), count);
    }
    lord.report();
  }

  /** What he owns less of. */
  spent(): Things {
    const { lord, record, items } = this;
    const ofRecord = Object.entries(balances).map(([id, key]) => [id, record[key] - lord.record[key]] as const);
    const ofBag = [...items].map(([id, count]) => [String(id), count - (lord.items.get(id) ?? 0)] as const);
    return Object.fromEntries([...ofRecord, ...ofBag].filter(([, less]) => less > 0));
  }
}
