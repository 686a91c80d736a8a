import type { Part } from '#engine/display/Part.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { sizeOf } from './floaters.ts';
import { clearest, hiddenBy, moved, waysTo } from './spots.ts';

interface Riser {
  readonly thing: Part;
  readonly from: Point;
  readonly width: number;
  readonly height: number;
}

/** From its point to where a thing may begin to rise. Further away it would be taken for another unit's. */
const ways = waysTo([0, 15, -15, 30, -30, 45, -45], [0, 22, -22, 33, 44, -44, 55]);
/** So far it rises before it fades. */
const rise = 40;
/** So large is what has not loaded yet. */
const least = { width: 42, height: 25 };
/** Letters are that much lower than their line. */
const lineShare = 0.6;
/** What is in the air already soon rises slower: of its lead, this share is left when both can be read. */
const leadShare = 0.4;

const boxOf = ({ thing, from, width, height }: Riser): Rect => {
  const y = from.y + leadShare * (thing.y - from.y);
  return { x: from.x - width / 2, y: y - height / 2, width, height };
};

/** Finds where numbers, pictures and words can rise so that none of them lies on another, or on a face. */
export class ClearSpots {
  private risers: Riser[] = [];

  take(thing: Part, { x, y }: Point, faces: readonly Rect[]): Point {
    const size = sizeOf(thing);
    const [width, height] = [Math.max(size.width, least.width), Math.max(size.height, least.height) * lineShare];
    // What has half faded was read. A pooled thing rises anew.
    this.risers = this.risers.filter((other) => other.thing !== thing && other.thing.parent && other.thing.alpha > 0.5);
    const box = { x: x - width / 2, y: y - height / 2, width, height };
    const path = { ...box, y: box.y - rise, height: height + rise };
    const others = this.risers.map(boxOf);
    const way = clearest(ways, (tried) => ({
      faces: hiddenBy(moved(path, tried), faces),
      others: hiddenBy(moved(box, tried), others),
    }));
    const from = { x: x + way.x, y: y + way.y };
    this.risers.push({ thing, from, width, height });
    return from;
  }
}
