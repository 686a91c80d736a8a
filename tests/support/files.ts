import { readFileSync } from 'node:fs';
import { addSkins } from '#engine/layout/skins.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { offerTables } from '#framework/start/initConfig.ts';
import { packTables, type TableBundle } from '#resource/tables/load.ts';
import { loadSkins } from '#tools/build/skins.ts';

const built = new URL('../../build/resource/', import.meta.url);

function read(name: string): unknown {
  try {
    return JSON.parse(readFileSync(new URL(name, built), 'utf8'));
  } catch (error) {
    throw new Error(`build/resource/${name} can't be read. "npm run build" makes it.`, { cause: error });
  }
}

/** From their sources, so that a change needs no build. */
const layouts = await loadSkins();
const known = new Map<string, unknown>(Object.entries({ 'startUi.json': layouts.start, 'gameUi.json': layouts.game }));

/** Read by a client only if its test takes back the tables that it was offered. */
const packedTables = Buffer.from((await packTables()).bundle, 'base64');

/** All else is as the build has written it. */
function file(name: string): unknown {
  if (!known.has(name)) known.set(name, read(name));
  return known.get(name);
}

/** Gives the client its files, with the tables of this test. Whatever only looks or sounds is empty. */
export function serveFiles(tables: TableBundle): () => void {
  offerTables(tables);
  // Tests of single parts leave some layouts, which the client would take for all of them.
  addSkins(layouts.game);
  const { fetch } = resources.loader;
  resources.loader.fetch = async (url) => {
    const [, name = ''] = /resource\/([^?]*)/.exec(url) ?? [];
    if (name === 'config.bz') return new Response(packedTables);
    if (!name.endsWith('.json')) return new Response();
    return Object.assign(new Response(), { json: async () => file(name) });
  };
  return () => {
    offerTables(undefined);
    resources.loader.fetch = fetch;
  };
}
