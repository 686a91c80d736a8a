/*
 * Runs `makeSheet` on three small SVG drawings, one trimmed, one kept whole and one of three
 * cells, then checks the spots it returns and the pixels of the WebP it writes. Both tests share
 * one temporary folder, which is removed after the last. Each makes its own sheets, so neither
 * needs the other to have run.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, expect, it } from 'vitest';
import { makeSheet, type Sheet } from './sheet.ts';

const folder = mkdtempSync(join(tmpdir(), 'sheet-'));
afterAll(() => rmSync(folder, { recursive: true }));

const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${body}</svg>`;
const box = (x: number, y: number, size: number, colour: string) =>
  `<rect x="${x}" y="${y}" width="${size}" height="${size}" fill="${colour}"/>`;

/**
 * At scale 2 `plain` becomes 80 by 60 pixels, with a box of 24 at 20, 12. The cells of `moves` are
 * 20 units wide, so its second box, at 23, starts 3 units into its cell: 6 pixels in the expected
 * frames.
 */
const sheet: Sheet = {
  scale: 2,
  quality: 90,
  drawings: [
    { name: 'plain', source: svg(40, 30, box(10, 6, 12, '#ff0000')) },
    { name: 'frame', source: svg(40, 30, box(10, 6, 12, '#00ff00')), whole: true },
    { name: 'moves', source: svg(60, 20, box(4, 8, 8, '#0000ff') + box(23, 2, 14, '#ffff00')), cells: [3, 1] },
  ],
};

it('tells where each picture lies and where its transparent edges were', async () => {
  const { images, spots } = await makeSheet(folder, 'first', sheet);
  expect(images).toBe(1);
  expect(spots.plain).toMatchObject({ at: [expect.any(Number), expect.any(Number), 24, 24], trim: [20, 12, 80, 60] });
  expect(spots.frame).toMatchObject({ at: [expect.any(Number), expect.any(Number), 80, 60] });
  expect(spots.frame.trim).toBeUndefined();
  expect(spots.moves.trim).toEqual([8, 16, 40, 40]);
  // The last cell is empty, which costs one point.
  expect(spots.moves.frames?.map(([, , ...rest]) => rest)).toEqual([
    [16, 16, 8, 16],
    [28, 28, 6, 4],
    [1, 1, 0, 0],
  ]);

  const { data, info } = await sharp(readFileSync(join(folder, 'first-0.webp')))
    .raw()
    .toBuffer({ resolveWithObject: true });
  // Takes the middle pixel of a packed piece, at four bytes a pixel, and drops its alpha. Rounding
  // to 0 or 1 absorbs the small colour shifts of lossy WebP.
  const colourIn = ([left, top, width, height]: readonly number[]) => {
    const start = ((top + height / 2) * info.width + left + width / 2) * 4;
    return [...data.subarray(start, start + 3)].map((value) => Math.round(value / 255));
  };
  expect(colourIn(spots.plain.at)).toEqual([1, 0, 0]);
  expect(colourIn(spots.moves.frames?.[0] ?? [])).toEqual([0, 0, 1]);
  expect(colourIn(spots.moves.frames?.[1] ?? [])).toEqual([1, 1, 0]);
});

it('gives the same bytes for the same drawings', async () => {
  await makeSheet(folder, 'first', sheet);
  await makeSheet(folder, 'second', sheet);
  expect(readFileSync(join(folder, 'first-0.webp')).equals(readFileSync(join(folder, 'second-0.webp')))).toBe(true);
});
