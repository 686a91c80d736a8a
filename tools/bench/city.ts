/** What dragging and zooming the home city costs on the main thread, beside the bare drawing library. */
import { join } from 'node:path';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import type { CityBench } from './city/page.ts';
import type { Measure } from './kit/Figure.ts';
import { stopwatchOf } from './kit/stopwatch.ts';

type Kind = Parameters<CityBench['run']>[0];

const rounds = 15;
const middle = <Item>(items: readonly Item[], by: (item: Item) => number): Item =>
  items.toSorted((one, other) => by(one) - by(other))[items.length >> 1] as Item;

/** In Chromium, on a window of a phone's size, with the city of a lord who has everything. */
export const measure: Measure = async () => {
  const player = await Player.start({ bench: join(root, 'tools/bench/city/page.ts') });
  try {
    const page = await player.open();
    await player.enter(page, 'rich');
    await page.addScriptTag({ type: 'module', url: 'bench.js' });
    const { sprites, frames } = await page.evaluate<CityBench>(
      'prepareCity().then((bench) => Object.assign(globalThis, { city: bench }) && { ...bench, run: undefined })',
    );
    const costOf = await stopwatchOf(page);
    const times: Record<Kind, number[]> = { nothing: [], drag: [], bareDrag: [], zoom: [], bareZoom: [] };
    for (let round = 0; round < rounds; round++)
      for (const kind of Object.keys(times) as Kind[]) times[kind].push((await costOf(`city.run('${kind}')`)) / frames);
    const nothing = middle(times.nothing, (time) => time);
    // Only what was measured at the same time had the same machine: the round with the middle ratio counts.
    const pair = (one: Kind, other: Kind) => {
      const pairs = times[one].map((time, round) => [time - nothing, (times[other][round] ?? 0) - nothing] as const);
      return middle(pairs, ([client, bare]) => client / bare);
    };
    const [[drag, bareDrag], [zoom, bareZoom]] = [pair('drag', 'bareDrag'), pair('zoom', 'bareZoom')];
    return [
      { what: `frame of the city while dragged, ${sprites} sprites`, value: drag, unit: 'ms' },
      { what: '… by bare drawing', value: drag / bareDrag, unit: 'times', aim: 1.3 },
      { what: 'frame of the city while zoomed', value: zoom, unit: 'ms' },
      { what: '… by bare drawing', value: zoom / bareZoom, unit: 'times', aim: 1.3 },
    ];
  } finally {
    await player.close();
  }
};
