/*
 * Checks that the pictures named in seven tables resolve to a light through `lightOf`.
 */
import { expect, test } from 'vitest';
import { loadTables } from '#resource/tables/load.ts';
import { lightOf } from './lights.ts';

const tables = await loadTables();

test.each([
  ['world_city', 'cityicon'],
  ['avatar_prosperity', 'cityicon'],
  ['build_decorate', 'model'],
  ['league_fort', 'icon'],
  ['world_rebel', 'icon'],
  ['world_head', 'icon'],
  ['world_camp', 'icon'],
])('each town and camp of %s has its light', (table, column) => {
  // Rows without a picture become empty strings, which the filter drops; a failure lists the
  // pictures that lack a light.
  const pictures = Object.values(tables[table]).map((row) => String(row[column] ?? ''));
  expect(pictures.filter((picture) => picture && !lightOf(picture))).toEqual([]);
});
