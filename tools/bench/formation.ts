/** What a change of the formation costs on the main thread, until it is drawn, for a lord who has all heroes. */
import { join } from 'node:path';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import { type Figure, type Measure, middle } from './kit/Figure.ts';
import { stopwatchOf } from './kit/stopwatch.ts';
import { enter } from './views/enter.ts';

const rounds = 9;
/**
 * The order matters, as each change starts from what the last one left: `place` puts back the hero
 * that `takeOff` removed, and `fill` follows `clear` so that the next round finds a filled
 * formation again.
 */
const changes = ['takeOff', 'place', 'swap', 'clear', 'fill'];

export const measure: Measure = async () => {
  const player = await Player.start({ bench: join(root, 'tools/bench/formation/page.ts') });
  try {
    const page = await enter(player);
    const costOf = await stopwatchOf(page);
    const figures: Figure[] = [];
    await page.evaluate('bench.leaveOutPictures()');
    for (const screen of ['Embattle.DRAGON', 'EmbattleSingle.REBEL_BOSS']) {
      // The commas make one expression whose value is the last promise, so `evaluate` returns only
      // when the screen is open and complete.
      await page.evaluate(`bench.choose(['${screen}']), bench.next(), bench.open().then(bench.complete)`);
      const costs = changes.map((): number[] => []);
      for (let round = 0; round < rounds; round++) {
        for (const [at, change] of changes.entries()) {
          costs[at].push(await costOf(`formation.change('${change}')`));
          // Finishes what the change has left to do outside the stopwatch, so that it does not
          // count towards the next change.
          await page.evaluate('bench.complete()');
        }
      }
      figures.push(
        ...changes.map(
          (change, at): Figure => ({ what: `${screen}: ${change}`, value: middle(costs[at]), unit: 'ms', aim: 5 }),
        ),
      );
      await page.evaluate('bench.close()');
    }
    return figures;
  } finally {
    await player.close();
  }
};
