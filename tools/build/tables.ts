import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FileEntry } from '#engine/resource/config.ts';
import { packTables } from '#resource/tables/load.ts';

/** Writes the one file with all tables that the client unpacks at its start. Refuses tables with faults. */
export async function buildTables(output: string): Promise<Record<string, FileEntry>> {
  const { faults, bundle } = await packTables();
  if (faults.length) throw new Error(`The tables have faults.\n${faults.join('\n')}`);
  mkdirSync(output, { recursive: true });
  writeFileSync(join(output, 'config.bz'), bundle, 'base64');
  return { config_bz: { kind: 'binary', url: 'config.bz' } };
}
