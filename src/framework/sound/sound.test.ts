import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { PlayOptions } from '#engine/sound/Sound.ts';
import { parts, piecesOf } from '#resource/sound/src/pieces.ts';
import { standIn } from '#tests/support/standIn.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { SetOpt } from '../ids/SetOpt.ts';
import { forgetInstances } from '../kit/BaseClass.ts';
import { SoundConst } from './SoundConst.ts';
import { SoundEffType } from './SoundEffType.ts';
import { SoundManager } from './SoundManager.ts';

/** What was heard since the last look. */
const heard: string[] = [];

vi.mock('#engine/sound/readSound.ts', () => ({
  readSound: async (_response: Response, { url }: { url: string }) => ({
    play({ loop, volume }: PlayOptions) {
      heard.push(`${url}${loop ? ' loops' : ''}${volume === 1 ? '' : ` at ${volume}`}`);
      return { volume, stop: () => heard.push(`${url} stops`) };
    },
    close: () => undefined,
  }),
}));

let sounds: SoundManager;
let logged: unknown[][];
let stopLog: () => void;

beforeEach(() => {
  logged = [];
  stopLog = Log.listen(({ level, values }) => logged.push([level, ...values]));
  globalThis.platform = new PlatformAdapter();
  const files = ['A', 'B', 'C'].map((name) => [name, { kind: 'sound', url: name }] as const);
  resources.addConfig({ groups: {}, pictures: {}, files: Object.fromEntries(files) });
  resources.loader.fetch = async () => new Response('');
  forgetInstances();
  sounds = SoundManager.getInstance();
});

afterEach(() => {
  for (const name of ['A', 'B', 'C']) resources.unload(name);
  App.ControllerManager.clear();
  stopLog();
});

/** Does it, lets all sounds arrive, and tells what was heard. */
async function after(act: () => void): Promise<string[]> {
  act();
  await resources.idle();
  await new Promise((resolve) => setImmediate(resolve));
  return heard.splice(0);
}

test('music: one track at a time, which goes on when it is asked for again', async () => {
  const bg = (key: string) => after(() => sounds.playBg(key));
  expect(
    await after(() => {
      sounds.playBg('A');
      sounds.playBg('B');
    }),
  ).toEqual(['B loops']);
  expect(logged).toEqual(['A', 'B'].map((key) => ['warn', 'Bg playSound parms: ', key]));
  expect(await bg('B')).toEqual([]);
  expect(await bg('A')).toEqual(['B stops', 'A loops']);
  expect(await after(() => sounds.stopBg())).toEqual(['A stops']);
  expect(await bg('A')).toEqual(['A loops']);
  expect(await after(() => sounds.setBgOn(false))).toEqual(['A stops']);
  expect(await bg('B')).toEqual([]);
  expect(await after(() => sounds.setBgOn(true))).toEqual(['B loops']);
  await after(() => sounds.stopBg());
});

test('effects play on their arrival and beside each other, but those of one type cut each other off', async () => {
  const effects = (...plays: [key: string, type?: number][]) =>
    after(() => {
      for (const [key, type] of plays) sounds.playEffect(key, type);
    });
  expect(await effects(['A'], ['A'], [''])).toEqual(['A']);
  expect(logged[0]).toEqual(['warn', 'Effect playSound parms: ', 'A']);
  const { heroOpen, heroGet } = SoundEffType;
  expect(await effects(['A', heroOpen], ['C', heroOpen], ['B', heroOpen])).toEqual(['A', 'A stops', 'B']);
  expect(await effects(['A'], ['C', heroGet], ['A', heroOpen])).toEqual(['A', 'C', 'B stops', 'A']);
  sounds.setEffectOn(false);
  sounds.setEffectVolume(7);
  expect(await effects(['A'])).toEqual([]);
  expect(await after(() => sounds.guidePlay('A')?.stop())).toEqual(['A', 'A stops']);
});

test('in the background all is silent; then it is as the player has set it, once that is known', async () => {
  const settings = { setting: undefined as unknown, getOptState: (option: number) => option === SetOpt.BGM_MUSIC };
  standIn(ControllerConst.Set, settings);
  await after(() => sounds.playBg('A'));
  const back = () =>
    after(() => {
      sounds.pause();
      sounds.resume();
      sounds.playEffect('B');
    });
  expect(await back()).toEqual(['A stops']);
  settings.setting = [SetOpt.BGM_MUSIC];
  expect(await back()).toEqual(['A loops']);
});

test('every named sound has a recording', async () => {
  const pieces = await Promise.all(parts.map(piecesOf));
  const recorded = pieces.flat().map(({ file }) => `${file}_mp3`);
  expect(recorded).toEqual(expect.arrayContaining(Object.values(SoundConst)));
});
