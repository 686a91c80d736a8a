import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { build, type Rolldown, type UserConfig } from 'vite';
import { root } from '../prepare.mjs';

interface Options {
  /** The client offers itself to tests and to the console as `game`, and its code stays readable. */
  development: boolean;
}

const source = join(root, 'src/boot/page');
/** One logs the player in by itself, one through the page around it, one through a channel. */
const pages = { 'index.html': 'development', 'inner.html': 'inner', 'host.html': 'host' };

/** Bundles without writing anything. */
async function bundle({ development }: Options, options: UserConfig['build']): Promise<Rolldown.OutputChunk[]> {
  const result = await build({
    configFile: false,
    root,
    logLevel: 'warn',
    publicDir: false,
    build: { write: false, target: 'es2023', minify: !development, modulePreload: false, ...options },
  });
  const outputs = [result].flat() as Rolldown.RolldownOutput[];
  return outputs.flatMap(({ output }) => output).filter((file) => file.type === 'chunk');
}

/** The start's script and that of the game, which is loaded behind the login screen; with what they load by themselves. */
async function buildScripts(output: string, options: Options): Promise<string[]> {
  const input = {
    boot: join(root, 'src/boot/main.ts'),
    game: join(root, 'src/main.ts'),
    ...(options.development && { handle: join(root, 'tests/support/page.ts') }),
  };
  const chunks = await bundle(options, { rolldownOptions: { input } });
  for (const { fileName, code } of chunks) {
    await mkdir(dirname(join(output, fileName)), { recursive: true });
    await writeFile(join(output, fileName), code);
  }
  const named = (name: string) =>
    chunks.filter((chunk) => chunk.isEntry && chunk.name === name).map((chunk) => chunk.fileName);
  const initial = [...named('boot'), ...named('handle')];
  await writeFile(join(output, 'manifest.json'), JSON.stringify({ initial, game: named('game') }));
  return initial;
}

/** Each page is one file: styles and script stand in it, so that nothing comes before the client itself. */
async function buildPages(output: string, options: Options, preloads: readonly string[]): Promise<void> {
  const [page, styles] = await Promise.all(
    ['page.html', 'page.css'].map((name) => readFile(join(source, name), 'utf8')),
  );
  const links = preloads.map((file) => `<link rel="modulepreload" href="${file}" />`).join('');
  for (const [name, script] of Object.entries(pages)) {
    const lib = { entry: join(source, `${script}.ts`), formats: ['iife' as const], name: 'page' };
    const [chunk] = await bundle(options, { lib });
    const parts = { '</head>': `${links}</head>`, '/* styles */': styles, '/* script */': chunk?.code };
    const filled = Object.entries(parts).reduce(
      (text, [mark, part = '']) => text.replace(mark, () => part),
      page ?? '',
    );
    await writeFile(join(output, name), filled);
  }
}

/** Writes the client's scripts and its pages. */
export async function buildClient(output: string, options: Options): Promise<void> {
  await rm(output, { recursive: true, force: true });
  await buildPages(output, options, await buildScripts(output, options));
}
