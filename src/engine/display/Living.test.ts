/*
 * Moves a living picture through time by a clock set by hand and checks the mesh points and child
 * nodes that result. Before each test the hero is loaded, with fetches answered by empty data and
 * noted in `asked`; `enter` then puts him on the stage. The blink picture is not loaded there, so
 * a test can watch when it is asked for.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock.ts';
import { clothNet, type ResourceConfig } from '../resource/config.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Image } from './Image.ts';
import type { Living } from './Living.ts';
import { stage } from './Stage.ts';

const { columns, rows } = clothNet;
const wide = columns + 1;
/** Only the leftmost point of the tenth row is cloth. */
const cloth = `${','.repeat(9)}9${','.repeat(rows - 9)}`;
const config: ResourceConfig = {
  groups: {},
  files: { hero_webp: { kind: 'image', url: 'hero.webp' }, blink_webp: { kind: 'image', url: 'blink.webp' } },
  pictures: {
    hero: { file: 'hero_webp', at: [0, 0, 480, 600], cloth, blink: 'blink' },
    blink: { file: 'blink_webp', at: [0, 0, 90, 40], trim: [180, 140, 480, 600] },
  },
};

let asked: string[];
let giveBack: () => void;
beforeEach(async () => {
  asked = [];
  giveBack = clock.takeOver();
  resources.addConfig(config);
  resources.loader.fetch = async (url) => {
    asked.push(String(url));
    return new Response('');
  };
  await resources.load('hero');
});
afterEach(async () => {
  stage.removeAll();
  await resources.idle();
  for (const name of ['hero', 'blink']) resources.unload(name);
  giveBack();
});

/**
 * The size is the picture's own, so a net point at rest lies at multiples of 30. The node is read
 * only once the part is on the stage and settled, because a part may swap its node for one of
 * another kind.
 */
function enter(): Living {
  const image = stage.add(Object.assign(new Image('hero'), { width: 480, height: 600 }));
  stage.settle();
  return image.node as Living;
}
/** How far the points of the net's rows are from where the picture has them, over some seconds. */
function* moves(node: Living): Generator<(readonly [x: number, y: number])[][]> {
  for (let beat = 0; beat < 60; beat++) {
    clock.advance(100);
    const { positions } = node.place();
    // `place` writes into the same array each time, so the offsets are copied out before the clock
    // moves on.
    yield Array.from({ length: rows + 1 }, (_, row) =>
      Array.from({ length: wide }, (_, column) => {
        const at = (row * wide + column) * 2;
        return [Number(positions[at]) - column * 30, Number(positions[at + 1]) - row * 30] as const;
      }),
    );
  }
}

test('the head rises with each breath, the ground stays still, and only cloth leaves its row', () => {
  const heights: number[] = [];
  const gusts: number[] = [];
  const bent = new Set<string>();
  for (const lines of moves(enter())) {
    heights.push(Number(lines[2]?.[8]?.[1]));
    for (const [row, line] of lines.entries()) {
      // Breath and sway move a row as a whole, so its rightmost point, which has no cloth, is the
      // measure for the others. Row 17 lies at 510 / 600 = 0.85, just above the feet at 0.86; from
      // row 18 on, at 0.9, nothing may move.
      const [x, y] = row < 18 ? (line[columns] ?? [0, 0]) : [0, 0];
      for (const [column, point] of line.entries())
        if (Math.hypot(point[0] - x, point[1] - y) > 0.01) bent.add(`${column} ${row}`);
    }
    gusts.push(Number(lines[9]?.[0]?.[0]));
  }
  expect([...bent]).toEqual(['0 9']);
  expect(Math.max(...heights) - Math.min(...heights)).toBeGreaterThan(3);
  expect(Math.max(...gusts) - Math.min(...gusts)).toBeGreaterThan(10);
});

test('he blinks once his closed eyes have come, which no screen waits for', async () => {
  const node = enter();
  clock.advance(1000);
  expect(asked).toEqual(['hero.webp']);
  clock.advance(600);
  expect([resources.isBusy, resources.isAwaited]).toEqual([true, false]);
  await resources.idle();
  expect(asked).toEqual(['hero.webp', 'blink.webp']);
  /** How long his eyes are closed in ten seconds. */
  const closed = () => {
    // Ten seconds hold two or three blinks, 4100 milliseconds apart. Each lasts 150, about three
    // steps of 50, so some 300 to 450 are expected.
    const beats = Array.from({ length: 200 }, () => {
      clock.advance(50);
      return node.children.length;
    });
    return beats.filter(Boolean).length * 50;
  };
  expect(closed()).toBeGreaterThan(200);
  expect(closed()).toBeLessThan(600);
  // They may be freed while he is seen: then they come again.
  for (; node.children.length > 0; clock.advance(50));
  resources.unload('blink');
  // Nothing is awaited while the clock runs, so a new request can't be answered within this count.
  expect(closed()).toBe(0);
  closed();
  await resources.idle();
  expect(closed()).toBeGreaterThan(200);
});

test('closed eyes lie on the face from their first frame on', async () => {
  await resources.load('blink');
  const node = enter();
  const aside: number[] = [];
  for (let blinks = 0; blinks < 8; blinks++) {
    for (; node.children.length > 0; clock.advance(50));
    for (; node.children.length === 0; clock.advance(50));
    const { x = 0, y = 0 } = node.children[0] ?? {};
    const { positions } = node.place();
    // The eyes are a little higher than this point of the net.
    const at = (6 * wide + 8) * 2;
    // The point rests at 240, 180: height 0.3, against 0.28 for the eyes. Both rise fully with a
    // breath, but their sway differs by 0.02 / 0.86 of 2.4 units, about 0.06, hence the limit of
    // 0.1.
    aside.push(Math.hypot(Number(positions[at]) - 240 - x, Number(positions[at + 1]) - 180 - y));
  }
  expect(Math.max(...aside)).toBeLessThan(0.1);
});

test('he changes 20 times a second at most, and not at all while nobody sees him', () => {
  const node = enter();
  const changes = vi.spyOn(node as unknown as { onViewUpdate(): void }, 'onViewUpdate');
  const inASecond = () => {
    changes.mockClear();
    for (let frame = 0; frame < 60; frame++) clock.advance(1000 / 60);
    return changes.mock.calls.length;
  };
  inASecond();
  expect(inASecond()).toBeGreaterThan(15);
  expect(inASecond()).toBeLessThanOrEqual(20);
  const [image] = stage.children;
  if (image) image.visible = false;
  inASecond();
  expect(inASecond()).toBe(0);
  if (image) image.visible = true;
  // A nap of up to 200 milliseconds may still have to end first, which costs about four of the 20
  // changes.
  expect(inASecond()).toBeGreaterThan(10);
  image?.removeFromParent();
  expect(inASecond()).toBe(0);
});
