import { splitMuilt } from '#common/cells/pairs.ts';

/** Tiles from (x1, y1) to (x2, y2), both included. */
export interface Area {
  readonly x1: number;
  readonly x2: number;
  readonly y1: number;
  readonly y2: number;
}

/** Reads "x1,x2:y1,y2" parts between ";". Parts of another form are left out. */
export const areasOf = (cell: string): Area[] =>
  splitMuilt(cell, ';', ':', ',').flatMap((part) => {
    if (part.length !== 2) return [];
    const [x1 = 0, x2 = 0, y1 = 0, y2 = 0] = part.flat().map(Number);
    return [{ x1, x2, y1, y2 }];
  });

/** The piece that covers a tile of a dark area, so that the area shows with a frame round it. */
export function darkPieceOf(areas: readonly Area[], x: number, y: number): string | undefined {
  const area = areas.find(({ x1, x2, y1, y2 }) => x1 <= x && x <= x2 && y1 <= y && y <= y2);
  if (!area) return undefined;
  const [first, last, left, right] = [x === area.x1, x === area.x2, y === area.y1, y === area.y2];
  if (first && left) return 'v1_img_yy7_png';
  if (last && left) return 'v1_img_yy1_png';
  if (last && right) return 'v1_img_yy3_png';
  if (first && right) return 'v1_img_yy9_png';
  if (left) return 'v1_img_yy4_png';
  if (last) return 'v1_img_yy2_png';
  if (right) return 'v1_img_yy6_png';
  return first ? 'v1_img_yy8_png' : 'v1_img_yy5_png';
}
