import type { Tables } from '#framework/start/content.ts';
import type { TableName } from '#resource/tables/src/ids/tables.ts';

/** The rows of a table by their keys. Numbers come in ascending order. */
export type Rows<Row> = Readonly<Record<number | string, Row>>;

/**
 * A table whose columns the caller knows: `static base = rowsOf<ItemRow>(tables, 'item_base')`. One that is missing has no
 * rows.
 */
export const rowsOf = <Row>(tables: Tables, name: TableName): Rows<Row> => (tables[name] ?? {}) as Rows<Row>;
