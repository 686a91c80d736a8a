/*
 * Checks that the sample skins, once laid out by the engine, put their pictures where the design
 * trees have them. The setup registers the size of each picture and the skins by name. A case then
 * builds one skin on the shared stage at its own window size, lets the opening animation pass and
 * gathers the visible images. The comparison goes from the design to the stage, so a picture that
 * only the stage has is not reported. Stage and clock serve all cases, hence each case empties the
 * stage before it adds its skin.
 */
import { readFileSync } from 'node:fs';
import { beforeAll, expect, test } from 'vitest';
import { CommonDlgSkin, PopupDlgSkin } from '#common/dialogs/CommonDlgSkin.ts';
import { BasePanelSkin } from '#common/dialogs/FullDlgSkin.ts';
import { allPictures } from '#resource/art/index.ts';
import '#common/register.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { clock } from '#engine/clock.ts';
import '#engine/controls/register.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { Component } from '#engine/layout/Component.ts';
import '#engine/layout/register.ts';
import { addSkins } from '#engine/layout/skins.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import '#engine/scroll/register.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import '#framework/start/services.ts';
import * as confirm from './samples/ConfirmSampleSkin.ts';
import * as hero from './samples/HeroSampleSkin.ts';
import * as list from './samples/ListSampleSkin.ts';
import * as shop from './samples/ShopSampleSkin.ts';
import * as upgrade from './samples/UpgradeSampleSkin.ts';

/**
 * The box is x, y, width and height on the stage, in this order. Both designed() and shown() must
 * keep to it, as the sides are compared by index.
 */
interface Placed {
  readonly name: string;
  readonly box: readonly number[];
}

/** The pictures of a design, on the stage. Those in rows are left out: their places depend on the width of texts. */
function designed(tree: string): Placed[] {
  const text = readFileSync(new URL(`../../resource/art/screens/trees/${tree}.txt`, import.meta.url), 'utf8');
  // The last place seen at each depth, two spaces of indent being one level. A parent's line comes
  // before those of its children, so its entry is fresh when they look it up; stale deeper entries
  // do no harm.
  const holders: { x: number; y: number; row: boolean }[] = [];
  // Lines of another form are skipped without a word. Name, position and size must stand two
  // spaces apart.
  return [...text.matchAll(/^( *)(.+?) {2}(-?[\d.]+),(-?[\d.]+) {2}([\d.]+)x([\d.]+)$/gm)].flatMap(
    ([, indent = '', name = '', ...numbers]) => {
      const [x = 0, y = 0, width = 0, height = 0] = numbers.map(Number);
      // Positions in the tree are relative to the holder. A line without indent asks for index -1,
      // finds nothing and starts from 0,0. With a holder at 30,40 a child at 5,6 comes out at
      // 35,46.
      const holder = holders[indent.length / 2 - 1] ?? { x: 0, y: 0, row: false };
      // Being in a row is passed down, so everything at any depth below a row is left out as well.
      const place = { x: holder.x + x, y: holder.y + y, row: holder.row || name === 'row' };
      holders[indent.length / 2] = place;
      // A slash marks a picture's name, but a quoted text may hold one too, as "20 / 20" does.
      return name.includes('/') && !name.startsWith('"') && !place.row
        ? [{ name, box: [place.x, place.y, width, height] }]
        : [];
    },
  );
}

/**
 * Walks the tree and multiplies the scales on the way down: a part of scale 0.5 in a group of 0.8
 * is measured at 0.4 of its size. An invisible part hides all its children too.
 */
function shown(part: Part, scale = 1): Placed[] {
  if (!part.visible) return [];
  const size = scale * part.scale;
  const { x, y } = toStage(part);
  const own = part instanceof Image ? [{ name: part.source, box: [x, y, part.width * size, part.height * size] }] : [];
  return part instanceof Group ? [...own, ...part.children.flatMap((child) => shown(child, size))] : own;
}

beforeAll(() => {
  clock.takeOver();
  const pictures = allPictures().filter(({ name }) => /^(ui|icon|hero|building|badge\/tag|scene)\b/.test(name));
  const entries = pictures.map(({ name, draw, slice }) => {
    // The size comes from the drawing's own svg tag, where width has to stand before height.
    // Without a match both would turn into NaN.
    const [, width, height] = /<svg[^>]* width="([\d.]+)" height="([\d.]+)"/.exec(draw()) ?? [];
    return [name, { file: 'kit', at: [0, 0, Number(width), Number(height)], ...(slice && { slice: [slice, slice] }) }];
  });
  // Only sizes matter here, so every request gets an empty answer, and all pictures claim the same
  // file at 0,0.
  resources.loader.fetch = async () => new Response('');
  resources.addConfig({
    groups: {},
    files: { kit: { kind: 'image', url: 'kit' } },
    pictures: Object.fromEntries(entries),
  });
  // The cases name their skin by a string, so all skins have to be registered before the first one
  // runs.
  for (const skins of [confirm, hero, list, shop, upgrade]) addSkins(skins);
  addSkins({ BasePanelSkin, CommonDlgSkin, PopupDlgSkin });
  // The list sample gives ShopNormal as its help, and this entry carries the same interfaceid.
  const page = { id: 1, content: '', name: '', interfaceid: ViewMapingIndex.ShopNormal, system: 1, second: 1 };
  TipsConfig.helpcenter = { 1: page };
});

test.each([
  ['ListSampleSkin', 'list', 640, 1138],
  ['ListSampleSkin', 'list-tall', 640, 1385],
  ['ListSampleSkin', 'list-wide', 1000, 1138],
  ['ListSampleSkin', 'list-short', 640, 960],
  ['ShopSampleSkin', 'shop', 640, 1138],
  ['UpgradeSampleSkin', 'upgrade', 640, 1138],
  ['HeroSampleSkin', 'hero', 640, 1138],
  ['HeroSampleSkin', 'hero-short', 640, 960],
  ['ConfirmSampleSkin', 'confirm', 640, 1138],
])('all pictures of %s stand where the design "%s" has them', (skinName, tree, width, height) => {
  stage.scaleMode = 'noScale';
  // The size is set before the skin is added, because its 100% refers to the stage.
  stage.setWindowSize(width, height);
  stage.removeAll();
  stage.add(Object.assign(new Component(), { skinName, width: '100%', height: '100%' } as const));
  // A popup grows at first.
  clock.advance(200);
  const found = shown(stage);
  // The distance to the nearest picture of the same name, measured by its worst side. For a design
  // of 10,20,56,56 a picture at 11,20,56,58 is off by 2, which is too far. If no picture has the
  // name, the minimum of nothing is Infinity, so a missing one counts as wrong too.
  const far = (design: Placed) => ({
    ...design,
    off: Math.min(
      ...found
        .filter(({ name }) => name === design.name)
        .map(({ box }) => Math.max(...box.map((side, index) => Math.abs(side - (design.box[index] ?? 0))))),
    ),
  });
  // If the pattern matched no line of the tree, the list of wrong ones would be empty and the test
  // would pass without comparing anything.
  expect(designed(tree).length).toBeGreaterThan(5);
  // A lock in its slot may be four pixels larger than drawn.
  const wrong = designed(tree)
    .map(far)
    .filter(({ name, off }) => off > (name === 'icon/lock' ? 4 : 1));
  // Comparing with an empty list makes a failure print name, box and distance of each picture that
  // is off.
  expect(wrong).toEqual([]);
});
