import type { Group } from '#engine/display/Group.ts';
import { Plane } from '#engine/display/Plane.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { areasOf } from '../../tables/areas.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import { Patchwork } from './Patchwork.ts';

const { GREEN_WIDTH, GREEN_HEIGHT, LEFT_MARGIN, TOP_MARGIN } = WorldConfig;

const meadow = 'v1_img_c_dibiao_buchong02_jpg';
/** How far the cover of a cell fades out over its neighbours. */
const feather = { x: 260, y: 190 };

/** Where the upper left corners of cells lie that the view touches. */
const cornersIn = ({ x, y, width, height }: Rect): Rect => ({
  x: x + LEFT_MARGIN - GREEN_WIDTH,
  y: y + TOP_MARGIN - GREEN_HEIGHT,
  width: width + GREEN_WIDTH,
  height: height + GREEN_HEIGHT,
});

/** The cells of the ground's grid that a view touches. The grid begins at the corner of the margins. */
class Cells {
  private left = 0;
  private right = -1;
  private top = 0;
  private bottom = -1;

  constructor(private readonly margin = { x: 0, y: 0 }) {}

  /** False if they are the same as before. */
  moveTo({ x, y, width, height }: Rect): boolean {
    const left = Math.floor((x + LEFT_MARGIN - this.margin.x) / GREEN_WIDTH);
    const right = Math.floor((x + width + LEFT_MARGIN + this.margin.x) / GREEN_WIDTH);
    const top = Math.floor((y + TOP_MARGIN - this.margin.y) / GREEN_HEIGHT);
    const bottom = Math.floor((y + height + TOP_MARGIN + this.margin.y) / GREEN_HEIGHT);
    if (left === this.left && right === this.right && top === this.top && bottom === this.bottom) return false;
    this.left = left;
    this.right = right;
    this.top = top;
    this.bottom = bottom;
    return true;
  }

  each(visit: (key: number, x: number, y: number) => void): void {
    for (let row = this.top; row <= this.bottom; row++)
      for (let col = this.left; col <= this.right; col++)
        visit(1000 * row + col, col * GREEN_WIDTH, row * GREEN_HEIGHT);
  }
}

/** The ground: one picture of a meadow, repeated, and over it the sand, snow or steppe of the provinces that have such. */
export class GreenMgr {
  private readonly meadows: Patchwork;
  private readonly covers: Patchwork;
  private readonly meadowCells = new Cells();
  private readonly coverCells = new Cells(feather);
  private readonly covered = Object.values(WorldConfig.block).flatMap(({ ground, coordinate }) =>
    ground ? areasOf(coordinate).map((area) => ({ ...area, ground })) : [],
  );

  constructor(group: Group) {
    this.meadows = new Patchwork(group.add(new Plane()));
    this.covers = new Patchwork(group.add(new Plane()));
  }

  updateView(view: Rect): void {
    if (this.meadowCells.moveTo(view)) this.layMeadows(cornersIn(view));
    if (this.coverCells.moveTo(view)) this.layCovers(cornersIn(view));
  }

  release(): void {
    this.meadows.dropOthers();
    this.covers.dropOthers();
  }

  private layMeadows(corners: Rect): void {
    this.meadowCells.each((key, x, y) => this.meadows.lay(key, { source: meadow, x, y }));
    this.meadows.dropOthers(corners);
  }

  private layCovers(corners: Rect): void {
    this.coverCells.each((key, x, y) => {
      const { row, col } = WorldConfig.grid.tileAt(
        x + GREEN_WIDTH / 2 - LEFT_MARGIN,
        y + GREEN_HEIGHT / 2 - TOP_MARGIN,
      );
      const source = this.covered.find(
        ({ x1, x2, y1, y2 }) => x1 <= row && row <= x2 && y1 <= col && col <= y2,
      )?.ground;
      if (source) this.covers.lay(key, { source, x, y, anchorX: feather.x, anchorY: feather.y });
    });
    this.covers.dropOthers(corners);
    this.covers.sort();
  }
}
