/*
 * Checks files, pictures and groups from the request to the release, through a new
 * `ResourceManager` for each test. A fake server answers from the table `files` and notes each URL
 * it is asked for in `asked`, so that tests can tell how often and in what order something was
 * fetched. Pauses between attempts pass only as the clock is advanced, and answers arrive only
 * while a test awaits something, so tests that retry must alternate `settle` and `clock.advance`.
 * Log entries are gathered in `logged`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock.ts';
import { Log, type LogEntry } from '../Log.ts';
import type { Sound } from '../sound/Sound.ts';
import type { ResourceConfig } from './config.ts';
import { ResourceManager } from './ResourceManager.ts';

const config: ResourceConfig = {
  groups: { preload: ['config_bz', 'ui/button'], battle: ['v1_btn_gongji_png', 'Button_mp3'], common: ['ui/button'] },
  files: {
    config_bz: { kind: 'binary', url: 'config.bz' },
    rows_json: { kind: 'json', url: 'rows.json' },
    Button_mp3: { kind: 'sound', url: 'sounds/Button.mp3' },
    ui_png: { kind: 'image', url: 'ui.png', scale: 2 },
    battle_png: { kind: 'image', url: 'battle.png' },
  },
  pictures: {
    missing: { file: 'ui_png', at: [0, 0, 8, 8] },
    'ui/button': { file: 'ui_png', at: [10, 20, 100, 40], trim: [2, 4, 120, 60], slice: [12, 12] },
    v1_btn_gongji_png: { file: 'battle_png', at: [0, 0, 30, 30] },
    soldier: {
      file: 'battle_png',
      at: [0, 0, 10, 20],
      trim: [5, 0, 20, 20],
      cells: [2, 1],
      frames: [
        [0, 0, 10, 20, 5, 0],
        [10, 0, 20, 20, 0, 0],
      ],
    },
  },
};

const files: Record<string, string> = {
  'resource/rows.json': '[1,2]',
  'https://x.org/head.png': '',
  'a.json': '{"a":1}',
};
// `??=` keeps the JSON written above. The text is ten bytes long, which tests rely on when they
// check the length of `config_bz`.
for (const { url } of Object.values(config.files)) files[`resource/${url}`] ??= 'some bytes';

let resources: ResourceManager;
let asked: string[];
let logged: LogEntry[];
let undo: (() => void)[];

/** Lets answers arrive. */
const settle = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => {
  resources = new ResourceManager();
  asked = [];
  logged = [];
  // The query is noted but ignored in the lookup, so a versioned URL finds its file. What the
  // table lacks is answered with 404, which the loader takes as a refusal.
  resources.loader.fetch = async (url) => {
    asked.push(url);
    const body = files[url.replace(/\?.*/, '')];
    return new Response(body ?? null, { status: body === undefined ? 404 : 200 });
  };
  resources.addConfig(config, 'resource/');
  undo = [clock.takeOver(), Log.listen((entry) => logged.push(entry))];
});

afterEach(() => {
  for (const each of undo) each();
});

test('a group reports its progress, then its end, and each file is fetched once', async () => {
  const events: unknown[] = [];
  resources.on('groupProgress', ({ loaded, total }) => events.push([loaded, total]));
  resources.on('groupComplete', ({ group }) => events.push([group, resources.get<Uint8Array>('config_bz')?.length]));
  // The second `loadGroup` gets the promise of the first, so progress is not reported twice. The
  // single load of `config_bz` joins the request that is under way.
  await Promise.all([resources.loadGroup('preload'), resources.loadGroup('preload'), resources.load('config_bz')]);
  expect(events).toEqual([
    [1, 2],
    [2, 2],
    ['preload', 10],
  ]);
  expect(asked).toEqual(['resource/config.bz', 'resource/ui.png']);
});

test('groups are made of files, pictures and groups; a new definition counts even while the old one loads', async () => {
  // The group has the name of the file in it, which must not make it contain itself. In `all`,
  // `ui_png` is reached in two ways but listed once.
  resources.createGroup('rows_json', ['rows_json']);
  resources.createGroup('all', ['rows_json', 'preload', 'ui/button']);
  expect(resources.filesOf('all')).toEqual(['rows_json', 'config_bz', 'ui_png']);
  const complete = vi.fn();
  resources.on('groupComplete', complete);
  const load = resources.loadGroup('rows_json');
  // Comes while the first file is under way. When that has arrived, the group's files are looked
  // up again, `Button_mp3` turns out to be new, and it is loaded before the one event.
  resources.createGroup('rows_json', ['Button_mp3']);
  await load;
  expect(complete).toHaveBeenCalledTimes(1);
  expect(resources.get('Button_mp3')).toBeDefined();
});

test('a listener may load a finished group again', async () => {
  // Loads again only on the first call. The group must have left the running loads before the
  // event, or `loadGroup` would return the old promise and no second event would come.
  const complete = vi.fn(() => void (complete.mock.calls.length < 2 && resources.loadGroup('preload')));
  resources.on('groupComplete', complete);
  await resources.loadGroup('preload');
  await settle();
  expect(complete).toHaveBeenCalledTimes(2);
});

test('a failed file is tried again, reported, and asked for anew by the next one who wants it', async () => {
  const { fetch } = resources.loader;
  let isOnline = false;
  resources.loader.fetch = (url) =>
    isOnline || !url.endsWith('bz') ? fetch(url) : Promise.reject(new Error(`no network for ${url}`));
  const failed = vi.fn();
  resources.on('groupError', failed);
  const load = resources.loadGroup('preload');
  // Each round lets an attempt fail, then passes the pause that follows. The 0 only starts the
  // series: attempts come at once, after 300 ms and after 1500 more, and the third failure is
  // final.
  for (const pause of [0, 300, 1500]) {
    await settle();
    clock.advance(pause);
  }
  await expect(load).rejects.toThrow('config_bz');
  expect(failed).toHaveBeenCalledWith({ group: 'preload', failed: ['config_bz'] });
  expect(logged).toHaveLength(1);
  isOnline = true;
  expect(await resources.load('config_bz')).toHaveLength(10);
});

/** Lets so many seconds pass, in which answers arrive. */
async function pass(seconds: number): Promise<void> {
  // Small steps, because a timer is often set only after an answer has arrived. A single long
  // advance would pass before such timers exist.
  for (let time = 0; time < seconds; time += 0.1) {
    await settle();
    clock.advance(100);
  }
}

test('what is shown comes as soon as the server can be reached; until then one file asks for all', async () => {
  const { fetch } = resources.loader;
  // `push` notes the URL, and its result serves as the reason of the rejection.
  resources.loader.fetch = (url) => Promise.reject(asked.push(url));
  const pictures = ['ui/button', 'soldier'].map((name) => resources.loadPicture(name));
  await pass(60);
  // The pauses of the outage double from 1 second up to 15, and each wakes a single file. That
  // keeps a whole minute without a server below 30 requests for both files together.
  expect(asked.length).toBeLessThan(30);
  expect(logged).toHaveLength(2);
  resources.loader.fetch = fetch;
  await pass(0.2);
  // The same call that the `online` event makes. It wakes all waiting files at once instead of one
  // at the next timer.
  resources.loader.outage.end();
  await pass(0.2);
  expect(await Promise.all(pictures)).not.toContain(undefined);
});

test('on a line that comes and goes, the largest picture comes in the end; a foreign URL without an answer is given up', async () => {
  const { fetch } = resources.loader;
  let isSteady = false;
  const isLost = (url: string) => url.startsWith('https') || (!isSteady && url.startsWith('resource/ui.png'));
  resources.loader.fetch = (url) => (isLost(url) ? Promise.reject(asked.push(url)) : fetch(url));
  const [head, button] = ['https://x.org/head.png', 'ui/button'].map((name) => resources.loadPicture(name));
  for (let time = 0; time < 30; time++) {
    // Every answer ends the outage and wakes the files that wait. Unloading the file makes the
    // next round fetch it again, so the server seems back each second while `ui.png` stays lost.
    await resources.load('a.json', 'json');
    resources.unload('a.json');
    await pass(1);
  }
  expect(await head).toBeUndefined();
  const asksFor = (start: string) => asked.filter((url) => url.startsWith(start)).length;
  // There were 30 answers meanwhile, so not each of them may lead to another request for the large
  // picture.
  expect(asksFor('resource/ui.png')).toBeLessThan(20);
  isSteady = true;
  await pass(20);
  expect(await button).toBeDefined();
  const before = asksFor('https');
  await pass(60);
  expect(asksFor('https')).toBe(before);
});

test('a URL that the server refuses is asked for once', async () => {
  const errors: string[] = [];
  resources.on('itemError', ({ source }) => errors.push(source));
  // A refusal skips the pauses, so this resolves without an advance of the clock. The result is
  // `undefined`, not a rejection; the event tells of the failure.
  expect(await resources.load('nowhere.json', 'json')).toBeUndefined();
  expect(asked).toEqual(['nowhere.json']);
  expect(errors).toEqual(['nowhere.json']);
});

test('no more files are under way than allowed, also when others are asked for meanwhile', async () => {
  let [underWay, most] = [0, 0];
  resources.loader.limit = 2;
  resources.loader.fetch = async () => {
    most = Math.max(most, ++underWay);
    await settle();
    underWay--;
    return new Response('{}');
  };
  const load = (name: string) => resources.load(name, 'json');
  // Each finished load asks for another file just as its place is passed on. If the place were
  // freed first, the newcomer and a waiting load could both start, and three would be under way.
  await Promise.all(['1', '2', '3', '4', '5'].map((name) => load(name).then(() => load(`${name}0`))));
  expect(most).toBe(2);
});

test('what is loaded ahead waits for no other file, and is fetched once, with its version', async () => {
  resources.loader.versionOf = (url) => `${url}?t=7`;
  // With no places at all, an ordinary load can't start. The one request that is made therefore
  // comes from `loadAhead`, which takes no place.
  resources.loader.limit = 0;
  const [ahead, load] = [resources.loadAhead('soldier'), resources.loadPicture('soldier')];
  expect(asked).toEqual(['resource/battle.png?t=7']);
  // Raising the limit wakes nobody. Only a load that ends hands its place to one that waits.
  resources.loader.limit = 1;
  // Takes the free place, and gives it on to the load that waits.
  await resources.load('rows_json');
  await Promise.all([ahead, load]);
  expect(asked).toEqual(['resource/battle.png?t=7', 'resource/rows.json?t=7']);
  expect(resources.picture('soldier')).toBeDefined();
});

test('a load that waits for a file under way leaves its place to others', async () => {
  const { fetch } = resources.loader;
  let arrive = () => {};
  const late = new Promise<void>((done) => {
    arrive = done;
  });
  resources.loader.fetch = async (url) => {
    if (url.endsWith('battle.png')) await late;
    return fetch(url);
  };
  resources.loader.limit = 1;
  const [, load] = [resources.loadAhead('soldier'), resources.loadPicture('soldier')];
  // The only place must still be free here. If the picture's load took it before waiting for the
  // file ahead, this would never resolve, since `arrive` is called only afterwards.
  expect(await resources.load('rows_json')).toEqual([1, 2]);
  arrive();
  expect(await load).toBeDefined();
});

test('every URL passes the version hook', async () => {
  resources.loader.versionOf = (url) => `${url}?t=7`;
  expect(await resources.load('a.json', 'json')).toEqual({ a: 1 });
  await resources.load('rows_json');
  expect(asked).toEqual(['a.json?t=7', 'resource/rows.json?t=7']);
});

test('pictures have their sizes in units, with their cut-off edges', async () => {
  expect(resources.picture('ui/button')).toBeUndefined();
  // Known before the file is loaded: the trimmed size of 120 by 60 pixels, divided by the scale of
  // 2. The slice is passed on as it stands.
  expect(resources.shapeOf('ui/button')).toEqual({ width: 60, height: 30, slice: [12, 12] });
  const button = await resources.loadPicture('ui/button');
  expect(button?.slice).toEqual([12, 12]);
  expect([button?.texture.width, button?.texture.height]).toEqual([60, 30]);
  // The frame is `at` divided by 2: 10, 20, 100, 40 become 5, 10, 50, 20. The trim has its offset
  // from 2, 4, halved as well, and its size from the frame.
  expect(button?.texture.frame).toMatchObject({ x: 5, y: 10, width: 50, height: 20 });
  expect(button?.texture.trim).toMatchObject({ x: 1, y: 2, width: 50, height: 20 });
  expect(resources.picture('ui/button')).toBe(button);
  const soldier = await resources.loadPicture('soldier');
  // Both frames are 20 wide with their edges. The first has 10 pixels of its own, set 5 to the
  // right; the second fills the whole width and needs no trim.
  expect(soldier?.textures.map(({ width, trim }) => [width, trim?.x])).toEqual([
    [20, 5],
    [20, undefined],
  ]);
  expect(await resources.loadPicture('https://x.org/head.png')).toHaveProperty('texture');
});

test('a name without a picture shows the stand-in and is logged once', async () => {
  const standIn = await resources.loadPicture('v1_img_nichts_png');
  expect(standIn).toBe(resources.picture('missing'));
  expect(resources.picture('v1_img_nichts_png')).toBe(standIn);
  // A file that exists but is no image counts as a missing picture, too. The first name was asked
  // for twice, yet is logged once.
  expect(resources.picture('rows_json')).toBe(standIn);
  expect(logged.map(({ values }) => values[1])).toEqual(['v1_img_nichts_png', 'rows_json']);
  expect(resources.knows('v1_img_nichts_png')).toBe(false);
});

test('a file goes when the last loaded group gives it up, or at once without a group', async () => {
  await Promise.all(['preload', 'common', 'battle'].map((group) => resources.loadGroup(group)));
  const shown = resources.picture('ui/button');
  // Taken while the sound is loaded, as `get` no longer returns it after `unload`.
  const freed = vi.spyOn(resources.get<Sound>('Button_mp3') as Sound, 'close');
  resources.unloadGroup('common');
  expect(resources.picture('ui/button')).toBe(shown);
  resources.unloadGroup('preload');
  expect(resources.picture('ui/button')).toBeUndefined();
  expect(resources.get('config_bz')).toBeUndefined();
  // Without a group the file goes at once, although `battle` was never unloaded.
  resources.unload('Button_mp3');
  expect(resources.get('Button_mp3')).toBeUndefined();
  expect(freed).toHaveBeenCalledOnce();
  // Who still holds the picture shows it again.
  expect(await resources.loadPicture('ui/button')).toBe(shown);
  expect(shown?.texture.destroyed).toBe(false);
});

test('what was fetched ahead serves the first load of its path; what has failed is fetched again', async () => {
  const { loader } = resources;
  const load = (url: string) => loader.load(url, (response) => response.json());
  void loader.fetchAhead('a.json', {});
  // The first load takes the file ahead, since only the path counts, and leaves nothing behind.
  // The second has to ask the server.
  expect([await load('a.json?v=1'), await load('a.json?v=2')]).toEqual([{ a: 1 }, { a: 1 }]);
  // No request: the path has been asked for before, so nothing is fetched ahead for it again.
  await loader.fetchAhead('a.json', {});
  // Refused, as the table has no such file yet. The failure is kept as nothing, so the load below
  // asks anew and finds the 7.
  await loader.fetchAhead('late.json', {});
  files['late.json'] = '7';
  expect(await load('late.json')).toBe(7);
  expect(asked).toEqual(['a.json', 'a.json?v=2', 'late.json', 'late.json']);
  // Nor is it read twice.
  const read = await loader.readAhead('resource/rows.json', {});
  // `toBe` asks for the very same object, which proves that the JSON was not parsed a second time.
  expect(await loader.loadJson('resource/rows.json?v=1')).toBe(read);
});
