import { join } from 'node:path';
import sharp from 'sharp';
import type { PictureEntry } from '#engine/resource/config.ts';
import { write } from '../files.ts';
import { draw, drawOnce } from './draw.ts';
import { type Place, pack } from './pack.ts';
import { cut, type Piece, type Pixels, trimmed } from './pixels.ts';

/** A picture to draw. */
export interface Drawing {
  name: string;
  /** SVG, or the pixels themselves. */
  source: string | Pixels;
  cells?: readonly [columns: number, rows: number];
  /** Its transparent edges stay: it is stretched, or others measure on it. */
  whole?: boolean;
  /** Large, without transparency. */
  scene?: boolean;
}
/** Pictures that lie together in one image, or in several if there are too many. */
export interface Sheet {
  /** Pixels for one of the stage's units. */
  scale: number;
  /** Quality of the images, 0 to 100. */
  quality: number;
  drawings: readonly Drawing[];
}
/** Where a picture lies; `image` counts from 0. */
interface Spot extends Pick<PictureEntry, 'at' | 'trim' | 'frames'> {
  image: number;
}
export interface MadeSheet {
  images: number;
  spots: Record<string, Spot>;
}

function cellsOf(image: Pixels, { cells, whole }: Drawing): Piece[] {
  const [columns, rows] = cells ?? [1, 1];
  const [width, height] = [Math.floor(image.width / columns), Math.floor(image.height / rows)];
  return Array.from({ length: columns * rows }, (_, i) => {
    const cell = cells ? cut(image, (i % columns) * width, Math.floor(i / columns) * height, width, height) : image;
    return whole ? { ...cell, left: 0, top: 0 } : trimmed(cell);
  });
}

function spotOf(name: string, pieces: Piece[], places: Place[], width: number, height: number): Spot {
  const [{ sheet: image }] = places;
  if (places.some(({ sheet }) => sheet !== image)) throw new Error(`The cells of ${name} do not fit into one image`);
  const frames = pieces.map((piece, i) => {
    return [places[i].left, places[i].top, piece.width, piece.height, piece.left, piece.top] as const;
  });
  const [[left, top, wide, high, x, y]] = frames;
  const isWhole = wide === width && high === height && frames.length === 1;
  return {
    image,
    at: [left, top, wide, high],
    ...(!isWhole && { trim: [x, y, width, height] }),
    ...(frames.length > 1 && { frames }),
  };
}

/** Draws, trims and packs the pictures of a sheet. Writes `<key>-<number>.webp` and, when all is there, `<key>.json`. */
export async function makeSheet(folder: string, key: string, { scale, quality, drawings }: Sheet): Promise<MadeSheet> {
  const pixelsOf = (drawing: Drawing) =>
    drawings.length > 1 ? drawOnce(folder, drawing, scale) : draw(drawing, scale);
  const drawn = await Promise.all(drawings.map(pixelsOf));
  const cells = drawings.map((drawing, i) => cellsOf(drawn[i], drawing));
  const { sheets, places } = pack(cells.flat());
  const images = sheets.map(async ({ data, width, height }, i) => {
    // Colours at half the resolution would blur the ink lines.
    const options = { quality, alphaQuality: quality, smartSubsample: !drawings[0].scene };
    const image = sharp(data, { raw: { width, height, channels: 4 } }).webp(options);
    write(join(folder, `${key}-${i}.webp`), await image.toBuffer());
  });
  await Promise.all(images);
  const spots = drawings.map(({ name, cells: [columns, rows] = [1, 1] }, i): [string, Spot] => {
    const [width, height] = [Math.floor(drawn[i].width / columns), Math.floor(drawn[i].height / rows)];
    return [name, spotOf(name, cells[i], places.splice(0, cells[i].length), width, height)];
  });
  const made = { images: sheets.length, spots: Object.fromEntries(spots) };
  write(join(folder, `${key}.json`), JSON.stringify(made));
  return made;
}
