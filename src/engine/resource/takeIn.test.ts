/*
 * Runs `takeIn` against a fake context that tracks what is bound, to show that the pixel is read
 * into a buffer and both bindings are gone afterwards.
 */
import { expect, test } from 'vitest';
import { takeIn } from './takeIn.ts';

test('the card takes an image in without anybody waiting, and nothing stays bound that others would read from', () => {
  const bound = new Map<string, unknown>();
  const read: unknown[] = [];
  // As in WebGL, deleting an object also unbinds it; the final size of 0 rests on this.
  const forget = (made: unknown) => {
    for (const [at, what] of bound) if (what === made) bound.delete(at);
  };
  const bind = (at: string, made: unknown) => bound.set(at, made);
  const gl = {
    PIXEL_PACK_BUFFER: 'pixels',
    READ_FRAMEBUFFER: 'frame',
    createFramebuffer: () => ({}),
    createBuffer: () => ({}),
    deleteFramebuffer: forget,
    deleteBuffer: forget,
    bindFramebuffer: bind,
    bindBuffer: bind,
    bufferData: () => {},
    framebufferTexture2D: (...values: unknown[]) => read.push(values[3]),
    // Into memory, the main thread would wait for the card.
    readPixels: (...values: unknown[]) => read.push(bound.has('pixels') && values.at(-1)),
  };
  takeIn({ gl, texture: { getGlSource: () => ({ texture: 'image' }) } } as never, {} as never);
  // The 0 is the offset into the bound buffer; with none bound, `false` would stand there.
  expect([read, bound.size]).toEqual([['image', 0], 0]);
});
