import type { Group } from '../../../../engine/display/Group.ts';
import type { Part } from '../../../../engine/display/Part.ts';

/** All that stands on the ground. What stands further down the map is drawn over what stands above it. */
export class Standing {
  /** The line of the map on which each stands. */
  private readonly feet = new Map<Part, number>();
  private readonly walkers = new Set<Part>();

  constructor(private readonly layer: Group) {}

  add<Thing extends Part>(thing: Thing, foot: number): Thing {
    this.feet.set(thing, foot);
    const at = this.layer.children.findIndex((other) => this.footOf(other) > foot);
    return this.layer.add(thing, at < 0 ? undefined : at);
  }

  /** One who moves: where he stands is asked again and again. */
  addWalker<Thing extends Part>(walker: Thing, foot: number): Thing {
    this.walkers.add(walker);
    return this.add(walker, foot);
  }

  remove(thing: Part): void {
    this.feet.delete(thing);
    this.walkers.delete(thing);
    thing.destroy();
  }

  private footOf(thing: Part): number {
    return this.feet.get(thing) ?? 0;
  }

  /** Who has walked past something now stands before or behind it. */
  order(): void {
    const { children } = this.layer;
    for (const walker of this.walkers) {
      const foot = walker.y;
      this.feet.set(walker, foot);
      const from = children.indexOf(walker);
      let at = from;
      while (at > 0 && this.footOf(children[at - 1] as Part) > foot) at--;
      while (at < children.length - 1 && this.footOf(children[at + 1] as Part) < foot) at++;
      if (at !== from) this.layer.add(walker, at);
    }
  }
}
