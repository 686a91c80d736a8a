import { beforeAll, expect, test, vi } from 'vitest';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { WorldArmyGroup } from './WorldArmyGroup.ts';

const origin = { x: 0, y: 0 };
let client: Client;
beforeAll(async () => {
  client = await startClient();
});

function march(x: number, y: number, { isOwn = true, total = 0 } = {}) {
  const [board, army, arrived] = [stage.add(new Group()), new WorldArmyGroup(), vi.fn()];
  army.setData(board, origin, { x, y }, 4000, arrived, 1.5, isOwn, '', total);
  const [line, column] = board.children as Group[];
  const figures = column.children.filter((child) => child instanceof MovieClipEx);
  return { board, army, arrived, line, column, figures };
}

test.each([
  [100, 0, 'zy', 1.5, true],
  [100, 100, 'zsyx', 1.5, false],
  [0, 100, 'sx', 1.5, false],
  [-100, 0, 'zy', -1.5, true],
  [0, -100, 'xs', -1.5, true],
  [100, -100, 'zxys', 1.5, true],
])('towards (%i, %i) the figures face "%s"', (x, y, way, scaleX, isHeroOnTop) => {
  const { army, figures } = march(x, y, { isOwn: false });
  const fromHero = isHeroOnTop ? figures.toReversed() : figures;
  expect([fromHero[0].getAnim(), fromHero[0].scaleX]).toEqual([`plix_xjwj_wjla_${way}2`, scaleX]);
  expect(fromHero.map((each) => Math.round(Math.hypot(each.x, each.y)))).toEqual([0, 62, 104, 146, 188]);
  army.release();
});

test('an army that is under way starts there, and hides with its line when it arrives', async () => {
  const { board, army, arrived, line, column } = march(50, 0, { total: 10 });
  expect([column.x, line.width]).toEqual([30, 69]);
  await client.wait(3900);
  expect([arrived.mock.calls.length, 1 + line.node.children.length]).toEqual([0, 3]);
  await client.wait(200);
  expect([arrived.mock.calls.length, column.visible, line.visible]).toEqual([1, false, false]);
  army.release();
  expect(board.children).toEqual([]);
});

test.each(['removeArmyTween', 'release'] as const)('after %s it never arrives', async (stop) => {
  const { army, arrived } = march(50, 0);
  army[stop]();
  await client.wait(5000);
  expect(arrived).not.toHaveBeenCalled();
  army.release();
});
