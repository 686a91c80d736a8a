// The tiles that a thing of the world map covers, as a small landscape round their middle.
import { at, fitted, type Point, shape } from '../../core.ts';
import { type Climate, climates } from '../../land/climates.ts';
import { type Area, yard } from '../../land/ground.ts';
import { Landscape } from '../../land/landscape.ts';
import type { Plant } from '../../land/trees.ts';
import { iso, project } from '../iso.ts';

/** Tiles along one side. */
export type Side = 1 | 2 | 3;
/** The client shows objects this much larger than they are drawn. Scenery it shows as it is, so that is drawn larger. */
export const mapScale = 1.25;
/** The pictures round the middle of their tiles. The tables know these anchors: see `world/land.ts` there. */
export const canvases: Record<Side, Area> = {
  1: [-120, -152, 240, 220],
  2: [-220, -260, 440, 380],
  3: [-330, -352, 660, 528],
};

/** Places are in the units of `iso`; a tile is 13 of them long. */
export class Plot extends Landscape {
  /** From the middle to a side. */
  readonly reach: number;
  readonly side: Side;

  constructor(side: Side, seed = 1, climate: Climate = climates.meadow) {
    super(canvases[side], climate, seed);
    this.side = side;
    this.reach = side * 6.5;
  }

  /** Stands a drawing whose foot is (0, 0). `shadow`: half the width of its foot. */
  set(x: number, y: number, body: string, scale = 1, shadow = 12): this {
    this.stand(iso(x, y), body, scale, shadow);
    return this;
  }

  /** Something long, drawn in its place: a wall. It is painted as if it stood on the given spot. */
  span(x: number, y: number, body: string): this {
    const [left, top] = iso(x, y);
    return this.set(x, y, at(-left, -top, body), 1, 0);
  }

  /** Trodden earth. No grass hangs over its edge: it may lie on sand or snow. */
  tread(radius: number, x = 0, y = 0): this {
    this.lay(yard(iso(x, y), radius, { ...this.climate, turf: this.climate.soil }));
    return this;
  }

  /** The shadow that a square of walls throws to the right. */
  shadeSquare(reach: number): this {
    const corners = project([
      [-reach, reach + 0.5],
      [reach + 1.6, reach + 0.5],
      [reach + 1.6, -reach],
      [-reach, -reach],
    ]);
    this.lay(shape(corners, this.climate.turf[0], 'opacity=".4"'));
    return this;
  }

  /** Plants on the free ground of the tiles; `where` takes x and y in units. */
  grow(
    tries: number,
    plants: readonly Plant[],
    sizes: Point,
    where = (_x: number, _y: number) => true,
    reach = 11,
  ): this {
    const fits = ([left, top]: Point) => {
      const [x, y] = [top / 8 + left / 16, top / 8 - left / 16];
      return Math.max(Math.abs(x), Math.abs(y)) < this.reach - 0.4 && where(x, y);
    };
    this.sow({ tries, plants, sizes, reach, tall: 24, where: fits });
    return this;
  }

  /** The finished picture as scenery. */
  scenery(): string {
    const [, , width, height] = this.area;
    return fitted(this.picture(), width * mapScale, height * mapScale);
  }
}
