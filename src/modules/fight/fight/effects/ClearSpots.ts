import type { Part } from '#engine/display/Part.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { sizeOf } from './floaters.ts';

interface Riser {
  readonly thing: Part;
  readonly from: Point;
  readonly width: number;
  readonly height: number;
}

const between = (most: number) => [0, most, -most];
/** How far from its point a thing may begin to rise, the nearest first. Further away it would be taken for another unit's. */
const asides = [...between(22), ...between(44).slice(1)]
  .flatMap((y) => between(30).map((x) => ({ x, y, far: Math.hypot(x, y) })))
  .sort((a, b) => a.far - b.far);
/** What a pixel further away may save, in square pixels that hide each other. */
const priceOfWay = 2;
/** So large is what has not loaded yet. */
const least = { width: 42, height: 25 };
/** Letters are that much lower than their line. */
const lineShare = 0.6;
/** What is in the air already soon rises slower: of its lead, this share is left when both can be read. */
const leadShare = 0.4;

/** Finds where numbers, pictures and words can rise so that none of them lies on another. */
export class ClearSpots {
  private risers: Riser[] = [];

  take(thing: Part, { x, y }: Point): Point {
    const size = sizeOf(thing);
    const [width, height] = [Math.max(size.width, least.width), Math.max(size.height, least.height) * lineShare];
    // What has half faded was read. A pooled thing rises anew.
    this.risers = this.risers.filter((other) => other.thing !== thing && other.thing.parent && other.thing.alpha > 0.5);
    let from = { x, y };
    let lowest = Number.POSITIVE_INFINITY;
    for (const aside of asides) {
      const spot = { x: x + aside.x, y: y + aside.y };
      const price = priceOfWay * aside.far + this.hiddenAt(spot, width, height);
      if (price < lowest) [from, lowest] = [spot, price];
    }
    this.risers.push({ thing, from, width, height });
    return from;
  }

  private hiddenAt({ x, y }: Point, width: number, height: number): number {
    let hidden = 0;
    for (const other of this.risers) {
      const otherY = other.from.y + leadShare * (other.thing.y - other.from.y);
      const across = (width + other.width) / 2 - Math.abs(x - other.from.x);
      const down = (height + other.height) / 2 - Math.abs(y - otherY);
      if (across > 0 && down > 0) hidden += across * down;
    }
    return hidden;
  }
}
