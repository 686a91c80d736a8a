/**
 * How fast the client is: `npm run bench`. Ratios compare with another program within the same run; milliseconds are those
 * of the main thread, and grow on a busy machine. Each part also runs alone: `npx tsx tools/bench/views.ts`.
 */
import { join } from 'node:path';
import { buildResources } from '../build/resources.ts';
import { root } from '../prepare.mjs';
import { measureCity } from './city.ts';
import { measureLists } from './lists.ts';
import { measureStart } from './start.ts';
import { measureViews } from './views.ts';
import { measureWire } from './wire.ts';

const row = (what: string, value: number, unit: string, aim?: number) => ({
  what,
  value: `${value.toFixed(value < 10 ? 2 : 0)} ${unit}`,
  aim: aim === undefined ? '' : `${aim} ${unit}`,
  '': aim === undefined || value <= aim ? '' : 'missed',
});

await buildResources(join(root, 'build/resource'));
const start = await measureStart();
const { views, memory } = await measureViews();
const city = await measureCity();
const wire = measureWire();
const lists = measureLists();

const slowest = views.toSorted((one, other) => other.first - one.first);
const [, second = 0, third = 0] = memory;
console.table([
  row('script before the login screen, gzipped', start.script, 'KB', 260),
  row('time to the login screen, by an empty page’s first picture', start.login / start.empty, 'times', 1.5),
  row('time to the first scene, without the player’s own', start.scene / start.empty, 'times', 3),
  row('opening a view for the first time: the slowest', slowest[0]?.first ?? 0, 'ms', 15),
  row('opening a view for the first time: the middle one', slowest[slowest.length >> 1]?.first ?? 0, 'ms', 15),
  row('frame of the city while dragged, by bare drawing', city.drag / city.bareDrag, 'times', 1.3),
  row('frame of the city while zoomed, by bare drawing', city.zoom / city.bareZoom, 'times', 1.3),
  row('reading messages, by inflating and parsing', wire.compressed, 'times', 1.2),
  row('reading enciphered messages, by the same', wire.enciphered, 'times', 1.2),
  row('opening a list of 500 rows', lists.openingOf500, 'ms', 15),
  row('memory from the second to the third round of all views', third / second, 'times', 1.01),
]);
console.log(`The slowest of ${views.length} views, in milliseconds:`);
console.table(
  slowest.slice(0, 20).map(({ name, first, again }) => ({ name, first: first.toFixed(1), again: again.toFixed(1) })),
);
// What the measured client has started would keep the process alive.
process.exit();
