import type { Page } from 'playwright-core';
import { stopwatchOf } from './stopwatch.ts';

type Pair<Item> = readonly [client: Item, bare: Item];

const rounds = 9;
const middle = <Item>(items: readonly Item[], by: (item: Item) => number): Item =>
  items.toSorted((one, other) => by(one) - by(other))[items.length >> 1] as Item;

/**
 * Milliseconds of a frame of each kind, beyond those of an empty one. `bench` names an object of the page whose `run(kind)`
 * draws `frames` frames; it also knows the kind 'nothing'. Its `setUp(kind)`, if it has one, comes first and is not measured.
 */
export async function framePairs<Kind extends string>(
  page: Page,
  bench: string,
  frames: number,
  pairs: readonly Pair<Kind>[],
): Promise<Pair<number>[]> {
  const costOf = await stopwatchOf(page);
  const times = Object.fromEntries(['nothing', ...pairs.flat()].map((kind): [string, number[]] => [kind, []]));
  for (let round = 0; round < rounds; round++) {
    for (const kind in times) {
      await page.evaluate(`${bench}.setUp?.('${kind}')`);
      times[kind].push((await costOf(`${bench}.run('${kind}')`)) / frames);
    }
  }
  const nothing = middle(times.nothing, (time) => time);
  // Only what was measured at the same time had the same machine: the round with the middle ratio counts.
  return pairs.map(([one, other]) =>
    middle(
      times[one].map((time, round): Pair<number> => [time - nothing, times[other][round] - nothing]),
      ([client, bare]) => client / bare,
    ),
  );
}
