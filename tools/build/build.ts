/** Everything that the client loads: `tsx tools/build/build.ts [--development]`. What has not changed costs next to nothing. */
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FileEntry, ResourceConfig } from '../../src/engine/resource/config.ts';
import { root } from '../prepare.mjs';
import { buildArt, complaint } from './art.ts';
import { buildBootTexts } from './bootTexts.ts';
import { buildClient } from './client.ts';
import { buildSkins } from './skins.ts';
import { buildSounds } from './sound.ts';
import { buildTables } from './tables.ts';

const started = performance.now();
const development = process.argv.includes('--development');
const output = join(root, 'build/resource');
mkdirSync(output, { recursive: true });

const [art, skins, tables, sounds] = await Promise.all([
  buildArt(output),
  buildSkins(output),
  buildTables(output),
  buildSounds(output),
  buildClient(join(root, 'build/client'), { development }),
]);
for (const asked of art.lost) console.warn(complaint(asked));

const write = (name: string, content: unknown) => writeFileSync(join(output, name), JSON.stringify(content));

/** The pictures' configuration with further files, which groups load as a whole. */
function config(
  pictures: ResourceConfig,
  files: Record<string, FileEntry>,
  groups: ResourceConfig['groups'],
): ResourceConfig {
  const all = { ...pictures.groups };
  for (const [group, keys] of Object.entries(groups)) all[group] = [...(all[group] ?? []), ...keys];
  return { ...pictures, files: { ...pictures.files, ...files }, groups: all };
}

write(
  'start.res.json',
  config(art.start, { ...skins.start, ...buildBootTexts(output) }, { start_preload: ['start_json', 'startUi_json'] }),
);
write('default.res.json', config(art.game, { ...skins.game, ...tables, ...sounds }, { preload: ['config_bz'] }));

/** A file's version is a number made of its contents: players load again only what has changed. */
const versions = Object.fromEntries(
  readdirSync(output, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && entry.name !== 'version.json')
    .map((entry) => join(entry.parentPath, entry.name))
    .sort()
    .map((file) => {
      const hash = createHash('sha256').update(readFileSync(file)).digest();
      return [file.slice(output.length + 1), hash.readUInt32BE()] as const;
    }),
);
write('version.json', versions);
console.log(`Built in ${((performance.now() - started) / 1000).toFixed(1)} s`);
