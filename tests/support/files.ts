import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { TableBundle } from '#resource/tables/load.ts';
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

/** All else is as the build has written it. */
function file(name: string): unknown {
  if (!known.has(name)) known.set(name, read(name));
  return known.get(name);
}

const packed = new WeakMap<TableBundle, Uint8Array>();

/** Not compressed: that would only cost time. */
function pack(tables: TableBundle): Uint8Array {
  const bytes = packed.get(tables) ?? gzipSync(JSON.stringify(tables), { level: 0 });
  packed.set(tables, bytes);
  return bytes;
}

/** Gives the client its files, with the tables of this test. Whatever only looks or sounds is empty. */
export function serveFiles(tables: TableBundle): () => void {
  const { fetch } = resources.loader;
  resources.loader.fetch = async (url) => {
    const [, name = ''] = /resource\/([^?]*)/.exec(url) ?? [];
    if (name === 'config.bz') return new Response(pack(tables) as BodyInit);
    if (!name.endsWith('.json')) return new Response();
    return Object.assign(new Response(), { json: async () => file(name) });
  };
  return () => {
    resources.loader.fetch = fetch;
  };
}
