import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build, type Rolldown, type UserConfig } from 'vite';
import { root } from '../prepare.mjs';
import { filesBelow, keepOnly, write } from './files.ts';

interface Options {
  /** The client offers itself to tests and to the console as `game`, and its code stays readable. */
  readonly development: boolean;
  /** Scripts of tools that run within the client, by name: they are served as `name.js`. */
  readonly tools?: Readonly<Record<string, string>>;
}

const source = join(root, 'src/boot/page');
/** One logs the player in by itself, one through the page around it, one through a channel, one through its publisher. */
const pages = { 'index.html': 'development', 'inner.html': 'inner', 'host.html': 'host', 'brenu.html': 'brenu' };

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

/** The contents of files by their paths. */
type Files = Record<string, string>;

/** Classes that the log names when something of theirs fails. To keep the names of all would cost more than it tells. */
const logged = /^(?:export )?(?:abstract )?class (\w+(?:Controller|Manager|Model|Proxy|Scene))\b/gm;

/** Makes the scripts small, but leaves those classes their names. */
function minifier(): Rolldown.OutputOptions['minify'] {
  const sources = filesBelow(join(root, 'src')).map((file) => readFileSync(join(root, 'src', file), 'utf8'));
  const reserved = sources.flatMap((source) => [...source.matchAll(logged)].map(([, name = '']) => name));
  return { compress: { target: 'es2023' }, mangle: { reserved } };
}

/** Several scripts that share what they have in common. Those of tools keep their names. */
function bundleTogether(options: Options, input: Readonly<Record<string, string>>) {
  const entryFileNames = ({ name }: { name: string }) =>
    options.tools && name in options.tools ? `${name}.js` : 'assets/[name]-[hash].js';
  const output = { entryFileNames, minify: !options.development && minifier() };
  return bundle(options, { rolldownOptions: { input, output } });
}

const filesOf = (chunks: readonly Rolldown.OutputChunk[]): Files =>
  Object.fromEntries(chunks.map(({ fileName, code }) => [fileName, code]));

/** A tool's script by itself, without the client, served as `name.js`. */
export const scriptAlone = async (name: string, file: string): Promise<Files> =>
  filesOf(await bundleTogether({ development: false, tools: { [name]: file } }, { [name]: file }));

/**
 * Chromium compiles such a file as a whole, beside the main thread, while the player logs in. Else it would compile each
 * function at its first call, which is a good part of a screen's first opening.
 */
const compileAll = '//# allFunctionsCalledOnLoad';

/** The start's script and that of the game, which is loaded behind the login screen; with what these load by themselves. */
async function buildScripts(options: Options): Promise<{ files: Files; first: readonly string[] }> {
  const input = {
    boot: join(root, 'src/boot/main.ts'),
    game: join(root, 'src/main.ts'),
    ...(options.development && { handle: join(root, 'tests/support/page.ts') }),
    ...options.tools,
  };
  const chunks = await bundleTogether(options, input);
  const entries = (...names: string[]) => chunks.filter(({ isEntry, name }) => isEntry && names.includes(name));
  const initial = entries('boot', 'handle');
  const files = filesOf(chunks);
  const paths = (scripts: typeof chunks) => scripts.map(({ fileName }) => fileName);
  files['manifest.json'] = JSON.stringify({ initial: paths(initial), game: paths(entries('game')) });
  const first = [...new Set(initial.flatMap(({ fileName, imports }) => [fileName, ...imports]))];
  for (const { fileName } of chunks)
    if (!first.includes(fileName)) files[fileName] = `${compileAll}\n${files[fileName]}`;
  return { files, first };
}

/** Each page is one file: styles and script stand in it. The client's first scripts are fetched while it is read. */
async function buildPages(options: Options, first: readonly string[]): Promise<Files> {
  const read = (name: string) => readFile(join(source, name), 'utf8');
  const [page, styles] = await Promise.all([read('page.html'), read('page.css')]);
  const links = first.map((file) => `<link rel="modulepreload" href="${file}" />`).join('');
  const fill = async ([name, script]: readonly [string, string]) => {
    const lib = { entry: join(source, `${script}.ts`), formats: ['iife' as const], name: 'page' };
    // A browser that is too old for the client must still be able to say so.
    const [chunk] = await bundle(options, { lib, target: 'es2018' });
    const parts = { '</head>': `${links}</head>`, '/* styles */': styles, '/* script */': chunk?.code ?? '' };
    // A function, because a text with "$&" in it would mean something to `replace`.
    return [name, Object.entries(parts).reduce((text, [mark, part]) => text.replace(mark, () => part), page)] as const;
  };
  return Object.fromEntries(await Promise.all(Object.entries(pages).map(fill)));
}

/** The client's scripts and its pages. */
export async function clientFiles(options: Options): Promise<Files> {
  const { files, first } = await buildScripts(options);
  return { ...files, ...(await buildPages(options, first)) };
}

export async function buildClient(output: string, options: Options): Promise<void> {
  const files = await clientFiles(options);
  for (const [name, content] of Object.entries(files)) write(join(output, name), content);
  // Whoever serves the client has put his settings beside it.
  const kept = [...Object.keys(files), 'config.js'];
  keepOnly(
    output,
    kept.map((name) => join(output, name)),
  );
}
