import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { runInThisContext } from 'node:vm';
import type { Rolldown } from 'vite';
import type { FileEntry } from '#engine/resource/config.ts';
import { root } from '../prepare.mjs';
import { type AllSkins, collectSkins, kindsIn, registeredIn, type SkinModules } from './collectSkins.ts';
import { filesBelow, pathFrom, write } from './files.ts';
import { ageOf, type Inputs, noteInputs, unchanged } from './inputs.ts';

/** Runs the layout files in one bundle: by far the fastest way for hundreds of them. */
async function run(project: string, files: readonly string[]): Promise<{ modules: SkinModules; inputs: Inputs }> {
  if (files.length === 0) return { modules: {}, inputs: {} };
  // Loaded only when there is something to make: every test asks for the layouts.
  const { build } = await import('vite');
  const inputs: Inputs = {};
  const result = await build({
    configFile: false,
    root,
    logLevel: 'warn',
    publicDir: false,
    plugins: [
      {
        name: 'layouts',
        resolveId: (id) => (id === 'layouts' ? '\0layouts' : undefined),
        load: (id) =>
          id === '\0layouts'
            ? files.map((file, index) => `export * as file${index} from ${JSON.stringify(file)};`).join('\n')
            : undefined,
      },
      noteInputs(inputs),
    ],
    ssr: { noExternal: true },
    build: {
      write: false,
      ssr: true,
      minify: false,
      target: 'es2023',
      rolldownOptions: { input: 'layouts', output: { format: 'iife', name: 'layouts' } },
    },
  });
  const [{ output }] = [result].flat() as [Rolldown.RolldownOutput];
  const exported: SkinModules = runInThisContext(`(() => { ${output[0].code}\nreturn layouts; })()`);
  const modules = files.map((file, index) => [pathFrom(project, file), exported[`file${index}`] ?? {}]);
  return { modules: Object.fromEntries(modules), inputs };
}

/** The layouts of the start and of the theme, made anew only if one of their files has changed. */
export async function loadSkins(project = root): Promise<AllSkins> {
  const source = join(project, 'src');
  const cache = join(project, 'build/cache/skins.json');
  const paths = filesBelow(source).filter((path) => path.endsWith('.ts'));
  const whole = (path: string) => join(source, path);
  const sources = paths.map(whole);
  const files = paths.filter((path) => /^(boot|common\/theme)\/.*Skin\.ts$/.test(path)).map(whole);
  const known = unchanged<AllSkins>(cache, files);
  if (known) return known;
  const { modules, inputs } = await run(project, files);
  const registered = new Map(
    sources.flatMap((path) => registeredIn(readFileSync(path, 'utf8')).map((name) => [name, path] as const)),
  );
  const skins = collectSkins(modules, registered);
  // A class that loses its name makes the layouts wrong that use it.
  for (const skin of [...Object.values(skins.start), ...Object.values(skins.game)]) {
    for (const kind of kindsIn(skin)) {
      const home = registered.get(kind) as string;
      inputs[home] = ageOf(home);
    }
  }
  write(cache, JSON.stringify({ ...skins, inputs }));
  return skins;
}

/** Writes the layouts of the start and those of the game, each into one file. */
export async function buildSkins(
  output: string,
  project = root,
): Promise<{ start: Record<string, FileEntry>; game: Record<string, FileEntry> }> {
  const { start, game } = await loadSkins(project);
  write(join(output, 'startUi.json'), JSON.stringify(start));
  write(join(output, 'gameUi.json'), JSON.stringify(game));
  return {
    start: { startUi_json: { kind: 'json', url: 'startUi.json' } },
    game: { gameUi_json: { kind: 'json', url: 'gameUi.json' } },
  };
}
