/** Everything that the client loads: `tsx tools/build/build.ts [--development]`. */
import { join } from 'node:path';
import { root } from '../prepare.mjs';
import { buildClient } from './client.ts';
import { buildResources } from './resources.ts';

const started = performance.now();
const development = process.argv.includes('--development');
await Promise.all([
  buildResources(join(root, 'build/resource')),
  buildClient(join(root, 'build/client'), { development }),
]);
console.log(`Built in ${((performance.now() - started) / 1000).toFixed(1)} s`);
