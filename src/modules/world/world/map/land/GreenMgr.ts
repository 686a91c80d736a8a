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

  each(visit: (x: number, y: number, row: number, col: number) => void): void {
    for (let row = this.top; row <= this.bottom; row++)
      for (let col = this.left; col <= this.right; col++) visit(col * GREEN_WIDTH, row * GREEN_HEIGHT, row, col);
  }
}

const keyOf = (row: number, col: number): number => 1000 * row + col;

/** Fields lie as on a chessboard, and each kind on every other diagonal. */
const fieldAt = (kinds: readonly string[], row: number, col: number): string | undefined =>
  (row + col) % 2 === 0 ? kinds[(Math.abs(row - col) / 2) % kinds.length] : undefined;

/**
 * The ground: one picture of a meadow, repeated, and over it the sand, snow or steppe of the provinces that have such, and
 * the fields of those whose land is tilled.
 */
export class GreenMgr {
  private readonly meadows: Patchwork;
  private readonly covers: Patchwork;
  private readonly fields: Patchwork;
  private readonly meadowCells = new Cells();
  private readonly coverCells = new Cells(feather);
  private readonly provinces = Object.values(WorldConfig.block).flatMap(({ ground, farmland, coordinate }) =>
    ground || farmland
      ? areasOf(coordinate).map((area) => ({ ...area, ground, kinds: farmland?.split(';') ?? [] }))
      : [],
  );

  constructor(group: Group) {
    this.meadows = new Patchwork(group.add(new Plane()));
    this.covers = new Patchwork(group.add(new Plane()));
    this.fields = new Patchwork(group.add(new Plane()));
  }

  updateView(view: Rect): void {
    if (this.meadowCells.moveTo(view)) this.layMeadows(cornersIn(view));
    if (this.coverCells.moveTo(view)) this.layCovers(cornersIn(view));
  }

  release(): void {
    for (const pictures of [this.meadows, this.covers, this.fields]) pictures.dropOthers();
  }

  private layMeadows(corners: Rect): void {
    this.meadowCells.each((x, y, row, col) => this.meadows.lay(keyOf(row, col), { source: meadow, x, y }));
    this.meadows.dropOthers(corners);
  }

  private layCovers(corners: Rect): void {
    this.coverCells.each((x, y, row, col) => {
      const tile = WorldConfig.grid.tileAt(x + GREEN_WIDTH / 2 - LEFT_MARGIN, y + GREEN_HEIGHT / 2 - TOP_MARGIN);
      const province = this.provinces.find(
        ({ x1, x2, y1, y2 }) => x1 <= tile.row && tile.row <= x2 && y1 <= tile.col && tile.col <= y2,
      );
      if (!province) return;
      const place = { x, y, anchorX: feather.x, anchorY: feather.y };
      const { ground, kinds } = province;
      const field = fieldAt(kinds, row, col);
      if (ground) this.covers.lay(keyOf(row, col), { source: ground, ...place });
      if (field) this.fields.lay(keyOf(row, col), { source: field, ...place });
    });
    this.covers.dropOthers(corners);
    this.fields.dropOthers(corners);
    this.covers.sort();
  }
}
