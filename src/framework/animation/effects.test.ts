/*
 * Runs skeletal effects and movie clips against a clock that moves only when a test advances it,
 * and a loader that answers from memory. Before each test the resource table is filled anew and
 * both caches are fetched afresh; a test then asks for effects, waits with `arrive` and looks at
 * children, callbacks and loaded pictures. After each test both caches are purged and no picture
 * may remain, so a test that leaves a reference behind fails there even if its own checks passed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Animation } from '#engine/animation/Animation.ts';
import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { Log } from '#engine/Log.ts';
import type { MotionPart } from '#engine/resource/config.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { forgetInstances } from '../kit/BaseClass.ts';
import { MCUtils } from './MCUtils.ts';
import { MovieClipEx } from './MovieClipEx.ts';
import { SkeletonEx } from './SkeletonEx.ts';
import { SkeletonUtils } from './SkeletonUtils.ts';

/** Each effect has a file and a picture of its own, so that one sees whether it is still loaded. */
const names = ['blast', 'glow'];
/**
 * Builds a record with one entry for each effect; `key` turns the name into the key, such as
 * `blast` into `blast_webp`.
 */
const entries = <Value>(value: (name: string) => Value, key = (name: string) => name) =>
  Object.fromEntries(names.map((name) => [key(name), value(name)]));
const keys: MotionPart['keys'] = [
  [0, 0, 0, 1, 1, 0, 1],
  [400, 0, 0, 1, 1, 0, 1],
];
/**
 * One round lasts 400 ms, on which the times in the tests rest. `Action` and `act` point to `bf`,
 * so the same data serves both caches, whose default animations differ.
 */
const film = (name: string) => {
  const parts = [{ picture: `part/${name}`, keys }];
  return { pictures: [`part/${name}`], animations: { bf: { time: 400, parts }, Action: 'bf', act: 'bf' } };
};

const isLoaded = (name: string): boolean => resources.picture(`part/${name}`) !== undefined;
/**
 * The extra turn of the event loop lets the promise steps after loading run, so that the callbacks
 * have been called.
 */
const arrive = async () => {
  await resources.idle();
  await new Promise((resolve) => setImmediate(resolve));
};

let asked: string[];
let logged: unknown[][];
let undo: (() => void)[];
let box: Group;
let skeletons: SkeletonUtils;
let clips: MCUtils;

beforeEach(() => {
  asked = [];
  logged = [];
  undo = [clock.takeOver(), Log.listen(({ values }) => logged.push([...values]))];
  clock.advance(60_000);
  resources.addConfig({
    groups: {},
    files: {
      ...entries((name) => ({ kind: 'json', url: `${name}.json` })),
      ...entries(
        (name) => ({ kind: 'image', url: `${name}.webp` }),
        (name) => `${name}_webp`,
      ),
    },
    pictures: entries(
      (name) => ({ file: `${name}_webp`, at: [0, 0, 8, 8] }),
      (name) => `part/${name}`,
    ),
    animations: entries((name) => name),
  });
  // Picture requests get the same JSON as data requests: `blast.webp` and `blast.json` both become
  // `blast`.
  resources.loader.fetch = async (url) => {
    asked.push(url);
    const name = url.replace(/\..*/, '');
    return new Response(JSON.stringify({ [name]: film(name) }));
  };
  forgetInstances();
  skeletons = SkeletonUtils.getInstance();
  clips = MCUtils.getInstance();
  box = stage.add(new Group());
});

afterEach(() => {
  // Goes before the purges: effects still on the stage hold references, and held data is not
  // freed.
  stage.removeAll();
  skeletons.destroyRes();
  clips.destroyRes(true);
  expect(names.filter(isLoaded)).toEqual([]);
  for (const each of undo) each();
});

test('two containers share the data, which goes when neither shows it', async () => {
  const other = stage.add(new Group());
  skeletons.addUIEffect(box, 'blast');
  skeletons.addUIEffect(other, 'blast', 30, 40, 0, { scaleX: 2 });
  // Ignored, because a request for this container and name is still pending; after loading, the
  // child already there has the same effect.
  skeletons.addUIEffect(other, 'blast');
  await arrive();
  skeletons.addUIEffect(other, 'blast');
  expect(asked).toEqual(['blast.json', 'blast.webp']);
  expect(box.children).toHaveLength(1);
  expect(other.children).toMatchObject([{ name: 'blast', x: 30, y: 40, scaleX: 2, scaleY: 1 }]);
  skeletons.removeEffect(box, 'blast');
  skeletons.destroyRes();
  expect(isLoaded('blast')).toBe(true);
  // The effect gives up its reference as it goes with its container, which takes the count from 1
  // to 0.
  other.destroy();
  skeletons.destroyRes();
  expect(isLoaded('blast')).toBe(false);
});

test('an effect with a count tells its way, goes by itself, and makes room for the next one', async () => {
  const events: string[] = [];
  const next = () => {
    events.push('complete');
    if (events.length < 9) skeletons.addUIEffect(box, 'blast', 0, 0, 1, { onComplete: next });
  };
  const onStart = () => events.push('start');
  skeletons.addUIEffect(box, 'blast', 0, 0, 2, { onStart, onLoop: () => events.push('loop'), onComplete: next });
  await arrive();
  // Two rounds of 400 ms: one loop, then the end. `next` adds its effect at once from the cache,
  // which works because the old one is destroyed before `onComplete` runs.
  clock.advance(800);
  expect(events).toEqual(['start', 'loop', 'complete']);
  expect(box.children).toHaveLength(1);
  skeletons.removeEffect(box, 'blast');
});

test('an effect does not come if it was removed meanwhile, or its container is gone', async () => {
  skeletons.addUIEffect(box, 'blast');
  clips.addUIEffect(box, 'glow');
  new SkeletonEx(box).initData('glow');
  skeletons.removeEffect(box, 'blast');
  // The pending requests for `glow` now find their container destroyed, so each hands back its
  // reference instead of showing anything.
  box.destroy();
  await arrive();
  expect(stage.children).toEqual([]);
});

test('data that is loading is handed to all who wait, in their order; movie clips only once to each owner', async () => {
  const turns: number[] = [];
  const armatures: Animation[] = [];
  const owner = {};
  for (const cache of [skeletons, clips])
    for (const turn of [1, 2, 3])
      cache.loadEffect(
        'blast',
        (factory, _name, given) => {
          turns.push(given);
          armatures.push(new Animation(factory));
        },
        owner,
        turn,
      );
  await arrive();
  // The skeletal cache serves all three requests, while the movie clip cache keeps only the latest
  // of this owner, the second 3.
  expect(turns).toEqual([1, 2, 3, 3]);
  skeletons.removeEffect2(armatures[0] as Animation);
  skeletons.removeEffect2(armatures[1] as Animation);
  clips.removeEffect2(armatures[3] as Animation);
  clips.destroyRes(true);
  skeletons.destroyRes();
  // Two of three skeletal references are returned, so one still keeps the data although the movie
  // clip cache has let go.
  expect(isLoaded('blast')).toBe(true);
  skeletons.removeEffectRef('blast');
});

test.each([
  [10_000, false, true],
  [10_000, true, false],
  [30_000, false, false],
])('a movie clip unused for %d ms, purge forced: %s, stays: %s', async (time, force, stays) => {
  clips.addUIEffect(box, 'blast', 0, 0, 1);
  await arrive();
  // The single round of 400 ms ends within this time and returns the reference, so only the idle
  // limit of 24,000 ms and `force` decide.
  clock.advance(time);
  clips.isNoDispose = true;
  clips.destroyRes(true);
  expect(isLoaded('blast')).toBe(true);
  clips.isNoDispose = false;
  clips.destroyRes(force);
  expect(isLoaded('blast')).toBe(stays);
});

test('a skeleton can be placed before it is loaded, and shows only the last effect it was given', async () => {
  const skeleton = new SkeletonEx(box);
  const loaded = vi.fn();
  const done = vi.fn();
  // Each call outdates the one before. The three stale arrivals return their references, which
  // leaves one on `glow` and none on `blast`.
  for (const name of ['blast', 'glow', 'blast', 'glow']) skeleton.initData(name, () => loaded(name));
  skeleton.setPosition(30, 40);
  skeleton.setTimeScale(2);
  skeleton.gotoAction('bf', 1, done);
  expect(done).toHaveBeenCalledTimes(1);
  await arrive();
  expect(loaded.mock.calls).toEqual([['glow']]);
  expect(box.children).toEqual([skeleton]);
  expect(skeleton).toMatchObject({ x: 30, y: 40, film: { name: 'glow' } });
  skeletons.destroyRes();
  expect(names.filter(isLoaded)).toEqual(['glow']);
  skeleton.gotoAction('bf', 1, done);
  // At time scale 2 the 400 ms round takes 200 ms.
  clock.advance(200);
  expect(done).toHaveBeenCalledTimes(2);
  skeleton.initData('blast');
  skeleton.release();
  await arrive();
  expect(box.children).toEqual([]);
  expect(logged.at(-1)).toEqual(['skeletonEx is release']);
});

test('an effect that comes after the end of its screen and its skeleton does no harm', async () => {
  const skeleton = new SkeletonEx(box);
  skeleton.initData('blast');
  // Destroyed before its container, so the late arrival must not call `release` on a dead node; it
  // only returns the reference and logs.
  skeleton.destroy();
  box.destroy();
  await arrive();
  expect(logged).toEqual([['skeletonEx is release']]);
});

test('a clip is mirrored, scaled and slowed, and goes on with the action that it plays', async () => {
  const clip = box.add(new MovieClipEx());
  clip.initMc('blast');
  await arrive();
  clip.setFilpX(true);
  clip.setScale(2);
  expect([clip.scaleX, clip.scaleY]).toEqual([-2, 2]);
  const done = vi.fn();
  clip.gotoAction('bf', 1, () => done('replaced'));
  clock.advance(200);
  // The action is still playing, so only the callback changes. 200 ms of it remain, which take 100
  // ms at double speed.
  clip.gotoAction('bf', 1, () => done('first'));
  clip.changeSpeedRate(2);
  clock.advance(100);
  expect(done.mock.calls).toEqual([['first']]);
  clip.gotoAction('bf', 1, () => done('second'));
  clock.advance(100);
  // `force` starts the round again and drops the callback `second`. The pause adds nothing, so the
  // full 400 ms are due after `resume`.
  clip.gotoAction('bf', 1, () => done('anew'), undefined, true);
  clip.pause();
  clock.advance(1000);
  clip.resume(1);
  clock.advance(399);
  expect(done).toHaveBeenCalledTimes(1);
  clock.advance(1);
  expect(done.mock.calls).toEqual([['first'], ['anew']]);
  clip.release();
  expect(clip.scaleX).toBe(1);
});
