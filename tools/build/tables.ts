import { join } from 'node:path';
import type { FileEntry } from '#engine/resource/config.ts';
import { packTables } from '#resource/tables/load.ts';
import { write } from './files.ts';

/** Writes the one file with all tables that the client unpacks at its start. Refuses tables with faults. */
export async function buildTables(output: string): Promise<Record<string, FileEntry>> {
  const { faults, bundle } = await packTables();
  if (faults.length) throw new Error(`The tables have faults.\n${faults.join('\n')}`);
  write(join(output, 'config.bz'), Buffer.from(bundle, 'base64'));
  return { config_bz: { kind: 'binary', url: 'config.bz' } };
}
