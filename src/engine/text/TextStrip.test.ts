import { expect, it } from 'vitest';
import type { ImageSource } from '../pixi.ts';
import { TextStrip } from './TextStrip.ts';

const stripOf = (pixelWidth: number, pixelHeight: number) => {
  const source = { pixelWidth, pixelHeight, isFreed: false, destroy: () => Object.assign(source, { isFreed: true }) };
  return { source, strip: new TextStrip(source as unknown as ImageSource) };
};

it('keeps the latest strips that nobody shows, and asks a few last texts to leave a large one', () => {
  const asked: string[] = [];
  const label = (name: string) => ({ redraw: () => asked.push(name) });
  const [title, button] = [label('title'), label('button')];
  const strips = Array.from({ length: 4 }, () => stripOf(1024, 2048));
  for (const { strip } of strips) {
    strip.add(title, 1_900_000);
    strip.add(button, 1000);
    strip.forget(title);
    expect([asked.splice(0), strip.isOpen]).toEqual([['button'], false]);
    strip.forget(button);
  }
  expect(strips.map(({ source, strip }) => [source.isFreed, strip.isOpen])).toEqual([
    [true, false],
    [true, false],
    [false, true],
    [false, true],
  ]);
  TextStrip.freeIdle();
  expect(strips.every(({ source }) => source.isFreed)).toBe(true);
});

it('gives away the picture of a small strip that was left last, and no larger one', () => {
  const label = { redraw: () => undefined };
  const taken = [64, 1024].map((size) => {
    const { source, strip } = stripOf(size, size);
    strip.add(label, 100);
    strip.forget(label);
    return [TextStrip.takeSmall() === (source as unknown), strip.isOpen, source.isFreed];
  });
  expect(taken).toEqual([
    [true, false, false],
    [false, true, false],
  ]);
  TextStrip.freeIdle();
});

it('gives up the texts of the least likely screen first, and only then those of screens that were left', () => {
  const label = { redraw: () => undefined };
  const strips = Array.from({ length: 4 }, () => stripOf(1024, 2048));
  const [likely, unlikely, ...opened] = strips.map(({ strip }) => strip);
  likely?.rest(true);
  unlikely?.rest(true);
  const freed = opened.map((strip) => {
    strip.add(label, 2_000_000);
    strip.forget(label);
    return strips.map(({ source }) => source.isFreed);
  });
  expect(freed).toEqual([
    [false, true, false, false],
    [true, true, false, false],
  ]);
  TextStrip.freeIdle();
});
