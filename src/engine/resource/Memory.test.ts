/*
 * Checks which decoded pictures stay in memory and how parts on the stage come by theirs, using
 * the real stage, curtain and shared `resources`. Fetching is faked, tests advance the clock by
 * hand, and a sheet counts as ten bytes unless a test says otherwise, so budgets can be reckoned
 * in whole pictures. The memory tests load pictures, let time pass, sweep, and compare the letters
 * of what is left. As `resources` outlives each test, stage, curtain and files are cleared
 * afterwards, but `budget` and `limit` keep their last values.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock.ts';
import { curtain } from '../display/Curtain.ts';
import { Group } from '../display/Group.ts';
import { fadeTime, Image } from '../display/Image.ts';
import { LatePicture } from '../display/LatePicture.ts';
import { PictureRow } from '../display/PictureRow.ts';
import type { Quad } from '../display/Quad.ts';
import { stage } from '../display/Stage.ts';
import { Texture } from '../pixi.ts';
import { resources } from './ResourceManager.ts';
import { Sheet } from './Sheet.ts';

const names = ['a', 'b', 'c', 'd'];
// Each picture has a file of its own, so freeing one never takes another along. Only `d` belongs
// to a group.
resources.addConfig({
  groups: { held: ['d'] },
  files: Object.fromEntries(names.map((name) => [`${name}_png`, { kind: 'image', url: name }])),
  pictures: Object.fromEntries(names.map((name) => [name, { file: `${name}_png`, at: [0, 0, 1, 1] }])),
});
class Stars extends PictureRow {
  constructor(...names: string[]) {
    super();
    this.sources = names;
  }
}
/**
 * Letters follow the order of `names`, not of loading: `ad` means that `b` and `c` are gone.
 */
const loaded = () => names.filter((name) => resources.picture(name)).join('');
/**
 * `setImmediate` calls back after the promise chains that can go on by themselves, and needs no
 * advance of the clock.
 */
const settle = () => new Promise((done) => setImmediate(done));
let giveBack: () => void;

beforeEach(() => {
  giveBack = clock.takeOver();
  resources.loader.fetch = async () => new Response();
  vi.spyOn(Sheet.prototype, 'bytes', 'get').mockReturnValue(10);
});
afterEach(() => {
  stage.removeAll();
  curtain.lift();
  for (const name of names) resources.unload(name);
  giveBack();
});

// At the last sweep `b` is 12 seconds old and `c` 11, both past the grace of 10. With a budget of
// 30 the 40 bytes lose `b` and fit; with 0 `c` goes as well. `a` is on the stage and `d` in a
// group, so even a budget of 0 leaves them.
test.each([
  [40, 'abcd'],
  [30, 'acd'],
  [0, 'ad'],
])('with a budget of %i the sheets %s stay: those shown, those held, then the last used', async (budget, left) => {
  resources.budget = budget;
  // Hidden, but on the stage: that is enough to be loaded and to count as shown.
  stage.add(new Image('a')).visible = false;
  await resources.loadGroup('held');
  for (const name of ['b', 'c']) {
    await resources.loadPicture(name);
    resources.sweep();
    expect(resources.bytes).toBe(name === 'b' ? 30 : 40);
    clock.advance(1000);
  }
  clock.advance(10_000);
  resources.sweep();
  expect(loaded()).toBe(left);
});

test.each([
  [20, 'bc'],
  [19, 'c'],
])('with a limit of %i the sheets %s stay when another arrives a second later', async (limit, left) => {
  // Two sheets make 20 bytes. A limit of 20 is not exceeded, so `keepLimit` does nothing, though
  // the budget is. With 19 it sweeps under the short grace of 1000 ms, which `b` has outlived by
  // one.
  Object.assign(resources, { budget: 10, limit });
  await resources.loadPicture('b');
  clock.advance(1001);
  await resources.loadPicture('c');
  resources.keepLimit();
  expect(loaded()).toBe(left);
});

test.each([
  [30, 'abc'],
  [20, 'ab'],
  [10, 'a'],
])('with room for %i, of what was loaded for later %s stay: the first is the likeliest', async (budget, left) => {
  Object.assign(resources, { budget, limit: 100 });
  for (const name of ['a', 'b', 'c']) await resources.forLater(() => resources.loadPicture(name));
  // One past the long grace. That one applies because 30 bytes stay below the limit of 100. From
  // here `c` must go first, then `b`.
  clock.advance(10_001);
  // Others that need them, too, do not make them less likely.
  await resources.forLater(() => resources.loadPicture('a'));
  resources.sweep();
  expect(loaded()).toBe(left);
});

test('a small picture stays longer than a large one that was used later: it would leave no room', async () => {
  // Sheets in the order in which they are read, so that the second one, of `b`, can be given a
  // size of its own.
  const read: Sheet[] = [];
  const { read: original } = Sheet.prototype;
  vi.spyOn(Sheet.prototype, 'read').mockImplementation(function (this: Sheet, response) {
    read.push(this);
    return original.call(this, response);
  });
  vi.spyOn(Sheet.prototype, 'bytes', 'get').mockImplementation(function (this: Sheet) {
    return this === read[1] ? 2 ** 20 : 10;
  });
  Object.assign(resources, { budget: 20, limit: 20 });
  for (const name of ['a', 'b']) {
    await resources.loadPicture(name);
    clock.advance(1001);
  }
  // Both sheets are older than the short grace. `b` has 2 ** 20 bytes, above the bound for small
  // ones, so it is freed first, and the 10 bytes left fit the budget before `a` has its turn.
  resources.sweep();
  expect(loaded()).toBe('a');
});

test('a picture that a closed screen gives up stays until others need the room', async () => {
  Object.assign(resources, { budget: 10, limit: 10 });
  await resources.loadGroup('held');
  // Unlike `unload`, this takes only the group away and leaves the sheet for a later sweep.
  resources.release('d', 'held');
  expect(loaded()).toBe('d');
  clock.advance(1001);
  await resources.loadPicture('a');
  resources.keepLimit();
  expect(loaded()).toBe('a');
});

test('a picture on the stage outlives the screen that gives its file up', async () => {
  const portrait = stage.add(new Image('d'));
  await resources.loadGroup('held');
  resources.unloadGroup('held');
  expect(loaded()).toBe('d');
  portrait.removeFromParent();
  resources.unload('d');
  expect(loaded()).toBe('');
});

test('a late picture loads when its page is first seen, and is not held by a page that is hidden again', async () => {
  const page = stage.add(new Group());
  const note = page.add(new LatePicture('b'));
  const shows = async () => {
    stage.settle();
    await settle();
    return [loaded(), (note.node as Quad).texture !== Texture.EMPTY];
  };
  page.visible = false;
  expect(await shows()).toEqual(['', false]);
  page.visible = true;
  expect(await shows()).toEqual(['b', true]);
  page.visible = false;
  // The sheet is still in memory afterwards, as nothing has swept, but the picture on the hidden
  // page must no longer use its texture.
  page.removeFromParent();
  stage.add(page);
  expect(await shows()).toEqual(['b', false]);
  note.destroy();
});

test('a screen waits for its pictures, but not for long; what comes later fades in', async () => {
  const answers: (() => void)[] = [];
  resources.loader.fetch = () => new Promise((answer) => answers.push(() => answer(new Response())));
  curtain.drop('screen');
  const [early, late] = [stage.add(new Image('a')), stage.add(new Image('b'))];
  late.alpha = 0.5;
  // Answers are kept in the order of the requests, so this one is for `a`. It arrives behind the
  // curtain and is opaque at once, while the curtain still waits for `b`.
  answers[0]?.();
  await settle();
  stage.frame();
  expect([curtain.isDropped, early.node.alpha]).toEqual([true, 1]);
  clock.advance(300);
  stage.frame();
  expect(curtain.isDropped).toBe(false);
  answers[1]?.();
  await settle();
  clock.advance(fadeTime / 2);
  // Halfway through the fade the node shows half of the part's own alpha, 0.5 * 0.5 = 0.25. The
  // part's `alpha` itself must not change.
  expect([late.alpha, late.node.alpha]).toEqual([0.5, 0.25]);
  clock.advance(fadeTime);
  expect(late.node.alpha).toBe(0.5);
});

test('the curtain waits for what was only to be there later as soon as it shows', async () => {
  let arrive = () => {};
  resources.loader.fetch = () =>
    new Promise((answer) => {
      arrive = () => answer(new Response());
    });
  const ahead = resources.forLater(() => new Image('a'));
  curtain.drop('scene');
  // Read at three moments: while the image is only made for later, once it is on the stage, and
  // after its file has arrived.
  const waits = [curtain.waits];
  stage.add(ahead);
  waits.push(curtain.waits);
  arrive();
  await settle();
  expect([...waits, curtain.waits]).toEqual([false, true, false]);
});

test('pictures that were lost while their screen was made ahead are asked for again when it opens', async () => {
  // A 404 is not tried again after a pause, so the loads have failed by the next `settle` without
  // any advance of the clock.
  resources.loader.fetch = async () => new Response(null, { status: 404 });
  const [image, stars] = [new Image('a'), new Stars('b')];
  await settle();
  resources.loader.fetch = async () => new Response();
  for (const part of [image, stars]) stage.add(part);
  await settle();
  const shown = [image.node, ...stars.node.children] as Quad[];
  expect(shown.map(({ texture }) => texture === Texture.EMPTY)).toEqual([false, false]);
});
