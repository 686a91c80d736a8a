import type { Part } from '#engine/display/Part.ts';
import { ObjectPool } from '#framework/kit/ObjectPool.ts';

/** The things of one pooled class that are in use, so that all of them can be reached, and given back at the end. */
export class LivePool<Thing extends Part & { release?(): void }> {
  readonly live = new Set<Thing>();
  private readonly type: new () => Thing;

  constructor(type: new () => Thing) {
    this.type = type;
  }

  pop(): Thing {
    const thing = ObjectPool.pop(this.type);
    this.live.add(thing);
    return thing;
  }

  /** What was given back already is left alone. */
  push(thing: Thing): void {
    if (!this.live.delete(thing)) return;
    thing.release?.();
    thing.removeFromParent();
    ObjectPool.push(thing);
  }

  /** Frees all of them, also those that rest. */
  dispose(): void {
    for (const thing of this.live) this.push(thing);
    ObjectPool.clearClass(this.type);
  }
}
