/** What dragging and zooming the home city costs on the main thread, beside the bare drawing library. */
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import type { CityFigures } from './city/page.ts';

/** In Chromium, on a window of a phone's size, with the city of a lord who has everything. */
export async function measureCity(): Promise<CityFigures> {
  const player = await Player.start({ bench: join(root, 'tools/bench/city/page.ts') });
  try {
    const page = await player.open();
    await player.enter(page, 'rich');
    await page.addScriptTag({ type: 'module', url: 'bench.js' });
    return await page.evaluate<CityFigures>('measureCity()');
  } finally {
    await player.close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const { drag, zoom, sprites } = await measureCity();
  const row = ({ client, bare }: typeof drag) => ({ client, bare, ratio: client / bare });
  console.log(`${sprites} sprites; milliseconds a frame`);
  console.table({ drag: row(drag), zoom: row(zoom) });
}
