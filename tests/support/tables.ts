import { loadTables, type Row, type TableBundle } from '#resource/tables/load.ts';

/** Rows by table and key. */
export type TableRows = Readonly<Record<string, Readonly<Record<string, Row<string>>>>>;

let loaded: Promise<TableBundle> | undefined;

/** Nobody writes into a row: client, server and all tests of a worker read the same ones. */
function freeze(tables: TableBundle): TableBundle {
  for (const rows of Object.values(tables)) for (const row of Object.values(rows)) Object.freeze(row);
  return tables;
}

/** The game's tables, with some rows replaced. */
export async function tablesWith(rows: TableRows = {}): Promise<TableBundle> {
  loaded ??= loadTables().then(freeze);
  const tables = await loaded;
  const changed = Object.entries(rows).map(([name, others]) => [name, { ...tables[name], ...others }]);
  return changed.length > 0 ? { ...tables, ...Object.fromEntries(changed) } : tables;
}
