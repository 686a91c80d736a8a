/** What opening views costs on the main thread of a phone's window, until their replies are drawn; without its pictures' files. */
import type { Player } from '../player.ts';
import { type Figure, type Measure, middle } from './kit/Figure.ts';
import { stopwatchOf } from './kit/stopwatch.ts';
import { enter, startPlayer } from './views/enter.ts';

/** The least of these counts: other programs make a thread slower, too. */
const runs = 3;
const aim = 15;

/** Opens each view for the first time. Nothing is known of it by then but what all have in common. */
async function openEach(player: Player, names: readonly string[]): Promise<Map<string, number>> {
  const page = await enter(player);
  await page.evaluate(`bench.leaveOutPictures(), bench.choose(${JSON.stringify(names)})`);
  const costOf = await stopwatchOf(page);
  const costs = new Map<string, number>();
  for (;;) {
    const name = await page.evaluate<string | undefined>('bench.next()');
    if (name === undefined) break;
    costs.set(name, await costOf('bench.open()'));
    await page.evaluate('bench.complete().then(bench.close)');
  }
  await page.context().close();
  return costs;
}

export const measure: Measure = async (names) => {
  const player = await startPlayer();
  try {
    const least = new Map<string, number>();
    for (let run = 0; run < runs; run++)
      for (const [name, cost] of await openEach(player, names))
        least.set(name, Math.min(cost, least.get(name) ?? cost));
    const slowest = [...least].sort(([, one], [, other]) => other - one);
    const costs = [...least.values()];
    return [
      { what: `opening a view: the middle one of ${costs.length}`, value: middle(costs), unit: 'ms', aim: 8 },
      {
        what: `views that take more than ${aim} ms`,
        value: costs.filter((cost) => cost > aim).length,
        unit: '',
        aim: 0,
      },
      ...slowest.slice(0, 20).map(([what, value]): Figure => ({ what, value, unit: 'ms', aim })),
    ];
  } finally {
    await player.close();
  }
};
