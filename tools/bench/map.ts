/** What dragging the world map and following a march cost, beside the bare drawing library; and what entering leaves behind. */
import { join } from 'node:path';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import type { Measure } from './kit/Figure.ts';
import { framePairs } from './kit/framePairs.ts';
import { megabytesHeld } from './kit/heap.ts';
import type { MapBench } from './map/page.ts';

/**
 * Starts a player with the page script of the map bench, enters the world there and steers it by
 * evaluated strings. Frame times come first, in pairs that are divided by each other; the heap is
 * measured afterwards in the same page, around repeated entries.
 */
type Kind = Parameters<MapBench['run']>[0];

export const measure: Measure = async () => {
  const player = await Player.start({ bench: join(root, 'tools/bench/map/page.ts') });
  try {
    const page = await player.open();
    await player.enter(page, 'rich');
    await page.addScriptTag({ type: 'module', url: 'bench.js' });
    // The bench itself stays in the page as `map`, since its functions cannot be sent here; only
    // the two numbers come back.
    const { sprites, frames } = await page.evaluate<MapBench>(
      'prepareMap().then((bench) => Object.assign(globalThis, { map: bench }) && { sprites: bench.sprites, frames: bench.frames })',
    );
    // Dragging is timed a second time as the partner of placing, so that this ratio has its own
    // base.
    const [[drag, bareDrag], [follow, bareFollow], [place, dragAlone]] = await framePairs<Kind>(page, 'map', frames, [
      ['drag', 'bareDrag'],
      ['follow', 'bareFollow'],
      ['place', 'drag'],
    ]);
    const session = await page.context().newCDPSession(page);
    // Fifteen entries go first, so that what is filled once and then kept already counts in
    // `before`. If 100 MB then become 103, the ratio is 1.03.
    await page.evaluate('map.enterAgain(15)');
    const before = await megabytesHeld(session);
    await page.evaluate('map.enterAgain(50)');
    const after = await megabytesHeld(session);
    return [
      { what: `frame of the map while dragged under sixty marches, ${sprites} sprites`, value: drag, unit: 'ms' },
      { what: '… by bare drawing', value: drag / bareDrag, unit: 'times', aim: 1.25 },
      { what: 'frame of the map while dragged under a fort that is placed', value: place, unit: 'ms' },
      { what: '… by dragging alone', value: place / dragAlone, unit: 'times', aim: 1.2 },
      { what: 'frame of the map while one of them is followed', value: follow, unit: 'ms' },
      { what: '… by bare drawing', value: follow / bareFollow, unit: 'times', aim: 1.25 },
      {
        what: 'memory of the script after fifty more entries, by that before',
        value: after / before,
        unit: 'times',
        aim: 1.03,
      },
    ];
  } finally {
    await player.close();
  }
};
