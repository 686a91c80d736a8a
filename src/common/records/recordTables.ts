/** The model's tables of records, which screens keep: a record that is told again changes in place. */

interface Updated<Wire> {
  update(record: Wire): void;
}

/** Updates the record of that key, or adds it. */
export function put<Wire, Kept extends Updated<Wire>>(
  table: Map<number, Kept>,
  key: number,
  record: Wire,
  make: new (record: Wire, key: number) => Kept,
): Kept {
  const known = table.get(key);
  known?.update(record);
  const kept = known ?? new make(record, key);
  table.set(key, kept);
  return kept;
}

/** Brings a table to the server's list: updates, adds, and drops the rest. */
export function bringTo<Wire, Kept extends Updated<Wire>>(
  table: Map<number, Kept>,
  records: readonly Wire[],
  keyOf: (record: Wire) => number,
  make: new (record: Wire, key: number) => Kept,
): void {
  const listed = new Set<number>();
  for (const record of records) {
    const key = keyOf(record);
    put(table, key, record, make);
    listed.add(key);
  }
  for (const key of table.keys()) if (!listed.has(key)) table.delete(key);
}
