import { expect, test } from 'vitest';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { standing } from './ladder.ts';

test('a page of the ranking has no more places than the ranking, whatever is asked for', async () => {
  const player = await Player.enter(server, 'mid');
  const placesOf = (page: number, size: number) => {
    const { ranks = [] } = player.ask('ARENA_LOOK_RANK_REQ', { page, size }).body;
    return [ranks.length, ranks[0]?.r, ranks.at(-1)?.r];
  };
  expect(placesOf(1, 4_000_000_000)).toEqual([100, 1, 100]);
  expect([placesOf(5, 20), placesOf(2, 60), placesOf(6, 20)]).toEqual([
    [20, 81, 100],
    [40, 61, 100],
    [0, undefined, undefined],
  ]);
});

test.each([1, 8, 20, 640])('on place %d each refresh brings other opponents', async (place) => {
  const player = await Player.enter(server, 'rich');
  server.lord.of(standing).r = place;
  const look = () => player.ask('ARENA_RESET_SHOWINFO_REQ').body.shows?.map(({ rank }) => rank) ?? [];
  const [first, second] = [look(), look()];
  expect([first.length, new Set([...first, ...second, place]).size]).toEqual([second.length, 2 * first.length + 1]);
});
