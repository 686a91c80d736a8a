import { dirname, join, relative } from 'node:path/posix';

/** The folders that `imports` of package.json gives a name. */
const named: Readonly<Record<string, string>> = {
  '#engine': 'src/engine',
  '#boot': 'src/boot',
  '#framework': 'src/framework',
  '#common': 'src/common',
  '#modules': 'src/modules',
  '#resource': 'resource',
  '#server': 'server',
  '#tests': 'tests',
  '#tools': 'tools',
};

/** Every path that a file names in an import, an `import()`, a `declare module` or a `vi.mock`. */
const specifiers = /(\bfrom\s+|\bimport\s+|\bimport\(\s*|\bdeclare module\s+|\bvi\.mock\(\s*)'([.#][^']+)'/g;

/** The file that an import leads to, from the project's folder; nothing for a package. */
export function resolveImport(file: string, specifier: string): string | undefined {
  if (specifier.startsWith('.')) return join(dirname(file), specifier);
  const [name = '', ...rest] = specifier.split('/');
  return named[name] && join(named[name], ...rest);
}

/** The folder within which imports are relative: a top folder, or a group of modules. */
const homeOf = (path: string): string | undefined =>
  /^src\/modules\/[^/]+\//.exec(path)?.[0] ?? Object.values(named).find((folder) => path.startsWith(`${folder}/`));

/** How `file` writes an import of `target`: relative within its own folder, by the folder's name beyond it. */
function specifierOf(file: string, target: string): string {
  const [name, folder] = Object.entries(named).find(([, folder]) => target.startsWith(`${folder}/`)) ?? [];
  const isList = dirname(file) === 'src/modules' && folder === 'src/modules';
  if (folder && !isList && homeOf(file) !== homeOf(target)) return name + target.slice(folder.length);
  const path = relative(dirname(file), target);
  return path.startsWith('.') ? path : `./${path}`;
}

/** The source with every import in its proper form. */
export const withProperImports = (file: string, source: string): string =>
  source.replace(specifiers, (whole, lead: string, specifier: string) => {
    const target = resolveImport(file, specifier);
    return target && /\.(ts|mjs|json)$/.test(target) ? `${lead}'${specifierOf(file, target)}'` : whole;
  });

const runtime =
  /^\s*(?:import|export)\s(?!type\s)[^'"]*?from\s*['"]([^'"]+)['"]|^\s*import\s*['"]([^'"]+)['"]|await import\(\s*['"]([^'"]+)['"]/gm;

/** What a file loads when it runs. Types cost nothing and may come from anywhere. */
export const loadedBy = (source: string): string[] =>
  [...source.matchAll(runtime)].map(([, from, bare, lazy]) => from ?? bare ?? lazy ?? '');

/** Each folder of `src/` may import from itself and from those before it. */
const order = ['engine', 'boot', 'framework', 'common', 'modules'];

/**
 * What a module offers to everybody: its function ids and other constants, which import nothing themselves. `common/` may
 * also use its records, tables and rules.
 */
const offered: Readonly<Record<string, RegExp>> = {
  framework: /Const\.ts$/,
  common: /(Const|Config|Vo|Rules|Utils?)\.ts$/,
};

/** Why a file of `src/` must not load `target`. Data of the resources may be bundled. */
export function wrongDirection(file: string, target: string): string | undefined {
  if (/^resource\/.*\.json$/.test(target)) return undefined;
  const [from = '', to = ''] = [file, target].map((path) => path.split('/')[1]);
  if (!target.startsWith('src/') || !order.includes(to)) return `${target} lies outside src/`;
  if (order.indexOf(to) <= order.indexOf(from) || (to === 'modules' && offered[from]?.test(target))) return undefined;
  return `${from} must not import from ${to} (${target})`;
}

/** Rings of files that load each other: which of them runs first then depends on who asks. */
export function cyclesOf(loads: ReadonlyMap<string, readonly string[]>): string[][] {
  const cycles: string[][] = [];
  const done = new Set<string>();
  const path: string[] = [];
  const visit = (file: string): void => {
    if (done.has(file)) return;
    if (path.includes(file)) return void cycles.push([...path.slice(path.indexOf(file)), file]);
    path.push(file);
    for (const target of new Set(loads.get(file))) visit(target);
    path.pop();
    done.add(file);
  };
  for (const file of loads.keys()) visit(file);
  return cycles;
}

/** The module that a file belongs to, as in `items/shop`. */
const moduleOf = (file: string): string | undefined => /^src\/modules\/([^/]+\/[^/]+)\//.exec(file)?.[1];

/** The game loads neither tests nor the states that the gallery draws. */
export const isForTests = (file: string): boolean => /(\.test|\/openings)\.ts$/.test(file);

/**
 * Rings of modules: then nobody can take one out, or tell what a change reaches. Function ids and constants are free, as
 * types are. The shortest comes first, with the imports that make it.
 */
export function moduleRings(loads: ReadonlyMap<string, readonly string[]>): string[] {
  const neighbours = new Map<string, Set<string>>();
  const files = new Map<string, string>();
  for (const [file, targets] of loads) {
    const from = moduleOf(file);
    if (!from || isForTests(file)) continue;
    for (const target of targets) {
      const to = moduleOf(target);
      if (!to || to === from || target.endsWith('Const.ts')) continue;
      neighbours.set(from, (neighbours.get(from) ?? new Set()).add(to));
      files.set(`${from} ${to}`, `${file} imports ${target}`);
    }
  }
  const lists = new Map([...neighbours].map(([name, others]) => [name, [...others]]));
  const rings = cyclesOf(lists).sort((a, b) => a.length - b.length);
  return rings.map((ring) => {
    const imports = ring.slice(1).map((to, at) => `  ${files.get(`${ring[at]} ${to}`)}`);
    return `These modules know each other: ${ring.join(' → ')}\n${imports.join('\n')}`;
  });
}

/** What makes up a module's screens. */
const screenPart = /(View|Item|Skin|Render|Renderer)\.ts$/;

/** Imports of another module's screens. A folder without a controller is no module: it holds what several of them show. */
export function foreignScreens(loads: ReadonlyMap<string, readonly string[]>): string[] {
  const modules = new Set([...loads.keys()].filter((file) => file.endsWith('Controller.ts')).map(moduleOf));
  return [...loads].flatMap(([file, targets]) => {
    const from = moduleOf(file);
    if (!from || isForTests(file)) return [];
    return targets
      .filter((target) => {
        const to = moduleOf(target);
        return to && to !== from && modules.has(to) && screenPart.test(target);
      })
      .map((target) => `${file} takes a part of another module's screens (${target})`);
  });
}
