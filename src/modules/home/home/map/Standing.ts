import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';

/** Half the width of somebody who walks. */
const reach = 25;

/** The line of the map on which something stands, and what it covers from side to side. */
interface Stand {
  readonly foot: number;
  readonly left: number;
  readonly right: number;
}

/** All that stands on the ground. What stands further down the map is drawn over what stands above it. */
export class Standing {
  private readonly things = new Map<Part, Stand>();
  private readonly walkers = new Set<Part>();

  constructor(private readonly layer: Group) {}

  /** Adds a thing that stays where it is: `foot` is the line on which it stands, and from `x` on it covers `width`. */
  add<Thing extends Part>(thing: Thing, foot: number, x: number, width: number): Thing {
    const at = this.indexFor(foot);
    this.things.set(thing, { foot, left: x, right: x + width });
    return this.layer.add(thing, at);
  }

  addWalker<Thing extends Part>(walker: Thing, foot: number): Thing {
    this.walkers.add(walker);
    return this.layer.add(walker, this.indexFor(foot));
  }

  remove(thing: Part): void {
    this.things.delete(thing);
    this.walkers.delete(thing);
    thing.destroy();
  }

  private indexFor(foot: number): number {
    const { children } = this.layer;
    const at = children.findIndex((other) => (this.things.get(other)?.foot ?? 0) > foot);
    return at < 0 ? children.length : at;
  }

  /**
   * Who has walked past something now stands before or behind it. Who covers nothing of it keeps his place: each change
   * has all that is on the map put together anew.
   */
  order(): void {
    if (!this.layer.isSeen) return;
    const { children } = this.layer;
    for (const walker of this.walkers) {
      const { x, y } = walker;
      const from = children.indexOf(walker);
      const isWrong = children.some((other, at) => {
        const thing = this.things.get(other);
        if (!thing || thing.left > x + reach || thing.right < x - reach) return false;
        return at < from ? thing.foot > y : thing.foot < y;
      });
      if (!isWrong) continue;
      const at = this.indexFor(y);
      this.layer.add(walker, at > from ? at - 1 : at);
    }
  }
}
