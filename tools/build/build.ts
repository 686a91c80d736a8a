/** Everything that the client loads: `tsx tools/build/build.ts [--development]`; with `--resources` all but its scripts. */
import { join } from 'node:path';
import { root } from '../prepare.mjs';
import { buildResources } from './resources.ts';

async function buildScripts(): Promise<void> {
  if (process.argv.includes('--resources')) return;
  // Imported late, so that a run with `--resources` returns before `client.ts` and its Vite import
  // load.
  const { buildClient } = await import('./client.ts');
  await buildClient(join(root, 'build/client'), { development: process.argv.includes('--development') });
}

const started = performance.now();
try {
  // Both run at the same time. The first to fail ends the process with code 1, without waiting for
  // the other.
  await Promise.all([buildResources(join(root, 'build/resource')), buildScripts()]);
} catch (error) {
  console.error(error);
  process.exit(1);
}
console.log(`Built in ${((performance.now() - started) / 1000).toFixed(1)} s`);
