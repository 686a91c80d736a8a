import type { Group } from '#engine/display/Group.ts';
import { Plane } from '#engine/display/Plane.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { dotKeyOf } from '../../rules/WorldGrid.ts';
import { type Area, darkPieceOf } from '../../tables/areas.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import { Patchwork } from './Patchwork.ts';

const { UNIT_WIDTH, UNIT_HEIGHT } = WorldConfig;

/** Woods, mountains and landmarks near the view, and under them the dark tiles of closed land. All come from the tables. */
export class DotDecorationMgr {
  private readonly darkGrids: Patchwork;
  private readonly dotDecorations: Patchwork;

  constructor(group: Group) {
    this.darkGrids = new Patchwork(group.add(new Plane()));
    this.dotDecorations = new Patchwork(group.add(new Plane()));
  }

  /** Looks at every tile whose box meets the area. */
  updateView(area: Rect): void {
    const { grid } = WorldConfig;
    // In tiles: how far right of the diamond's top the area's sides are, and how far below it its ends.
    const left = (area.x - grid.width / 2) / UNIT_WIDTH;
    const right = left + area.width / UNIT_WIDTH;
    const [top, bottom] = [area.y / UNIT_HEIGHT, (area.y + area.height) / UNIT_HEIGHT];
    const lastOf = (tile: number) => Math.min(grid.side, tile + 2);
    const firstOf = (tile: number) => Math.max(1, Math.floor(tile));
    const [lastRow, lastCol] = [lastOf(bottom - left), lastOf(bottom + right)];
    const [firstRow, firstCol] = [firstOf(top - right), firstOf(top + left)];
    const closed = WorldConfig.darkGrids.filter(
      ({ x1, x2, y1, y2 }) => x1 <= lastRow && x2 >= firstRow && y1 <= lastCol && y2 >= firstCol,
    );
    for (let row = firstRow; row <= lastRow; row++) {
      // Every column to the right lies half a tile further right and down.
      const first = Math.floor(Math.max(row + 2 * left - 1, 2 * top - row)) + 1;
      const last = Math.ceil(Math.min(row + 2 * right + 1, 2 * bottom + 2 - row)) - 1;
      for (let col = Math.max(first, firstCol); col <= Math.min(last, lastCol); col++)
        this.updateGreenInScreen(row, col, closed);
    }
    this.darkGrids.dropOthers(area);
    this.dotDecorations.dropOthers(area);
    this.dotDecorations.sort();
  }

  /** Drops all that was not named since the last time. */
  release(): void {
    this.darkGrids.dropOthers();
    this.dotDecorations.dropOthers();
  }

  private updateGreenInScreen(row: number, col: number, closed: readonly Area[]): void {
    const key = dotKeyOf(row, col);
    const dark = closed.length > 0 && darkPieceOf(closed, row, col);
    if (dark) {
      const middle = WorldConfig.grid.mapPosOf(row, col);
      this.darkGrids.lay(key, { source: dark, ...middle, anchorX: UNIT_WIDTH / 2, anchorY: UNIT_HEIGHT / 2 });
    }
    const copy = WorldConfig.getDecorationToInfos(key);
    const look = copy && WorldConfig.getDecoration(copy.id);
    if (!look) return;
    this.dotDecorations.lay(copy.key, {
      source: look.icon,
      x: copy.x,
      y: copy.y,
      anchorX: look.anchorx,
      anchorY: look.anchory,
    });
  }
}
