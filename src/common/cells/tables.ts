import type { Tables } from '#framework/start/content.ts';
import type { Column, Setting, SettingsTable } from '#resource/tables/src/ids/columns.ts';
import type { TableName } from '#resource/tables/src/ids/tables.ts';

/** The rows of a table by their keys. Numbers come in ascending order. */
export type Rows<Row> = Readonly<Record<number | string, Row>>;

/** The columns of `Row` that a table doesn't have. */
type Lacking<Row, Table extends TableName> = {
  [Name in keyof Row]-?: Name extends Column<Table> ? never : Name;
}[keyof Row];
/** The table, if it has all columns of the row. */
export type TableFor<Row, Table extends TableName> =
  Lacking<Row, Table> extends infer Name ? ([Name] extends [never] ? Table : { lacks: Name }) : never;

/**
 * A table whose columns the caller knows: `static base: Rows<BaseGoodRow>` gets `rowsOf(tables, 'shop_base')`. The compiler names
 * those that the table doesn't have. One that is missing has no rows.
 */
export const rowsOf = <Row, Table extends TableName>(tables: Tables, name: Table & TableFor<Row, Table>): Rows<Row> =>
  (tables[name] ?? {}) as Rows<Row>;

/** A table of settings by their names. */
export type Settings<Table extends SettingsTable, Value = string> = {
  readonly [Name in Setting<Table>]?: { readonly value: Value };
};
export const settingsOf = <Table extends SettingsTable>(tables: Tables, name: Table): Settings<Table> =>
  (tables[name] ?? {}) as Settings<Table>;
