/*
 * Works through the rules for tiles, marches, dark areas and object keys with fixed numbers. The
 * first three tests share one grid, whose 500 tiles a side make a box of 130000 by 65000 pixels.
 * Only the last test starts a client, before it asks `WorldUtils` and `WorldConfig`.
 */
import { expect, test } from 'vitest';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { startClient } from '#tests/support/client.ts';
import { areasOf, darkPieceOf } from '../tables/areas.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { marchFood, marchSeconds } from './marches.ts';
import { WorldGrid } from './WorldGrid.ts';

const grid = new WorldGrid(500, 30);

// The offsets stop one pixel short of half a tile, 130 across and 65 down, since a point on the
// edge may count to a neighbour.
test.each([
  [1, 1, 65_000, 65],
  [500, 500, 65_000, 64_935],
  [1, 500, 129_870, 32_500],
  [123, 45, 54_860, 10_855],
])('tile (%i, %i) lies at (%i, %i), and is found from all over its diamond', (row, col, x, y) => {
  expect(grid.mapPosOf(row, col)).toEqual({ x, y });
  for (const [across, down] of [
    [0, 0],
    [-129, 0],
    [129, 0],
    [0, -64],
    [0, 64],
  ])
    expect(grid.tileAt(x + across, y + down)).toEqual({ row, col });
});

test('a point outside the world moves towards its middle, not along each axis', () => {
  expect(grid.borderTowards(65_000, 100)).toBeUndefined();
  // Seen from the middle, the corner is a whole half axis off both ways. The shares add up to 2,
  // so both distances are halved.
  expect(grid.borderTowards(0, 0)).toEqual([32_500, 16_250]);
  expect(grid.tileAt(-9000, 32_500)).toEqual({ row: 500, col: 1 });
  expect(grid.tileAt(65_000, 99_000)).toEqual({ row: 500, col: 500 });
});

test('the last block of a row may be narrower', () => {
  // A row holds 17 blocks, 500 / 30 rounded up, and the last covers only columns 481 to 500.
  expect([grid.blockOf(30, 30), grid.blockOf(1, 500), grid.blockOf(31, 1)]).toEqual([1, 17, 18]);
});

test('march time and grain are rounded from exact products', () => {
  const settings: Record<string, string> = {
    marchBaseTime: '30',
    marchUnitTime: '1.5',
    foodTimeCost: '0',
    foodArmyCost: '0.07',
  };
  const setting = (key: string) => settings[key];
  // Distance 5 times 1.5 plus 30 is 37.5, rounded to 38 before the speed divides it by 1.25.
  expect(marchSeconds(setting, { x: 10, y: 10 }, { x: 13, y: 14 }, 0.25)).toBe(30.4);
  // Plain floating point makes 100 * 0.07 slightly more than 7, which would round up to 8.
  expect(marchFood(setting, 30.4, 100)).toBe(7);
  expect(marchFood(setting, 30.4, 1000, 0.1 + 0.2)).toBe(49);
  expect(marchFood(setting, 30.4, 1000, 1.2)).toBe(0);
});

test('a dark area has a frame, also where it is one tile wide', () => {
  const areas = areasOf('10,12:20,22;7,7;5,5:1,3');
  const piece = (x: number, y: number) => darkPieceOf(areas, x, y)?.match(/yy(\d)/)?.[1] ?? '';
  const drawn = [10, 11, 12, 13].map((x) => [20, 21, 22].map((y) => piece(x, y)).join(''));
  expect([...drawn, piece(5, 2)]).toEqual(['789', '456', '123', '', '2']);
});

test('an object is keyed by its start tile, whichever tile the server names', async () => {
  await startClient({ account: 'mid' });
  const city = (x: number, y: number, pi: number) =>
    WorldUtils.getDotKeyByViewDotMsg({ t: ViewDotType.playerCity, x, y, pi });
  expect([city(20, 30, 1), city(20, 29, 2), city(19, 30, 3), city(19, 29, 4)]).toEqual(Array(4).fill(20_030));
  // A system city's start tile comes from its row `s`, so the tile named here does not enter the
  // key.
  expect(WorldUtils.getDotKeyByViewDotMsg({ t: ViewDotType.systemCity, s: 1, x: 248, y: 249 })).toBe(250_250);
  expect(WorldUtils.getMapPosByStartDotPos(248, 248)).toEqual(WorldUtils.getMapPosByDotPos(249, 249));
  expect(WorldConfig.leagueRankAwards.slice(0, 2).map(({ items }) => items.length)).toEqual([6, 4]);
});
