/** What a frame of the first chapter costs on the main thread while eight armies march, beside the bare drawing library. */
import { join } from 'node:path';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import { type Measure, middle } from './kit/Figure.ts';
import { stopwatchOf } from './kit/stopwatch.ts';

/**
 * Lets the page play the same charge in three ways and reads the thread time of each. The page
 * must be prepared first, since that records what the bare library plays and tells how many frames
 * a run has. Each round then gives one time and one ratio, and the middle of each is reported.
 */
const rounds = 9;

export const measure: Measure = async () => {
  const player = await Player.start({ bench: join(root, 'tools/bench/prologue/page.ts') });
  try {
    const page = await player.open();
    await player.enter(page, 'recruit');
    await page.addScriptTag({ type: 'module', url: 'bench.js' });
    const { sprites, frames } = await page.evaluate<{ sprites: number; frames: number }>('prologue.prepare()');
    const costOf = await stopwatchOf(page);
    const [times, ratios] = [[] as number[], [] as number[]];
    for (let round = 0; round < rounds; round++) {
      // The client's run moves the armies on, so each round has to send them off anew.
      await page.evaluate('prologue.rewind()');
      const nothing = await costOf("prologue.run('nothing')");
      // With 12 ms for nothing, 152 for the client and 124 for the bare library, 140 frames cost 1
      // ms each, and the ratio is 140 / 112 = 1.25.
      const client = (await costOf("prologue.run('client')")) - nothing;
      times.push(client / frames);
      ratios.push(client / ((await costOf("prologue.run('bare')")) - nothing));
    }
    return [
      { what: `frame with eight marching armies, ${sprites} sprites`, value: middle(times), unit: 'ms' },
      { what: '… by bare drawing', value: middle(ratios), unit: 'times', aim: 1.3 },
    ];
  } finally {
    await player.close();
  }
};
