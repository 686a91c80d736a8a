/*
 * Plays slow and broken downloads on a clock moved by hand, and checks that `watched` gives up on
 * silence, not on slowness.
 */
import { expect, test } from 'vitest';
import { clock } from '../clock.ts';
import { Stalled, watched } from './watched.ts';

const pieces = 40;

/** A file whose pieces come one a second, up to the last or for so many seconds. */
const slowFile = (size: number, seconds = pieces) => {
  let sent = 0;
  const pull = (stream: ReadableStreamDefaultController<Uint8Array>) =>
    new Promise<void>((done) => {
      // This promise never settles, so the stream stays open and silent.
      if (sent === seconds && seconds < pieces) return;
      clock.after(1000, () => {
        stream.enqueue(new Uint8Array(size / pieces));
        if (++sent === pieces) stream.close();
        done();
      });
    });
  return new Response(new ReadableStream({ pull }), { headers: { 'content-length': String(size) } });
};

test.each([
  ['small, and slow', 60_000, pieces, 60_000],
  ['large, and slow', 200_000, pieces, 200_000],
  ['small, and cut off', 60_000, 5, Stalled],
  ['large, and cut off', 200_000, 5, Stalled],
])('a file that is %s', async (_, size, seconds, ending) => {
  const restore = clock.takeOver();
  const load = watched(
    async () => slowFile(size, seconds),
    async (response) => (await response.arrayBuffer()).byteLength,
  );
  // Caught before the clock moves, so that a rejection during the loop is already handled.
  const end = load.catch((error) => error.constructor);
  // The longest wait is that of the small file: 30 s + 60000 / 500 s = 150 s, within these 200.
  for (let second = 0; second < 200; second++) {
    // Lets pending stream callbacks run, so the next piece has its timer before time moves on.
    await new Promise(setImmediate);
    clock.advance(1000);
  }
  restore();
  expect(await end).toBe(ending);
});
