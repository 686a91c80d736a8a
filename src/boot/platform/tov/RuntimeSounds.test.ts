/*
 * Drives `RuntimeSounds` with players that only write down what they are told, and with loads that
 * the test itself ends or fails. This makes the order of wishes and finished loads exact, and with
 * the clock taken over the seam of a tune can be tested without waiting.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { lend } from '#tests/support/lend.ts';
import { gather } from '#tests/support/logged.ts';
import type { GameCfg } from '../../gameCfg.ts';
import { RuntimeSounds } from './RuntimeSounds.ts';

let heard: string[];
let loads: { url: string; loaded: (src: string) => void; failed: (reason: string) => void }[];
let sounds: RuntimeSounds;

beforeEach(() => {
  heard = [];
  loads = [];
  lend(globalThis, { _gameCfg_: { resURL: '/' } as GameCfg });
  const create = () => {
    const audio = {
      src: '',
      loop: false,
      // Sounds are noted by their source: `0 round` is a looping start, `no 0` a stop.
      play: () => void heard.push(`${audio.src}${audio.loop ? ' round' : ''}`),
      stop: () => void heard.push(`no ${audio.src}`),
    };
    return audio;
  };
  sounds = new RuntimeSounds(create, (url) => new Promise((loaded, failed) => loads.push({ url, loaded, failed })));
});

/**
 * Promise callbacks that are already due run before `setImmediate` fires, so the awaits inside the
 * sounds are done by then.
 */
const settled = () => new Promise(setImmediate);

test('music that was given up while it was loading stays silent; all music plays without end, effects once', async () => {
  for (const name of ['CityDay_mp3', 'war_mp3', 'late_mp3']) void sounds.playBg(name);
  void sounds.stopBg('late_mp3');
  expect(loads.map(({ url }) => url)).toEqual(['CityDay', 'war', 'late'].map((name) => `/resource/sounds/${name}.mp3`));
  // The second wish for this tune shares the load of the first, so there are still three loads.
  // All three finish, yet only the latest wish plays.
  void sounds.playBg('CityDay_mp3');
  for (const [at, { loaded }] of loads.entries()) loaded(String(at));
  await settled();
  expect(heard.filter((sound) => !sound.startsWith('no'))).toEqual(['0 round']);
  heard = [];
  void sounds.playBg('CityDay_mp3');
  await settled();
  // Asking for the music that already plays stops it and begins it again.
  expect(heard).toEqual(['no 0', '0 round']);
  heard = [];
  void sounds.playBg('war_mp3');
  void sounds.playEffect('CityFalls_mp3');
  loads.at(-1)?.loaded('effect');
  await settled();
  expect(heard).toEqual(['no 0', '1 round', 'effect']);
});

test('music begins again at its seam, on a second player, until it is stopped', async () => {
  // Has to come before the music starts, or its timer would run on the real clock.
  const giveBack = clock.takeOver();
  const files = { tune_mp3: { kind: 'sound', url: '', seam: 60 } } as const;
  resources.addConfig({ groups: {}, pictures: {}, files });
  void sounds.playBg('tune_mp3');
  loads[0]?.loaded('tune');
  await settled();
  clock.advance(59_000);
  expect(heard).toEqual(['tune']);
  // Now 120 seconds have passed: the tune began at 0, 60 and 120, three times in all.
  clock.advance(61_000);
  expect(heard.splice(0)).toEqual(['tune', 'tune', 'tune']);
  await sounds.stopBg('tune_mp3');
  clock.advance(120_000);
  // One stop for each of the two players, and no further start, since the timer was cancelled.
  expect(heard).toEqual(['no tune', 'no tune']);
  giveBack();
});

test('a sound that could not be loaded is loaded again when it is next asked for', async () => {
  const logged: string[] = [];
  const stop = gather(logged);
  void sounds.playEffect('hit_mp3');
  loads[0]?.failed('/hit');
  await settled();
  void sounds.playEffect('hit_mp3');
  // A second load exists only because the failed one was forgotten.
  loads[1]?.loaded('hit');
  await settled();
  stop();
  expect([heard, logged]).toEqual([['hit'], ['1001: a sound could not be loaded: /hit']]);
});
