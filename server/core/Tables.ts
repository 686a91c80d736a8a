import type { Reward } from '#framework/net/Messages.ts';
import type { Row, TableBundle } from '#resource/tables/load.ts';
import type { Column, RowKey, RowOf, Setting, SettingsTable } from '#resource/tables/src/ids/columns.ts';
import type { TableName } from '#resource/tables/src/ids/tables.ts';

/** An id of the item space and an amount. */
export type Amount = readonly [id: number, amount: number];

/** `2:100;3:50` or `2,100;3,50`. */
export const pairs = (text: string | number | undefined): Amount[] =>
  String(text ?? '')
    .split(';')
    .filter(Boolean)
    .map((pair) => {
      const [id = 0, amount = 0] = pair.split(/[:,]/).map(Number);
      return [id, amount];
    });

/** One entry for each id. */
export function sumOf(amounts: readonly Amount[]): Amount[] {
  const sums = new Map<number, number>();
  for (const [id, amount] of amounts) sums.set(id, (sums.get(id) ?? 0) + amount);
  return [...sums];
}

/** The same for rewards as messages list them. */
export const sumOfRewards = (rewards: readonly Reward[]): Reward[] =>
  sumOf(rewards.map(({ k, v }) => [k, v])).map(([k, v]) => ({ k, v }));

/**
 * Looks things up in the game's tables. What a row leaves out reads as 0 or as an empty text; the compiler knows the columns
 * and settings.
 */
export class Tables {
  static readonly #known = new WeakMap<TableBundle, Tables>();
  readonly #bundle: TableBundle;
  readonly #rows = new Map<string, readonly Row<string>[]>();

  constructor(bundle: TableBundle) {
    this.#bundle = bundle;
  }

  /** One for all servers with these tables, and with it all that modules remember of them. */
  static of(bundle: TableBundle): Tables {
    const tables = Tables.#known.get(bundle) ?? new Tables(bundle);
    Tables.#known.set(bundle, tables);
    return tables;
  }

  row<Table extends TableName>(table: Table | '', key: RowKey<Table>): RowOf<Table> | undefined {
    return this.#bundle[table]?.[key as string] as RowOf<Table> | undefined;
  }

  rows<Table extends TableName>(table: Table | ''): readonly RowOf<Table>[] {
    const rows = this.#rows.get(table) ?? Object.values(this.#bundle[table] ?? {});
    this.#rows.set(table, rows);
    return rows as readonly RowOf<Table>[];
  }

  number<Table extends TableName>(table: Table | '', key: RowKey<Table>, column: Column<Table>): number {
    return Number(this.row(table, key)?.[column] ?? 0);
  }

  text<Table extends TableName>(table: Table | '', key: RowKey<Table>, column: Column<Table>): string {
    return String(this.row(table, key)?.[column] ?? '');
  }

  pairs<Table extends TableName>(table: Table | '', key: RowKey<Table>, column: Column<Table>): Amount[] {
    return pairs(this.row(table, key)?.[column]);
  }

  /** A value of a table of settings, such as `avatar_init`. */
  setting<Table extends SettingsTable>(table: Table, name: Setting<Table>): number {
    return Number(this.#bundle[table]?.[name]?.value ?? 0);
  }
}
