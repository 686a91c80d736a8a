import { loadTables, type Row, type TableBundle } from '#resource/tables/load.ts';

/** Rows by table and key. */
export type TableRows = Readonly<Record<string, Readonly<Record<string, Row>>>>;

let loaded: Promise<TableBundle> | undefined;

/** The game's tables, with some rows replaced. */
export async function tablesWith(rows: TableRows = {}): Promise<TableBundle> {
  loaded ??= loadTables();
  const tables = await loaded;
  const changed = Object.entries(rows).map(([name, others]) => [name, { ...tables[name], ...others }]);
  return changed.length > 0 ? { ...tables, ...Object.fromEntries(changed) } : tables;
}

/** With rows of its own: the client writes into some, which neither the server nor the next test must see. */
export function copyOf(tables: TableBundle): TableBundle {
  const copy = {};
  for (const [name, rows] of Object.entries(tables)) {
    let own: Record<string, Row> | undefined;
    // Only when it is read: copying all tables takes as long as the rest of a start.
    const get = () => {
      if (own) return own;
      own = {};
      for (const key in rows) own[key] = { ...rows[key] };
      return own;
    };
    Object.defineProperty(copy, name, { get, enumerable: true });
  }
  return copy;
}
