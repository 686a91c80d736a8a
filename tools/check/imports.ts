/**
 * Refuses imports that point the wrong way: from an earlier folder of `src/` to a later one, or out of `src/`. Data of
 * the resources may be bundled.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { root } from '../prepare.mjs';

/** Each folder may import from itself and from those before it. */
const order = ['engine', 'boot', 'framework', 'common', 'modules'];

/**
 * What a module offers to everybody: its function ids and other constants, which import nothing themselves. `common/` may
 * also use its records, tables and rules. Types cost nothing and may come from anywhere.
 */
const offered: Readonly<Record<string, RegExp>> = {
  framework: /Const\.ts$/,
  common: /(Const|Config|Vo|Rules|Utils)\.ts$/,
};

/** The entry point of the game bundle puts everything together. */
const entries = new Set(['src/main.ts']);

const imports =
  /^\s*(?:import|export)\s(?!type\s)[^'"]*?from\s*['"]([^'"]+)['"]|^\s*import\s*['"]([^'"]+)['"]|import\(\s*['"]([^'"]+)['"]/gm;

const faults: string[] = [];
for (const name of readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })) {
  const file = `src/${name}`;
  if (!file.endsWith('.ts')) continue;
  if (file.endsWith('.test.ts') || entries.has(file)) continue;
  const from = order.indexOf(file.split('/')[1] ?? '');
  for (const [, named, bare, lazy] of readFileSync(join(root, file), 'utf8').matchAll(imports)) {
    const target = named ?? bare ?? lazy ?? '';
    if (target === 'pixi.js' && file !== 'src/engine/pixi.ts')
      faults.push(`${file}: only src/engine/pixi.ts imports pixi.js`);
    if (!target.startsWith('.')) continue;
    const path = relative(root, join(root, dirname(file), target));
    if (/^resource\/.*\.json$/.test(path)) continue;
    const to = path.startsWith('src/') ? order.indexOf(path.split('/')[1] ?? '') : -1;
    if (to < 0) faults.push(`${file}: ${target} lies outside src/`);
    else if (to > from && !(order[to] === 'modules' && offered[order[from] ?? '']?.test(path)))
      faults.push(`${file}: ${order[from]} must not import from ${order[to]} (${target})`);
  }
}
for (const fault of faults) console.error(fault);
if (faults.length > 0) process.exit(1);
