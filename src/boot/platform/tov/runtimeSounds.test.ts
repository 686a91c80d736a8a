/*
 * Plays sounds through the adapters on a clock that the tests move by hand, so that seams and
 * fades need no real waiting. `soundOf` opens a channel and keeps it in `channel`, where the tests
 * then read which player calls were made.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { openChannel } from '#tests/support/channels/openChannel.ts';
import { lend } from '#tests/support/lend.ts';

let channel: ReturnType<typeof openChannel>['channel'];

beforeEach(() => clock.takeOver());

async function soundOf(id: string, seam?: number) {
  const opened = openChannel(id);
  channel = opened.channel;
  // `seam` is left out altogether unless given, which makes the sound a plain effect with one
  // player.
  const sound = await opened.adapter.makeSound?.({ kind: 'sound', url: 'tune', ...(seam && { seam }) });
  channel.heard();
  return sound;
}

test('music begins again at its seam, on a second player, until it is stopped', async () => {
  const music = (await soundOf('wxgame', 60))?.play({ loop: true });
  const begins = ['play', 'tune', 1];
  clock.advance(59_000);
  expect(channel.heard()).toEqual([begins]);
  // The clock now stands at 120 s, so the passes at 60 s and 120 s have both begun.
  clock.advance(61_000);
  expect(channel.heard()).toEqual([begins, begins]);
  music?.stop(1);
  clock.advance(120_000);
  // The last value is the volume: both players have faded to 0 before they stop, and no pass
  // follows at 180 s.
  const ends = ['stop', 'tune', 0];
  expect(channel.heard()).toEqual([ends, ends]);
});

test('who played a sound first can no longer end it or change it once it plays anew', async () => {
  const sound = await soundOf('vivo');
  const first = sound?.play();
  first?.stop(1);
  clock.advance(500);
  // Playing anew ends the first channel at 500 ms. Its own later `stop` and the one due at 1000 ms
  // then find it over, so only one stop is heard and the volume stays 0.7.
  sound?.play({ volume: 0.7 });
  first?.stop();
  clock.advance(1000);
  expect(channel.heard().map(([deed]) => deed)).toEqual(['play', 'stop', 'play']);
  sound?.close();
  expect(channel.heard()).toEqual([['stop', 'file:tune', 0.7]]);
});

test('a file that could not be downloaded is told by its address', async () => {
  const { adapter } = openChannel('vivo');
  lend(globalThis, { qg: { createInnerAudioContext: qg.createInnerAudioContext, download: ({ fail }) => fail() } });
  await expect(adapter.makeSound?.({ kind: 'sound', url: 'tune' })).rejects.toThrow('1001: tune');
});
