/*
 * Tests the helpers for looks through the objects that screens use: filters and tints, the mark
 * with its count, pooled parts, and the colours and words of qualities. Each test builds the parts
 * that it needs. A log listener is added before every test and taken off after it; the test of the
 * pools adds a second one to collect errors.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { Log } from '#engine/Log.ts';
import '#engine/layout/register.ts';
import { App } from '#framework/App.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { ColorUtils } from './ColorUtils.ts';
import type { Marked } from './newMark.ts';
import { UIUtils } from './UIUtils.ts';

let stop: () => void;
beforeEach(() => {
  stop = Log.listen(() => undefined);
});
afterEach(() => stop());

test('what is grey or coloured stays so until it is switched off, and then has its own colour again', () => {
  const part = new Fill(0x112233);
  const look = () => [part.grey, part.tint];
  UIUtils.setGrayFilter(part, true);
  // The part is grey already, so the colour is ignored and the tint stays 0x112233.
  UIUtils.setGrayFilter(part, true, 0xff0000);
  expect(look()).toEqual([true, 0x112233]);
  // Ends the grey and remembers 0x112233, which switching off brings back later.
  UIUtils.setImageColor(part, 0xff0000);
  UIUtils.setGrayFilter(part, true);
  expect(look()).toEqual([false, 0xff0000]);
  UIUtils.setGrayFilter(part, false);
  // The second call finds no remembered tint and must change nothing.
  UIUtils.setGrayFilter(part, false);
  expect(look()).toEqual([false, 0x112233]);
});

test('a mark that came without a count never gets one', () => {
  const plain: Group & Marked = new Group();
  // The first call decides the kind: without a count it adds the picture alone. The 3 that follows
  // finds a picture but no label to write on, so there is still one child.
  UIUtils.setNewImg(true, plain);
  UIUtils.setNewImg(true, plain, 3);
  expect([plain.newLabel, plain.newImg?.source, plain.children.length]).toEqual([undefined, 'v1_img_tishi3_png', 1]);
  const counted: Group & Marked = new Group();
  // Hiding a mark that was never shown must not build one.
  UIUtils.setNewImg(false, counted, 3);
  expect(counted.children.length).toBe(0);
  UIUtils.setNewImg(true, counted, 150);
  expect([counted.newLabel?.text, counted.newImg?.source]).toEqual(['99', 'v1_img_tishi_png']);
  // Leaving out the count hides the label but keeps the picture, which is not chosen again.
  UIUtils.setNewImg(true, counted);
  expect([counted.newLabel?.visible, counted.newImg?.visible]).toEqual([false, true]);
  UIUtils.setNewImg(false, counted);
  expect(counted.newImg?.visible).toBe(false);
});

test('pooled parts come back as new', () => {
  const image = Object.assign(UIUtils.popImage('ui/dot'), { x: 5, scale: 2, right: 4, visible: false, grey: true });
  new Group().add(image);
  UIUtils.pushImage(image);
  const again = UIUtils.popImage();
  // Unless it is the same object, the defaults checked next would prove nothing about the reset.
  expect(again).toBe(image);
  expect([again.x, again.scale, again.right, again.visible, again.grey, again.source, again.parent]).toEqual([
    ...[0, 1, undefined, true, false, '', undefined],
  ]);
  const errors: unknown[] = [];
  const end = Log.listen(({ values }) => errors.push(values[0]));
  // This image was never popped, and giving it back must log exactly one error.
  UIUtils.pushImage(new Image());
  end();
  expect(errors).toEqual(['pushImage error']);
});

test('colours and words of qualities', () => {
  const { getColorValueByQuality, getColorStrByHeroQuality, getColorWordByHeroQuality } = ColorUtils;
  // 0 and 8 lie outside the seven qualities and fall back to white.
  expect([0, 1, 5, 8].map(getColorValueByQuality)).toEqual(['0xffffff', '0xffffff', '0xffcf4e', '0xffffff']);
  // 10 is the last grade of the fourth quality and 11 the first of the fifth; 23 does not exist
  // and counts as the lowest.
  expect([1, 10, 11, 21, 22, 23].map(getColorStrByHeroQuality)).toEqual([1, 4, 5, 6, 7, 1].map(getColorValueByQuality));
  // Grade 22 is at position 6 among the qualities, so its word has the id 10159 + 6 = 10165.
  App.localStrings = { 10159: 'white', 10165: 'red' };
  expect([0, 22].map(getColorWordByHeroQuality)).toEqual(['white', 'red']);
  expect([1, 3].map(ColorUtils.getLvByHeroQuality)).toEqual(['Unlock', '+2 Unlock']);
  ItemConfig.initConfig({ hero_info: { 20001: { id: 20001, star: 3 } } });
  expect([20001, 20002].map(ColorUtils.getColorByHeroQuality)).toEqual([0xffcf4e, 0xc0c0c0]);
  // Eight letters, because the colours repeat after six: the seventh must be back at quality 6.
  const label = new Label('12345678');
  ColorUtils.setLabelColorful(label);
  expect(label.textFlow.map(({ colour }) => colour)).toEqual([6, 5, 4, 3, 2, 1, 6, 5].map(getColorValueByQuality));
});
