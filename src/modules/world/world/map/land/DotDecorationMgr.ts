import type { Group } from '#engine/display/Group.ts';
import { Plane } from '#engine/display/Plane.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { dotKeyOf } from '../../rules/WorldGrid.ts';
import { type Area, darkPieceOf } from '../../tables/areas.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import { boxMeets } from '../geometry.ts';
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
    const [left, right] = [area.x, area.x + area.width].map((x) => (x - grid.width / 2) / UNIT_WIDTH);
    const [top, bottom] = [area.y, area.y + area.height].map((y) => y / UNIT_HEIGHT);
    const [lastRow, lastCol] = [bottom - left, bottom + right].map((tile) => Math.min(grid.side, tile + 2));
    const [firstRow, firstCol] = [top - right, top + left].map((tile) => Math.max(1, Math.floor(tile)));
    const closed = WorldConfig.darkGrids.filter(
      ({ x1, x2, y1, y2 }) => x1 <= lastRow && x2 >= firstRow && y1 <= lastCol && y2 >= firstCol,
    );
    for (let row = firstRow; row <= lastRow; row++) {
      for (let col = firstCol; col <= lastCol; col++) {
        const middle = grid.mapPosOf(row, col);
        if (boxMeets(middle, UNIT_WIDTH, UNIT_HEIGHT, area)) this.updateGreenInScreen(row, col, middle, closed);
      }
    }
    this.release();
    this.dotDecorations.sort();
  }

  /** Drops all that was not named since the last time. */
  release(): void {
    this.darkGrids.dropOthers();
    this.dotDecorations.dropOthers();
  }

  private updateGreenInScreen(row: number, col: number, { x, y }: Point, closed: readonly Area[]): void {
    const dark = darkPieceOf(closed, row, col);
    const key = dotKeyOf(row, col);
    if (dark) this.darkGrids.lay(key, { source: dark, x, y, anchorX: UNIT_WIDTH / 2, anchorY: UNIT_HEIGHT / 2 });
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
