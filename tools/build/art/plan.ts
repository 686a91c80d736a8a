import type { PictureEntry } from '#engine/resource/config.ts';
import type { Demand } from './make.ts';
import { inScene, type Place, placeOf } from './places.ts';
import type { Drawing, Sheet } from './sheet.ts';
import { sizeIn, type Wanted } from './wanted.ts';

/** A picture's name, the drawing to which it leads, and what else the client is told of it. */
export interface Planned extends Pick<PictureEntry, 'slice' | 'anchor' | 'cells' | 'blink'> {
  name: string;
  /** Path of the sheet in which the drawing lies. */
  sheet: string;
  drawing: string;
  /** Draws what of it waves: see `cloth.ts`. */
  waves?: () => string;
}
interface Plan {
  /** By their paths in the resource folder, without an ending. */
  sheets: Map<string, Sheet>;
  pictures: Planned[];
  /** What the start of the client shows: small pictures from a sheet of their own, so that little loads before it. */
  start: Planned[];
}

interface Laid {
  sheet: string;
  isShared: boolean;
  drawing: Drawing;
  height: number;
}

const startSheet = { sheet: 'start', scale: 2, quality: 86 };

/** Insets of the sides, and of top and bottom: low frames keep their height and stretch to the sides only. */
const insets = (slice: number, height: number) => [slice, 2 * slice > height ? 0 : slice] as const;

/** Lays every picture into a sheet or into an image of its own. */
export function planOf(
  wanted: readonly Wanted[],
  isInStart: (picture: Wanted) => boolean,
  scenes: Demand['scenes'],
): Plan {
  const sheets = new Map<string, Sheet & { drawings: Drawing[] }>();
  function put(drawing: Drawing, path: string, { scale, quality }: Place): string {
    const sheet = sheets.get(path) ?? { scale, quality, drawings: [] };
    sheets.set(path, sheet);
    if (!sheet.drawings.some(({ name }) => name === drawing.name)) sheet.drawings.push(drawing);
    return path;
  }

  // Many of the client's names lead to one picture of the kit. It is drawn once.
  const sceneOf = new Map(wanted.filter(({ name }) => name in scenes).map(({ name, draw }) => [draw, scenes[name]]));
  const laid = new Map<Wanted['draw'], Laid>();
  function lay({ name, path, slice, cells, scene, draw }: Wanted): Laid {
    const known = laid.get(draw);
    if (known && (known.drawing.whole || !slice)) return known;
    const source = draw();
    const [width, height] = sizeIn(source);
    const drawing: Drawing = {
      name,
      source,
      ...(cells && { cells: [cells.columns, cells.rows] }),
      ...((slice || path.startsWith('fonts/')) && { whole: true }),
      ...(scene && { scene }),
    };
    const usual = placeOf(path, width, height, scene);
    const place = inScene(usual, sceneOf.get(draw));
    const sheet = put(drawing, `art/${place.sheet ?? path.replace(/^names\/\w+\//, 'names/')}`, place);
    const result = { sheet, isShared: Boolean(place.sheet ?? usual.movable), drawing, height };
    laid.set(draw, result);
    return result;
  }

  const start: Planned[] = [];
  const pictures = wanted.map((picture): Planned => {
    const { name, slice, anchor, cloth, blink } = picture;
    const { sheet, isShared, drawing, height } = lay(picture);
    const planned: Planned = {
      name,
      sheet,
      drawing: drawing.name,
      ...(slice && { slice: insets(slice, height) }),
      ...(anchor && { anchor }),
      ...(cloth && { waves: cloth }),
      ...(blink && { blink }),
      ...(drawing.cells && { cells: drawing.cells }),
    };
    if (isInStart(picture))
      start.push({ ...planned, sheet: isShared ? put(drawing, `art/${startSheet.sheet}`, startSheet) : sheet });
    return planned;
  });
  return { sheets, pictures, start };
}
