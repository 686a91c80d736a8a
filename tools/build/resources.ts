import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FileEntry, ResourceConfig } from '#engine/resource/config.ts';
import { versionOf } from '#server/deliver.ts';
import { buildArt, complaint } from './art.ts';
import { buildBootTexts } from './bootTexts.ts';
import { copy, filesBelow, write } from './files.ts';
import { buildHanFont } from './hanFont.ts';
import { buildSkins } from './skins.ts';
import { buildSounds } from './sound.ts';
import { buildTables } from './tables.ts';

const sampleReport = 'assets/fight/fightReport.json';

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

/** A file's version is a number made of its contents: players load again only what has changed. */
function versionsIn(output: string): Record<string, number> {
  const files = filesBelow(output).filter((file) => file !== 'version.json');
  return Object.fromEntries(files.map((file) => [file, versionOf(readFileSync(join(output, file)))]));
}

/** The start has no list of versions yet, so its files carry theirs in their addresses. */
function withVersions(output: string, { files, ...others }: ResourceConfig): ResourceConfig {
  const versioned = (file: FileEntry) => `${file.url}?v=${versionOf(readFileSync(join(output, file.url)))}`;
  const entries = Object.entries(files).map(([key, file]) => [key, { ...file, url: versioned(file) }]);
  return { ...others, files: Object.fromEntries(entries) };
}

/** All that the client loads besides its scripts. What has not changed costs next to nothing. */
export async function buildResources(output: string): Promise<void> {
  // First, because the art reads them.
  const tables = await buildTables(output);
  const [art, skins, sounds] = await Promise.all([buildArt(output), buildSkins(output), buildSounds(output)]);
  for (const asked of art.lost) console.warn(complaint(asked));
  buildHanFont(output);
  const put = (name: string, content: unknown) => write(join(output, name), JSON.stringify(content));
  const boot = { start_preload: ['start_json', 'startUi_json'] };
  // The tables are unpacked behind the login screen.
  const start = config(art.start, { ...skins.start, ...buildBootTexts(output), ...tables }, boot);
  put('start.res.json', withVersions(output, start));
  put('default.res.json', config(art.game, { ...skins.game, ...tables, ...sounds }, { preload: ['config_bz'] }));
  // For the battle's test mode.
  copy(join(import.meta.dirname, '../../resource', sampleReport), join(output, sampleReport));
  put('version.json', versionsIn(output));
}
