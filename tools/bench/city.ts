/** What dragging and zooming the home city costs on the main thread, beside the bare drawing library. */
import { join } from 'node:path';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import type { CityBench } from './city/page.ts';
import type { Measure } from './kit/Figure.ts';
import { framePairs } from './kit/framePairs.ts';

type Kind = Parameters<CityBench['run']>[0];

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
    const [[drag, bareDrag], [zoom, bareZoom]] = await framePairs<Kind>(page, 'city', frames, [
      ['drag', 'bareDrag'],
      ['zoom', 'bareZoom'],
    ]);
    return [
      { what: `frame of the city while dragged, ${sprites} sprites`, value: drag, unit: 'ms' },
      { what: '… by bare drawing', value: drag / bareDrag, unit: 'times', aim: 1.25 },
      { what: 'frame of the city while zoomed', value: zoom, unit: 'ms' },
      { what: '… by bare drawing', value: zoom / bareZoom, unit: 'times', aim: 1.25 },
    ];
  } finally {
    await player.close();
  }
};
