import type { Group } from './Group.ts';
import type { Part } from './Part.ts';

/** Letters and outlines reach a little out of their box. */
const margin = 30;

export interface Place {
  readonly x: number;
  readonly y: number;
}

/** From units of a part to those of the stage, and the stretch of the stage on which its contents are not cut off. */
interface Sight extends Place {
  readonly scaleX: number;
  readonly scaleY: number;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

const far = Number.POSITIVE_INFINITY;
const whole: Sight = { x: 0, y: 0, scaleX: 1, scaleY: 1, left: -far, top: -far, right: far, bottom: far };

/**
 * Finds out where parts stand on the stage and whether they can be seen. For one frame: what is known of a group serves all
 * that it holds.
 */
export class InSight {
  private readonly groups = new Map<Part, Sight | undefined>();

  /** Nothing if the part can't be seen, since something that holds it is hidden or cuts it off. */
  placeOf(part: Part): Place | undefined {
    const sight = part.visible && !part.covered ? this.around(part) : undefined;
    if (!sight) return undefined;
    const { left, top, right, bottom } = boxIn(sight, part, margin);
    const isSeen = right >= sight.left && bottom >= sight.top && left <= sight.right && top <= sight.bottom;
    return isSeen ? sight : undefined;
  }

  /** Whether it is hidden, by itself or by what holds it, and not just beyond an edge. */
  isHidden(part: Part): boolean {
    return !part.visible || part.covered || (part.parent !== undefined && !this.within(part.parent));
  }

  /** What holds for the contents of a group. */
  private within(group: Group): Sight | undefined {
    if (this.groups.has(group)) return this.groups.get(group);
    let sight = group.visible && !group.covered ? this.around(group) : undefined;
    if (sight && group.clip) {
      const { left, top, right, bottom } = boxIn(sight, group, 0);
      sight = {
        ...sight,
        left: Math.max(sight.left, left),
        top: Math.max(sight.top, top),
        right: Math.min(sight.right, right),
        bottom: Math.min(sight.bottom, bottom),
      };
    }
    this.groups.set(group, sight);
    return sight;
  }

  private around({ parent, node }: Part): Sight | undefined {
    const outer = parent ? this.within(parent) : whole;
    if (!outer) return undefined;
    const { position, pivot, scale } = node;
    const [scaleX, scaleY] = [outer.scaleX * scale.x, outer.scaleY * scale.y];
    return {
      ...outer,
      x: outer.x + position.x * outer.scaleX - pivot.x * scaleX,
      y: outer.y + position.y * outer.scaleY - pivot.y * scaleY,
      scaleX,
      scaleY,
    };
  }
}

/** The box of a part on the stage, with so much room round it. */
function boxIn({ x, y, scaleX, scaleY }: Sight, { width, height }: Part, room: number) {
  const [x1, x2] = [x - room * scaleX, x + (width + room) * scaleX];
  const [y1, y2] = [y - room * scaleY, y + (height + room) * scaleY];
  return { left: Math.min(x1, x2), right: Math.max(x1, x2), top: Math.min(y1, y2), bottom: Math.max(y1, y2) };
}
