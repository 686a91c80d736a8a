import { createHash } from 'node:crypto';
import { MaxRectsPacker } from 'maxrects-packer';
import { lay, type Piece, type Pixels } from './pixels.ts';

/** No phone has trouble with textures of this size. */
export const largestSheet = 2048;
const rim = 1;
const gap = 2;

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
  content: string;
}
export interface Place {
  sheet: number;
  left: number;
  top: number;
}

/**
 * Lays pieces onto as few sheets as they need, and tells where each one lies. Equal pieces lie there once. The same
 * pieces always give the same sheets.
 */
export function pack(pieces: readonly Piece[]): { sheets: Pixels[]; places: Place[] } {
  const alone = pieces.length === 1;
  const edge = alone ? 0 : rim;
  const contents = pieces.map(({ data, width }) => `${width} ${createHash('sha1').update(data).digest('base64')}`);
  const unique = new Map(contents.map((content, i) => [content, pieces[i]]));
  const packer = new MaxRectsPacker<Box>(largestSheet, largestSheet, alone ? 0 : gap, { pot: false, square: false });
  packer.addArray(
    [...unique].map(([content, { width, height }]) => {
      return { x: 0, y: 0, width: width + edge * 2, height: height + edge * 2, content };
    }),
  );
  const found = new Map<string, Place>();
  const sheets = packer.bins.map(({ width, height, rects }, sheet): Pixels => {
    const image = { data: new Uint8Array(width * height * 4), width, height };
    for (const { x, y, content } of rects) {
      const place = { sheet, left: x + edge, top: y + edge };
      found.set(content, place);
      lay(image, unique.get(content) as Piece, place.left, place.top, edge);
    }
    return image;
  });
  return { sheets, places: contents.map((content) => found.get(content) as Place) };
}
