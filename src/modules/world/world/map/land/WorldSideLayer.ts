import type { Group } from '#engine/display/Group.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import { boxMeets, crosses } from '../geometry.ts';
import { Patchwork } from './Patchwork.ts';

const halves = ['v1_img_c_bianjie_1_png', 'v1_img_c_bianjie_2_png'];

/** Half of a side: the anchor of its pictures, and how many steps further along the side they stand. */
type Half = readonly [anchorX: number, anchorY: number, ahead: number];

/** In the order of `DIAMOND_SIDE`: upper left, upper right, lower left, lower right. */
// biome-ignore format: a table
const sides: readonly { readonly right: number; readonly scaleX: number; readonly rows: readonly Half[] }[] = [
  { right: 0, scaleX: 1, rows: [[1040, 0, 0], [1040, 520, 1]] },
  { right: 1040, scaleX: -1, rows: [[0, 0, 0], [0, 520, 1]] },
  { right: -200, scaleX: -1, rows: [[0, 0, 0], [1040, 0, 0]] },
  { right: 200, scaleX: 1, rows: [[0, 0, 0], [1040, 0, 0]] },
];

/** The mountain where both ranges meet stands before them. */
const meeting = { source: 'scenery/rim-corner', anchorX: 520, anchorY: 1000, scaleX: 1 } as const;

/** The range at the end of the world, where it is near the view. */
export class WorldSideLayer {
  private readonly pictures: Patchwork<string>;

  constructor(group: Group) {
    this.pictures = new Patchwork(group);
  }

  updateSide(area: Rect): void {
    const seen = { from: 0, to: 0 };
    for (const [side, [start, end]] of WorldConfig.DIAMOND_SIDE.entries()) {
      const look = sides[side];
      if (!look || !crosses(start, end, area, seen)) continue;
      const { right, scaleX, rows } = look;
      const steps = Math.hypot(end.x - start.x, end.y - start.y) / WorldConfig.SIDE_IMG_HYPOTENUSE;
      for (let index = Math.floor(seen.from * steps) - 1; index <= Math.floor(seen.to * steps) + 1; index++) {
        for (const [half, [anchorX, anchorY, ahead]] of rows.entries()) {
          const share = (index + ahead) / steps;
          const [x, y] = [start.x + (end.x - start.x) * share + right, start.y + (end.y - start.y) * share];
          this.pictures.lay(`${side} ${half} ${index}`, { source: halves[half], x, y, anchorX, anchorY, scaleX });
        }
      }
    }
    const [, corner] = WorldConfig.DIAMOND_SIDE[2];
    // Where the two lower ranges meet.
    if (boxMeets(corner, 1040, 1360, area))
      this.pictures.lay('corner', { ...meeting, x: corner.x, y: corner.y + 1000 });
    this.pictures.dropOthers();
    this.pictures.sort();
  }

  release(): void {
    this.pictures.dropOthers();
  }
}
