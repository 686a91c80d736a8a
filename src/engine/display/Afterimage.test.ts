import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { lend } from '#tests/support/lend.ts';
import { clock } from '../clock.ts';
import type { WebGLRenderer } from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';
import { afterimage } from './Afterimage.ts';

let giveBack = () => {};
/** How much of the old frame has lain over each new one. */
let shares: number[] = [];
/** The same for the picture that is kept, which lies over the next frame. */
let kept = 1;
const gl = { drawingBufferWidth: 400, drawingBufferHeight: 800, copyTexImage2D: vi.fn(), copyTexSubImage2D: vi.fn() };
const renderer = {
  gl,
  texture: { initSource() {} },
  screen: { width: 640, height: 1280 },
  render({ container }: { container: { children: [{ alpha: number }] } }) {
    kept *= container.children[0].alpha;
    shares.push(kept);
  },
} as unknown as WebGLRenderer;

const fine = { drawingBufferWidth: 5120, drawingBufferHeight: 2880 };

/** Draws frames for as long as one must follow the other. */
function draw(most = 50): number {
  for (let frames = 1; ; frames++) {
    afterimage.follow(renderer, false);
    if (!afterimage.needsFrame || frames === most) return frames;
    clock.advance(25);
  }
}

beforeEach(() => {
  giveBack = clock.takeOver();
  clock.advance(10_000);
  shares = [];
  kept = 1;
});
afterEach(() => {
  afterimage.forget();
  giveBack();
});

test('what a touch has led away from fades over the next frames, and the picture of it counts as memory', () => {
  const before = resources.bytes - resources.besides;
  afterimage.expect();
  expect([afterimage.needsFrame, draw()]).toEqual([true, 1]);
  expect(resources.bytes - before).toBe(400 * 800 * 4);
  // Its pictures may take a while: until then nothing is drawn.
  clock.advance(250);
  afterimage.begin();
  const frames = draw();
  expect([frames, shares.length, shares[0]]).toEqual([7, 6, 0.7]);
  expect(shares).toEqual(shares.toSorted((a, b) => b - a));
  // The next one needs no other picture.
  afterimage.expect();
  expect(afterimage.needsFrame).toBe(false);
});

test('where another screen comes meanwhile, what is seen by then fades over that', () => {
  afterimage.expect();
  draw();
  afterimage.begin();
  draw(3);
  expect(shares.map((share) => share.toFixed(2))).toEqual(['0.70', '0.58', '0.47']);
  // Its pictures are on their way, longer than a fade takes.
  clock.advance(200);
  [shares, kept] = [[], 1];
  afterimage.begin();
  expect([draw(), shares[0]]).toEqual([7, 0.7]);
});

test.each([
  ['the last touch is long ago', () => [afterimage.expect(), draw(), clock.advance(5000), draw()]],
  ['the window was turned meanwhile', () => [afterimage.expect(), draw(), afterimage.forget()]],
  ['a finger drags the map', () => [afterimage.expect(), afterimage.follow(renderer, true)]],
  ['the screen is as fine as one of 5120 × 2880', () => [lend(gl, fine), afterimage.expect(), draw()]],
])('nothing fades if %s', (_, happens) => {
  happens();
  afterimage.begin();
  expect([draw(), shares]).toEqual([1, []]);
});
