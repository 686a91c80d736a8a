import { expect, it } from 'vitest';
import { largestSheet, pack } from './pack.ts';
import type { Piece } from './pixels.ts';

const piece = (width: number, height: number, colour: number): Piece => ({
  data: new Uint8Array(width * height * 4).fill(colour),
  width,
  height,
  left: 0,
  top: 0,
});

it('lays pieces apart from each other, on as many sheets as they need', () => {
  const pieces = Array.from({ length: 90 }, (_, i) => piece(40 + ((i * 97) % 460), 30 + ((i * 61) % 380), i + 1));
  const { sheets, places } = pack(pieces);
  expect(sheets.length).toBeGreaterThan(1);
  for (const { width, height } of sheets) expect(Math.max(width, height)).toBeLessThanOrEqual(largestSheet);
  // Whatever lies over a piece, or closer to it than its repeated rim, has changed one of its pixels.
  for (const [i, { sheet, left, top }] of places.entries()) {
    const [{ width, height }, { data, width: stride }] = [pieces[i], sheets[sheet]];
    const around = [top - 1, top, top + height - 1, top + height].flatMap((y) =>
      [left - 1, left, left + width - 1, left + width].map((x) => data[(y * stride + x) * 4]),
    );
    expect(new Set(around)).toEqual(new Set([i + 1]));
  }
  expect(pack(pieces).places).toEqual(places);
});

it('lays equal pieces only once', () => {
  const { places } = pack([piece(9, 9, 1), piece(9, 9, 2), piece(9, 9, 1)]);
  expect(places[2]).toEqual(places[0]);
  expect(places[1]).not.toEqual(places[0]);
});
