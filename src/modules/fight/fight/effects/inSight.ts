import type { Part } from '#engine/display/Part.ts';
import { toLocal } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { foot, head } from '../scene/Camera.ts';
import { sizeOf } from './floaters.ts';

/** The field may grow a little until the next frame. */
const rim = 8;

/** What can be seen of a layer of the field, from its upper left to its lower right. */
export type Sight = readonly [Point, Point];

export function sightOn(layer: Part): Sight {
  const [width, height] = [App.StageUtils.getWidth(), App.StageUtils.getHeight()];
  return [toLocal(layer, rim, head), toLocal(layer, width - rim, height - foot)];
}

/** The place nearest to `at` where all of such a length can be seen; the middle where there is no room. */
const held = (at: number, length: number, from: number, to: number): number =>
  length > to - from ? (from + to) / 2 : Math.max(from + length / 2, Math.min(to - length / 2, at));

/** Where a thing that wishes to stand at a point can be read as a whole. */
export function inSight(thing: Part, { x, y }: Point, [from, to]: Sight): Point {
  const { width, height } = sizeOf(thing);
  return { x: held(x, width * thing.scale, from.x, to.x), y: held(y, height * thing.scale, from.y, to.y) };
}
