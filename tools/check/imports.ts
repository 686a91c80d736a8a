/**
 * Refuses imports that point the wrong way, that run in a ring (also between modules), that take another module's screens, or that climb out of their top folder instead of naming
 * the other one. With `--write` it mends the last kind itself.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { filesBelow } from '../build/files.ts';
import { root } from '../prepare.mjs';
import {
  cyclesOf,
  foreignScreens,
  isForTests,
  loadedBy,
  moduleRings,
  resolveImport,
  withProperImports,
  wrongDirection,
} from './importRules.ts';

const files = ['src', 'server', 'tests', 'tools'].flatMap((folder) =>
  filesBelow(join(root, folder))
    .filter((name) => name.endsWith('.ts'))
    .map((name) => `${folder}/${name}`),
);

const faults: string[] = [];
const loads = new Map<string, string[]>();
for (const file of files) {
  const source = readFileSync(join(root, file), 'utf8');
  const proper = withProperImports(file, source);
  if (proper !== source) {
    if (process.argv.includes('--write')) writeFileSync(join(root, file), proper);
    else faults.push(`${file}: an import is not in its proper form; "npm run format" mends it`);
  }

  const specifiers = loadedBy(source);
  const targets = specifiers.flatMap((specifier) => resolveImport(file, specifier) ?? []);
  loads.set(file, targets);
  // The entry point of the game bundle puts everything together.
  if (!file.startsWith('src/') || isForTests(file) || file === 'src/main.ts') continue;
  if (specifiers.includes('pixi.js') && file !== 'src/engine/pixi.ts')
    faults.push(`${file}: only src/engine/pixi.ts imports pixi.js`);
  for (const why of targets.flatMap((target) => wrongDirection(file, target) ?? [])) faults.push(`${file}: ${why}`);
}
for (const cycle of cyclesOf(loads)) faults.push(`These import each other: ${cycle.join(' → ')}`);
const rings = moduleRings(loads);
// One import can close dozens.
faults.push(...rings.slice(0, 3));
if (rings.length > 0)
  faults.push(
    'A general module must not import a special one. Let the feature hand itself in ("What a module brings to others" in ' +
      'docs/architecture.md), ask it by its id ("Between modules"), or move what both need to where both may take it.',
  );
const foreign = foreignScreens(loads);
faults.push(...foreign);
if (foreign.length > 0)
  faults.push(
    'Open a screen by its id (`App.ViewManager.open(ViewConst.…)`). What two modules show stands in `common/`, or beside them in ' +
      'a folder that has no controller, as `league/wars`; a base that a module offers is named for what it is, as `HeroPicker`.',
  );

for (const fault of faults) console.error(fault);
if (faults.length > 0 && !process.argv.includes('--write')) process.exit(1);
