/*
 * Writes the packed tables to a temporary folder, unpacks them again and compares them with what
 * loadTables gives. A few values are then looked at directly, since the comparison alone would
 * also pass if both sides lacked them.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gunzipSync } from 'fflate';
import { expect, test } from 'vitest';
import { loadTables } from '#resource/tables/load.ts';
import { buildTables } from './tables.ts';

test('the client finds every kind of table in the file that it unpacks', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tables-'));
  try {
    const { config_bz: entry } = await buildTables(folder);
    const content = gunzipSync(readFileSync(join(folder, entry?.url ?? '')));
    const tables = JSON.parse(new TextDecoder().decode(content));
    expect(tables).toEqual(await loadTables());
    expect(tables.i18n_local[1001].content).toBe('World');
    expect(tables.build_init.timeSpeed.value).toMatch(/^\d+:\d+$/);
    expect(tables.item_resource[2]).toMatchObject({ id: 2, quality: expect.any(Number) });
  } finally {
    // Runs after a failed expectation too, so no folder is left behind.
    rmSync(folder, { recursive: true });
  }
});
