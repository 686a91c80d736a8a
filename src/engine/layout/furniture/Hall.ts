import { Backdrop } from '../../controls/Backdrop.ts';
import { Group } from '../../display/Group.ts';
import { Image } from '../../display/Image.ts';
import type { Part } from '../../display/Part.ts';
import { Scroller } from '../../scroll/Scroller.ts';

/** Below the last row of a list that stands on the floor. */
const gap = 10;
/** On a tall page the picture grows this much beyond the free room: its lower part is floor, which rows may cover. */
const floorBelow = 1.25;

/** What the signs at the head of a hall take. */
const head = 66;
/** Who works there is not drawn smaller, and is left out where rows would hide more than his table. */
const [smallest, leastShown] = [0.78, 0.6];

/** Those who work in a hall, at their table. */
export class Workers extends Image {
  /** They stand before the rows, whose upper edge is at `foot`. Rows may hide the table from below. */
  workBefore(foot: number, width: number): void {
    const natural = this.measure();
    const scale = Math.max(smallest, Math.min((foot - head) / natural.height, (width - 20) / natural.width));
    const [wide, high] = [natural.width * scale, natural.height * scale];
    const isFree = natural.height > 0 && foot - head >= high * leastShown;
    if (isFree) this.arrange((width - wide) / 2, Math.max(head, foot - high), wide, high);
    else this.arrange(0, 0, 0, 0);
  }
}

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
    const rows = Math.max(...this.children.map(rowsIn));
    const free = this.open ? most : (height - rows) * floorBelow;
    for (const picture of this.children) {
      // Until its rows have come nobody knows how much room there is.
      if (picture instanceof Workers) picture.workBefore(rows > gap ? height - rows : 0, width);
      if (!(picture instanceof Backdrop)) continue;
      const natural = picture.measure();
      const whole = natural.width > 0 ? (width * natural.height) / natural.width : 0;
      picture.arrange(0, 0, width, Math.min(most, Math.max(whole, free)));
    }
  }
}
