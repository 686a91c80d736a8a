import type { Rect } from '#framework/kit/MathUtils.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { boxMeets } from './geometry.ts';

const { UNIT_WIDTH, UNIT_HEIGHT } = WorldConfig;

/** The blocks that a view meets, as the server wants them: "12,13". The text is made anew only when they change. */
export class BlocksInView {
  private readonly found: number[] = [];
  private count = 0;
  private hasChanged = false;
  private text = '';
  private readonly middle = { x: 0, y: 0 };

  /**
   * The blocks in view: those under the corners first, clockwise from the upper left one; then the others in rising
   * order.
   */
  of(view: Rect): string {
    const { grid } = WorldConfig;
    const upperLeft = grid.tileAt(view.x, view.y);
    const upperRight = grid.tileAt(view.x + view.width, view.y);
    const lowerRight = grid.tileAt(view.x + view.width, view.y + view.height);
    const lowerLeft = grid.tileAt(view.x, view.y + view.height);
    this.count = 0;
    this.note(upperLeft.row, upperLeft.col);
    this.note(upperRight.row, upperRight.col);
    this.note(lowerRight.row, lowerRight.col);
    this.note(lowerLeft.row, lowerLeft.col);

    const size = grid.blockRange;
    const firstCol = size * Math.floor((upperLeft.col - 1) / size);
    for (let row = size * Math.floor((upperRight.row - 1) / size); row < lowerLeft.row; row += size) {
      for (let col = firstCol; col < lowerRight.col; col += size) {
        this.middle.x = (grid.width + (col - row) * UNIT_WIDTH) / 2;
        this.middle.y = ((row + col + size) * UNIT_HEIGHT) / 2;
        if (boxMeets(this.middle, size * UNIT_WIDTH, size * UNIT_HEIGHT, view)) this.note(row + 1, col + 1);
      }
    }

    if (this.hasChanged || this.count < this.found.length) {
      this.found.length = this.count;
      this.text = this.found.join(',');
      this.hasChanged = false;
    }
    return this.text;
  }

  private note(row: number, col: number): void {
    const block = WorldConfig.getBlockIndex(row, col);
    const at = this.found.indexOf(block);
    if (at >= 0 && at < this.count) return;
    this.hasChanged ||= at !== this.count;
    this.found[this.count++] = block;
  }
}
