import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { PlayOptions } from '#engine/sound/Sound.ts';
import { parts, piecesOf } from '#resource/sound/src/pieces.ts';
import { loadTables } from '#resource/tables/load.ts';
import { openChannel } from '#tests/support/channels/openChannel.ts';
import { lend } from '#tests/support/lend.ts';
import { standIn } from '#tests/support/standIn.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { SetOpt } from '../ids/SetOpt.ts';
import { forgetInstances } from '../kit/BaseClass.ts';
import { commonEffects, SoundConst } from './SoundConst.ts';
import { SoundEffType } from './SoundEffType.ts';
import { SoundManager } from './SoundManager.ts';

const urls = { A: 'A', B: 'B', C: 'C', [SoundConst.button_effect]: 'click', [SoundConst.avatar_upg]: 'fanfare' };
/** What was heard since the last look. */
const heard: string[] = [];

vi.mock('#engine/sound/readSound.ts', () => ({
  readSound: async (_response: Response, { url }: { url: string }) => ({
    play({ loop, volume }: PlayOptions) {
      heard.push(`${url}${loop ? ' loops' : ''}${volume === 1 ? '' : ` at ${volume}`}`);
      return {
        fade: (to: number) => heard.push(`${url} to ${to}`),
        stop: (seconds = 0) => heard.push(`${url} ${seconds ? 'fades' : 'stops'}`),
      };
    },
    close: () => undefined,
  }),
}));

const tables = await loadTables();
let sounds: SoundManager;
let giveBack: () => void;
let logged: unknown[][];
let stopLog: () => void;

beforeEach(() => {
  giveBack = clock.takeOver();
  logged = [];
  stopLog = Log.listen(({ level, values }) => logged.push([level, ...values]));
  globalThis.platform = new PlatformAdapter();
  const files = Object.entries(urls).map(([name, url]) => [name, { kind: 'sound', url }] as const);
  resources.addConfig({ groups: {}, pictures: {}, files: Object.fromEntries(files) });
  resources.loader.fetch = async () => new Response('');
  forgetInstances();
  sounds = SoundManager.getInstance();
});

afterEach(() => {
  for (const name of Object.keys(urls)) resources.unload(name);
  App.ControllerManager.clear();
  stopLog();
  giveBack();
});

/** Does it, lets all sounds arrive, and tells what was heard within so many milliseconds. */
async function after(act: () => void, time = 1000): Promise<string[]> {
  act();
  await resources.idle();
  await new Promise((resolve) => setImmediate(resolve));
  clock.advance(time);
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
  expect(await bg('A')).toEqual(['B fades', 'A loops']);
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
  expect(await effects(['A'], ['C', heroGet])).toEqual(['A', 'C']);
  expect(await effects(['A', heroOpen])).toEqual(['B stops', 'A']);
  sounds.setEffectOn(false);
  sounds.setEffectVolume(7);
  expect(await effects(['A'])).toEqual([]);
  expect(await after(() => sounds.guidePlay('A')?.stop())).toEqual(['A', 'A stops']);
});

test('many targets of one skill make one sound, and a click that would come too late makes none', async () => {
  const twice = () => {
    sounds.playEffect('A');
    sounds.playEffect('A');
  };
  await after(twice);
  expect(await after(twice, 100)).toEqual(['A']);
  expect(await after(twice)).toEqual(['A']);
  const tap = () => sounds.playEffect(SoundConst.button_effect);
  tap();
  clock.advance(400);
  expect(await after(tap)).toEqual([]);
  expect(await after(tap)).toEqual([expect.stringMatching(/^click/)]);
});

test('music steps back under a fanfare, and what follows a battle waits for its end', async () => {
  await after(() => sounds.playBg('A'));
  const levelUp = () => sounds.playEffect(SoundConst.avatar_upg);
  expect(await after(levelUp, 1600)).toEqual(['A to 0.2', 'fanfare']);
  expect(await after(() => undefined, 200)).toEqual(['A to 1']);
  const win = () => {
    sounds.playBg('B');
    levelUp();
  };
  expect(await after(win, 1600)).toEqual(['A fades', 'fanfare']);
  expect(await after(() => undefined, 200)).toEqual(['B loops']);
});

test('all this holds where the runtime of a channel plays the sounds', async () => {
  const { adapter, channel } = openChannel('vivo');
  lend(resources, { makeSound: adapter.makeSound });
  const heardThen = async (act: () => void, time?: number) => {
    await after(act, time);
    const calls = channel.heard().filter(([deed]) => deed === 'play' || deed === 'stop');
    return calls.map(([deed, file, volume]) => `${deed} ${file} ${Number(volume).toFixed(1)}`);
  };
  expect(await heardThen(() => sounds.prepare(['C']))).toEqual([]);
  expect(await heardThen(() => sounds.playBg('A'))).toEqual(['play file:A 1.0']);
  expect(await heardThen(() => sounds.playBg('B'))).toEqual(['stop file:A 0.0', 'play file:B 1.0']);
  const twice = () => {
    sounds.playEffect('C');
    sounds.playEffect('C');
  };
  expect(await heardThen(twice)).toEqual(['play file:C 1.0']);
  expect(await heardThen(() => sounds.playEffect(SoundConst.avatar_upg), 500)).toEqual(['play file:fanfare 1.0']);
  expect(await heardThen(() => sounds.stopBg())).toEqual(['stop file:B 0.2']);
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

test('all sounds are played by the client or named in a table, and no table plays music as an effect', async () => {
  const pieces = (await Promise.all(parts.map(piecesOf))).flat();
  const named = (isMusic: boolean) =>
    pieces.flatMap((piece) => (piece.isMusic === isMusic ? `${piece.file}_mp3` : [])).sort();
  const music = Object.values(SoundConst).filter((key) => !commonEffects.includes(key));
  expect(music.sort()).toEqual(named(true));
  const cells = Object.values(tables).flatMap((table) =>
    Object.values(table).flatMap(({ sound, openeff, geteff }) => [sound, openeff, geteff]),
  );
  const played = new Set([...commonEffects, ...cells.filter(Boolean)]);
  expect([...played].sort()).toEqual(named(false));
});
