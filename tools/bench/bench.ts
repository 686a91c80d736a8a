/**
 * How fast and how small the client is. Ratios compare with another program within the same run; milliseconds are those
 * that the main thread has worked, and still grow somewhat on a busy machine.
 *
 *     npm run bench                                  all parts
 *     npm run bench -- start memory                  these parts
 *     npm run bench -- views ShopMain PackMainView   opening these views, by their names in the gallery
 *
 * A part is a file in this folder that exports `measure` (`kit/Figure.ts`); what it runs in the browser lies in a folder
 * of its name.
 */
import { readdirSync } from 'node:fs';
import { loadavg } from 'node:os';
import { join } from 'node:path';
import { buildResources } from '../build/resources.ts';
import { root } from '../prepare.mjs';
import type { Figure, Measure } from './kit/Figure.ts';

const parts = readdirSync(import.meta.dirname)
  .filter((file) => file.endsWith('.ts') && file !== 'bench.ts')
  .map((file) => file.replace('.ts', ''));
const asked = process.argv.slice(2);
const chosen = asked.length === 0 ? parts : parts.filter((part) => asked.includes(part));
const names = asked.filter((name) => !parts.includes(name));
if (chosen.length === 0) {
  console.error(`The parts of the bench are: ${parts.join(', ')}`);
  process.exit(1);
}

function lineOf({ what, value, unit, aim }: Figure): string {
  const measured = `${value.toFixed(value < 10 ? 2 : value < 100 ? 1 : 0).padStart(6)} ${unit.padEnd(5)}`;
  const verdict = aim === undefined ? '' : `aim ${aim}${value > aim ? ', MISSED' : ''}`;
  return `  ${what.padEnd(68)}${measured}  ${verdict}`;
}

await buildResources(join(root, 'build/resource'));
for (const part of chosen) {
  const { measure }: { measure: Measure } = await import(`./${part}.ts`);
  const figures = await measure(names);
  console.log(`${part} (load of the machine: ${loadavg()[0]?.toFixed(0)})\n${figures.map(lineOf).join('\n')}`);
}
// What the measured client has started would keep the process alive.
process.exit();
