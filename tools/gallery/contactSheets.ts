/*
 * Shrinks screenshots and lays them out in a grid, each below its name, as PNG sheets. The shots
 * are cut into groups in their given order, and each group is drawn as a sheet of its own, all at
 * once; the results keep that order.
 */
import sharp from 'sharp';

export interface Shot {
  readonly name: string;
  readonly picture: Buffer;
}

const columns = 6;
const rows = 2;
/** Size of each picture, with the room for its name. */
const cell = { width: 320, height: 720, gap: 8, title: 26 };

const title = (name: string) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${cell.width}" height="${cell.title}"><text x="4" y="19" font-family="sans-serif" font-size="17" fill="#fff">${name}</text></svg>`,
  );

async function sheetOf(shots: readonly Shot[]): Promise<Buffer> {
  // A short sheet is only as wide as its shots: 4 give 4 across and 1 down, 8 give 6 across and 2
  // down.
  const across = Math.min(columns, shots.length);
  const down = Math.ceil(shots.length / columns);
  const parts = shots.map(async ({ name, picture }, index) => {
    const left = (index % columns) * (cell.width + cell.gap);
    const top = Math.floor(index / columns) * (cell.height + cell.gap);
    // `inside` keeps the proportions, so a picture may leave part of its cell empty but never
    // covers the name above.
    const room = { width: cell.width, height: cell.height - cell.title, fit: 'inside' } as const;
    const small = await sharp(picture).resize(room).toBuffer();
    return [
      { input: title(name), left, top },
      { input: small, left, top: top + cell.title },
    ];
  });
  const size = { width: across * (cell.width + cell.gap), height: down * (cell.height + cell.gap) };
  return sharp({ create: { ...size, channels: 3, background: '#444' } })
    .composite((await Promise.all(parts)).flat())
    .png()
    .toBuffer();
}

/** All pictures small, with their names, 12 on a sheet. */
export function contactSheets(shots: readonly Shot[]): Promise<Buffer[]> {
  const most = columns * rows;
  // 13 shots make sheets of 12 and 1; without shots there is no sheet, so `sheetOf` never gets an
  // empty list.
  const sheets = Array.from({ length: Math.ceil(shots.length / most) }, (_, at) =>
    shots.slice(at * most, (at + 1) * most),
  );
  return Promise.all(sheets.map(sheetOf));
}
