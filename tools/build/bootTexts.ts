import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FileEntry } from '#engine/resource/config.ts';
import { write } from './files.ts';

/** Writes the texts that the client needs before it has its tables. */
export function buildBootTexts(output: string): Record<string, FileEntry> {
  const texts = JSON.parse(readFileSync(new URL('../../resource/texts/boot.json', import.meta.url), 'utf8'));
  write(join(output, 'start.json'), JSON.stringify({ i18: texts }));
  return { start_json: { kind: 'json', url: 'start.json' } };
}
