import { Backdrop } from '../../controls/Backdrop.ts';
import { Group } from '../../display/Group.ts';
import type { Part } from '../../display/Part.ts';
import { Scroller } from '../../scroll/Scroller.ts';

/** Below the last row of a list that stands on the floor. */
const gap = 10;
/** On a tall page the picture grows this much beyond the free room: its lower part is floor, which rows may cover. */
const floorBelow = 1.25;

/** How high the rows of a visible list are, of which the part holds one. */
function rowsIn(part: Part): number {
  if (!part.visible || !(part instanceof Group)) return 0;
  if (part instanceof Scroller) return part.contentHeight + gap;
  return Math.max(0, ...part.children.map(rowsIn));
}

/**
 * A room behind rows. Its picture reaches down to them, and no farther than its own height unless they are few: a larger one
 * would lose what hangs on the walls at its sides.
 */
export class Hall extends Group {
  /** How much of its foot is always covered. */
  rows = 0;
  /** Its rows leave the room between them to be seen. */
  open = false;

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    const most = height - this.rows;
    const free = this.open ? most : (height - Math.max(...this.children.map(rowsIn))) * floorBelow;
    for (const picture of this.children) {
      if (!(picture instanceof Backdrop)) continue;
      const natural = picture.measure();
      const whole = natural.width > 0 ? (width * natural.height) / natural.width : 0;
      picture.arrange(0, 0, width, Math.min(most, Math.max(whole, free)));
    }
  }
}
