// All pictures, animations and fonts as the client loads them. By itself: npx tsx tools/build/art.ts [folder]
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { ResourceConfig } from '#engine/resource/config.ts';
import { loadTables } from '#resource/tables/load.ts';
import { type Asked, askedNames, lostNames } from './art/asked.ts';
import { gameGroups, startGroups } from './art/groups.ts';
import type { Art, Demand } from './art/make.ts';
import { scenesOfPictures } from './art/scenes.ts';
import { sharedCache } from './cache.ts';
import { copy, digest, keepOnly, stampOf, write } from './files.ts';

const root = fileURLToPath(new URL('../../', import.meta.url));
const cache = join(sharedCache, 'art');
const kit = ['src', 'names', 'animations', 'data', 'fonts', 'scripts', 'icons.json', 'tokens.json', 'credits.txt'];
/** The pictures of the whole land are drawn from these. */
const land = ['land', 'places', 'regions', 'terrain'].map((name) => `resource/tables/src/tables/world/${name}.ts`);
const sources = [...kit.map((path) => `resource/art/${path}`), ...land, 'tools/build/art'];
/** What decides how a sheet looks, besides its pictures. */
const painter = ['sheet', 'draw', 'pixels', 'pack'].map((name) => `tools/build/art/${name}.ts`);

interface ArtConfigs {
  /** For the start of the client: what its screens show. */
  start: ResourceConfig;
  /** For the game. */
  game: ResourceConfig;
  /** Names in the client's sources that lead nowhere. There the client shows the stand-in. */
  lost: readonly Asked[];
}
/** What an earlier build made, and from what. */
interface Made extends Art {
  stamp: string;
  names: readonly string[];
}

/** Whether that build has answered all these names, and its files are still there. */
function serves(made: Made, names: readonly string[]): boolean {
  const { pictures, animations } = made.game;
  const tried = new Set(made.names);
  return (
    names.every((name) => name in pictures || name in animations || tried.has(name)) &&
    Object.values(made.copies).every((file) => existsSync(join(cache, file)))
  );
}

/** Takes what an earlier build made, here or in another work tree, if nothing that concerns it differs. */
async function artFor(demand: Demand): Promise<Art> {
  const names = demand.all;
  const stamp = digest(stampOf(root, sources) + JSON.stringify([demand.start, demand.scenes]));
  const files = [join(root, 'build/cache/art.json'), join(cache, `${stamp}.made.json`)];
  for (const file of files.filter(existsSync)) {
    const made: Made = JSON.parse(readFileSync(file, 'utf8'));
    if (made.stamp === stamp && serves(made, names)) return made;
  }
  const { makeArt } = await import('./art/make.ts');
  const art = await makeArt(cache, stampOf(root, painter), demand);
  for (const file of files) write(file, JSON.stringify({ ...art, stamp, names } satisfies Made));
  return art;
}

/**
 * Fills the resource folder `output` with pictures, animations and fonts, and tells what belongs into the configurations.
 * The names of pictures and animations in the client's sources should lead somewhere.
 */
export async function buildArt(output: string): Promise<ArtConfigs> {
  const asked = askedNames(join(root, 'src'));
  const namesOf = (list: readonly Asked[]) => [...new Set(list.map(({ name }) => name))].sort();
  const named = asked.filter(({ kind }) => kind === 'picture' || kind === 'animation');
  const inStart = asked.filter(({ file }) => file.startsWith('boot/'));
  const { copies, start, game } = await artFor({
    all: namesOf(named),
    start: namesOf(inStart),
    scenes: scenesOfPictures(asked, await loadTables()),
  });
  for (const [url, file] of Object.entries(copies)) copy(join(cache, file), join(output, url));
  keepOnly(
    join(output, 'art'),
    Object.keys(copies).map((url) => join(output, url)),
  );
  const known = new Set([game.pictures, game.animations, game.files].flatMap(Object.keys));
  return {
    start: { ...start, groups: startGroups },
    game: { ...game, groups: gameGroups(asked, game) },
    lost: lostNames(asked, known),
  };
}

/** As a compiler would say it, so that editors lead to the place. */
export const complaint = ({ file, line, name }: Asked) => `src/${file}:${line}: "${name}" does not exist`;

if (import.meta.filename === process.argv[1]) {
  const before = performance.now();
  const { game, lost } = await buildArt(process.argv[2] ?? join(root, 'build/resource'));
  for (const asked of lost) console.warn(complaint(asked));
  const [pictures, files] = [game.pictures, game.files].map((part) => Object.keys(part).length);
  console.log(`${pictures} pictures in ${files} files, ${((performance.now() - before) / 1000).toFixed(1)} s`);
}
