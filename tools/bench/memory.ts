/** How much memory pictures take, and whether views leave any of the script's behind. */

import type { Measure } from './kit/Figure.ts';
import { megabytesHeld } from './kit/heap.ts';
import { enter, startPlayer } from './views/enter.ts';

/** What a view leaves behind shows as well when only some are opened again, in a third of the time. */
const steps = [1, 4, 4];

export const measure: Measure = async (names) => {
  const player = await startPlayer();
  try {
    const page = await enter(player);
    const session = await page.context().newCDPSession(page);
    const pictures = [await page.evaluate<number>('bench.pictureMemory()')];
    const script: number[] = [];
    for (const step of steps) {
      await page.evaluate(`bench.choose(${JSON.stringify(names)}, ${names.length > 0 ? 1 : step})`);
      while (await page.evaluate('bench.next()')) {
        await page.evaluate('bench.open().then(bench.complete)');
        pictures.push(await page.evaluate<number>('bench.pictureMemory()'));
        await page.evaluate('bench.close()');
      }
      script.push(await megabytesHeld(session));
    }
    const [, second = 0, third = 0] = script;
    return [
      {
        what: 'decoded pictures in the city, with those of the next screens',
        value: pictures[0] ?? 0,
        unit: 'MB',
        aim: 150,
      },
      { what: 'the most while every view was opened', value: Math.max(...pictures), unit: 'MB', aim: 200 },
      { what: 'memory of the script, a quarter of them once more', value: third / second, unit: 'times', aim: 1.01 },
    ];
  } finally {
    await player.close();
  }
};
