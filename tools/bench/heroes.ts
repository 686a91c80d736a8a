/** The hero list and a hero's page with every hero owned: opening them, and drawing them again after an item push. */
import { ItemIds } from '#framework/ids/ItemIds.ts';
import type { Player } from '../player.ts';
import { type Figure, type Measure, middle } from './kit/Figure.ts';
import { stopwatchOf } from './kit/stopwatch.ts';
import { enter, startPlayer } from './views/enter.ts';

const aim = 15;
/**
 * The first opening has its own figure, which leaves six: `middle` then takes index 6 >> 1 = 3,
 * the fourth smallest.
 */
const times = 7;
/** Milliseconds: the push leaves after the stopwatch has started, and has arrived before the frame. */
const [pushAfter, drawAfter] = [100, 250];

/**
 * Adds one of each thing to the lord on the server, then reports the gain.
 */
function give(player: Player, things: readonly number[]): void {
  player.server.lord.gain(things.map((id) => [id, 1]));
  player.server.lord.report();
}

export const measure: Measure = async () => {
  const player = await startPlayer();
  try {
    const page = await enter(player);
    const { lord } = player.server;
    const everybody = lord.tables.rows('hero_info').map(({ id }) => id);
    // Only heroes with a count of 0 are given, so none is given twice.
    give(
      player,
      everybody.filter((id) => lord.count(id) === 0),
    );
    await page.evaluate('bench.close().then(bench.complete).then(bench.leaveOutPictures)');
    const costOf = await stopwatchOf(page);
    const figures: Figure[] = [];
    for (const view of ['HeroMain', 'HeroDetail']) {
      const [openings, redraws]: [number[], number[]] = [[], []];
      for (let time = 0; time < times; time++) {
        await page.evaluate(`bench.choose(['${view}']), bench.next()`);
        openings.push(await costOf('bench.open()'));
        await page.evaluate('bench.complete()');
        // This timer runs in the bench's process, not in the page, and is set without waiting so
        // that it fires while the next line is being measured. The page draws 250 ms after its own
        // start, which leaves the push about 150 ms to arrive. The waiting itself is no work of
        // the main thread.
        setTimeout(() => give(player, [ItemIds.JUNIOREXP]), pushAfter);
        redraws.push(await costOf(`new Promise((done) => setTimeout(done, ${drawAfter})).then(bench.complete)`));
        await page.evaluate('bench.close()');
      }
      // The first opening stands apart because it also pays for what happens only once; mixed in
      // with the later ones, the middle value would hide it.
      figures.push(
        { what: `${view}: first opening`, value: openings[0] ?? 0, unit: 'ms', aim },
        { what: `${view}: later openings`, value: middle(openings.slice(1)), unit: 'ms', aim },
        { what: `${view}: after an item push`, value: middle(redraws), unit: 'ms', aim },
      );
    }
    return figures;
  } finally {
    await player.close();
  }
};
