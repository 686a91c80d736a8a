import type { Point } from '#framework/kit/MathUtils.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import type { MapLook } from '../tables/rows.ts';
import { DotBase } from './DotBase.ts';

/** A sprite whose picture comes from a row of a table. Without its record or its row it draws nothing. */
export abstract class DotOfRow<Row extends MapLook> extends DotBase {
  protected abstract rowOf(dot: ViewDotMsg): Row | undefined;

  /** Draws all but the picture: plates, flags, effects. */
  protected abstract drawPieces(dot: ViewDotMsg, row: Row, x: number, y: number): void;

  protected placeOf(dot: ViewDotMsg): Point {
    return dot.getMapPos();
  }

  override updateView(): void {
    const dot = this.getViewDotMsg();
    const row = dot && this.rowOf(dot);
    if (!dot || !row) return;
    const { x, y } = this.placeOf(dot);
    this.setDotImgData(row.icon, x, y, row.anchorx, row.anchory);
    this.drawPieces(dot, row, x, y);
  }
}
