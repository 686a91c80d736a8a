import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { clothNet, type PictureEntry } from '#engine/resource/config.ts';
import { digest, write } from '../files.ts';

const { columns, rows } = clothNet;
/** Pixels for one of the stage's units: edges need not be finer. */
const scale = 0.5;
/** Units from whatever stands still at which cloth swings freely. */
const free = 70;
/** Pixels by which the outline is wider than what it surrounds. */
const rim = 2;

const maker = digest(readFileSync(import.meta.filename));

interface Points {
  still: (readonly [x: number, y: number])[];
  cloth: (readonly [x: number, y: number])[];
}

async function read(drawing: string): Promise<Points> {
  const image = sharp(Buffer.from(drawing), { density: 72 * scale, unlimited: true });
  const { data, info } = await image.ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const points: Points = { still: [], cloth: [] };
  for (let at = 0; at < data.length; at += 4) {
    if (data[at + 3] < 64) continue;
    const pixel = at / 4;
    points[data[at] > 127 ? 'cloth' : 'still'].push([pixel % info.width, Math.floor(pixel / info.width)]);
  }
  return points;
}

/** `seen`: left, top, width and height of the picture without its transparent edges, in units. */
async function netOf(drawing: string, [left, top, width, height]: readonly number[]): Promise<string> {
  const { still, cloth } = await read(drawing);
  const [wide, high] = [(width * scale) / columns, (height * scale) / rows];
  const cellsWith = (points: Points['still'], room: number) => {
    const cells = new Set<string>();
    for (const [x, y] of points)
      for (const [dx, dy] of [
        [-room, 0],
        [room, 0],
        [0, -room],
        [0, room],
      ] as const)
        cells.add(`${Math.floor((x + dx - left * scale) / wide)} ${Math.floor((y + dy - top * scale) / high)}`);
    return cells;
  };
  const [stiff, waving] = [cellsWith(still, rim), cellsWith(cloth, 0)];
  const pointAt = (column: number, row: number): string => {
    const cells = [0, 1].flatMap((i) => [0, 1].map((j) => `${column - i} ${row - j}`));
    // A cell moves if one of its corners does.
    if (cells.some((cell) => stiff.has(cell)) || !cells.some((cell) => waving.has(cell))) return '0';
    const [x, y] = [left * scale + column * wide, top * scale + row * high];
    const distance = still.reduce((least, [px, py]) => Math.min(least, Math.hypot(px - x, py - y)), free * scale);
    return String(Math.round((distance / (free * scale)) * 9));
  };
  return Array.from({ length: rows + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column) => pointAt(column, row))
      .join('')
      .replace(/0+$/, ''),
  ).join(',');
}

/** What the client is told of a picture's cloth. It is kept in the folder. `perUnit`: pixels of the image file for a unit. */
export async function clothOf(
  folder: string,
  drawing: string,
  { at, trim = [0, 0, at[2], at[3]] }: Pick<PictureEntry, 'at' | 'trim'>,
  perUnit: number,
): Promise<string> {
  const seen = [trim[0], trim[1], at[2], at[3]].map((pixels) => pixels / perUnit);
  const file = join(folder, `${digest(`${maker} ${seen} ${drawing}`)}.cloth`);
  if (!existsSync(file)) write(file, await netOf(drawing, seen));
  return readFileSync(file, 'utf8');
}
