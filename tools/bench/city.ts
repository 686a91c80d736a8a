/** What dragging and zooming the home city costs on the main thread, beside the bare drawing library. */
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import type { CityBench } from './city/page.ts';

type Kind = Parameters<CityBench['run']>[0];

/** Milliseconds of the main thread for a frame. */
export interface CityFigures {
  readonly drag: number;
  readonly bareDrag: number;
  readonly zoom: number;
  readonly bareZoom: number;
  readonly sprites: number;
}

const rounds = 15;
const middle = <Item>(items: readonly Item[], by: (item: Item) => number): Item =>
  items.toSorted((one, other) => by(one) - by(other))[items.length >> 1] as Item;

/** In Chromium, on a window of a phone's size, with the city of a lord who has everything. */
export async function measureCity(): Promise<CityFigures> {
  const player = await Player.start({ bench: join(root, 'tools/bench/city/page.ts') });
  try {
    const page = await player.open();
    await player.enter(page, 'rich');
    await page.addScriptTag({ type: 'module', url: 'bench.js' });
    const { sprites, frames } = await page.evaluate<CityBench>(
      'prepareCity().then((bench) => Object.assign(globalThis, { city: bench }) && { ...bench, run: undefined })',
    );
    const session = await page.context().newCDPSession(page);
    // The time that the thread has worked, not that in which it had to wait for a busy machine.
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    const worked = async (): Promise<number> => {
      const { metrics } = await session.send('Performance.getMetrics');
      return (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? 0) * 1000;
    };
    const measure = async (kind: Kind): Promise<number> => {
      const before = await worked();
      await page.evaluate(`city.run('${kind}')`);
      return ((await worked()) - before) / frames;
    };
    const times: Record<Kind, number[]> = { nothing: [], drag: [], bareDrag: [], zoom: [], bareZoom: [] };
    for (let round = 0; round < rounds; round++)
      for (const kind of Object.keys(times) as Kind[]) times[kind].push(await measure(kind));
    const nothing = middle(times.nothing, (time) => time);
    // Only what was measured at the same time had the same machine: the round with the middle ratio counts.
    const pair = (one: Kind, other: Kind) => {
      const pairs = times[one].map((time, round) => [time - nothing, (times[other][round] ?? 0) - nothing] as const);
      return middle(pairs, ([client, bare]) => client / bare);
    };
    const [[drag, bareDrag], [zoom, bareZoom]] = [pair('drag', 'bareDrag'), pair('zoom', 'bareZoom')];
    return { drag, bareDrag, zoom, bareZoom, sprites };
  } finally {
    await player.close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const { drag, bareDrag, zoom, bareZoom, sprites } = await measureCity();
  console.log(`${sprites} sprites; milliseconds a frame`);
  console.table({
    drag: { client: drag, bare: bareDrag, ratio: drag / bareDrag },
    zoom: { client: zoom, bare: bareZoom, ratio: zoom / bareZoom },
  });
}
