import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import type { Vite } from 'vitest/node';
import { root } from '../prepare.mjs';
import { filesBelow, pathFrom, write } from './files.ts';
import { ageOf, type Inputs, noteInputs, unchanged } from './inputs.ts';

const home = join(root, 'build/cache/tests');
/** Milliseconds after which no test can still be reading an older bundle. */
const lifetime = 3_600_000;

/** Files that run as pages or processes of their own, or belong to the tests. */
const others = /^src\/boot\/page\/|^server\/(main|serve)\.ts$|openings\.ts$|\.test\.ts$|\.types\.ts$/;

/** All files of client and server. */
const sources = (): string[] =>
  ['src', 'server']
    .flatMap((folder) => filesBelow(join(root, folder)).map((path) => `${folder}/${path}`))
    .filter((path) => path.endsWith('.ts') && !others.test(path))
    .map((path) => join(root, path));

/** One script with everything in it, and a small one for each source file, which hands on what that exports. */
async function bundle(files: readonly string[], outDir: string): Promise<Inputs> {
  const inputs: Inputs = {};
  await build({
    configFile: false,
    root,
    logLevel: 'warn',
    publicDir: false,
    plugins: [noteInputs(inputs)],
    ssr: { noExternal: true, external: ['ws'] },
    build: {
      outDir,
      ssr: true,
      minify: false,
      sourcemap: true,
      target: 'es2023',
      rolldownOptions: {
        input: Object.fromEntries(files.map((file) => [pathFrom(root, file), file])),
        treeshake: false,
        output: {
          entryFileNames: '[name].mjs',
          chunkFileNames: '[name].mjs',
          sourcemapExcludeSources: true,
          codeSplitting: { groups: [{ name: 'all', test: () => true }] },
        },
      },
    },
  });
  return inputs;
}

/** Gives the folder of a bundle that is as new as its sources. */
async function prepare(): Promise<string> {
  const files = sources();
  const cache = join(home, 'latest.json');
  const known = unchanged<{ folder: string }>(cache, files);
  if (known) return known.folder;
  // Tests that run already keep their own.
  const folder = join(home, `${Date.now()}-${process.pid}`);
  const inputs = await bundle(files, folder);
  write(cache, JSON.stringify({ folder, inputs }));
  for (const entry of readdirSync(home, { withFileTypes: true })) {
    const path = join(home, entry.name);
    if (entry.isDirectory() && Date.now() - Number(ageOf(path)) > lifetime)
      rmSync(path, { recursive: true, force: true });
  }
  return folder;
}

/**
 * Tests load client and server as one script: file by file that takes longer than many tests. Not while somebody watches
 * the tests, because then every change has to reach them at once.
 */
export function testClient(): Vite.Plugin {
  let prepared: Promise<string> | undefined;
  let isWatching = false;
  return {
    name: 'one script for client and server',
    enforce: 'pre',
    configureVitest({ vitest }) {
      isWatching = vitest.config.watch;
    },
    async resolveId(source, importer) {
      if (isWatching || !importer || !source.endsWith('.ts')) return undefined;
      const found = await this.resolve(source, importer, { skipSelf: true });
      const path = found && pathFrom(root, found.id);
      if (!path || !/^(src|server)\//.test(path) || others.test(path)) return undefined;
      prepared ??= prepare();
      return { id: join(await prepared, `${path}.mjs`), external: true };
    },
  };
}
