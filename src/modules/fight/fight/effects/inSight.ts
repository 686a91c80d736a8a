import type { Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { foot, head } from '../scene/Camera.ts';
import { sizeOf } from './floaters.ts';

/** The field may grow a little until the next frame. */
const rim = 8;

/** What can be read on a layer of the field, from its upper left to its lower right. */
export type Room = readonly [Point, Point];

/** `field` is the window on the field: as high as the screen, but on a desktop not as wide. */
export function roomOn(layer: Part, field: Part): Room {
  const { y } = toStage(field);
  const right = App.StageUtils.getWidth() - rim;
  return [toLocal(layer, rim, y + head), toLocal(layer, right, y + field.height - foot)];
}

/** The place nearest to `at` where all of such a length can be seen; the middle where there is no room. */
const held = (at: number, length: number, from: number, to: number): number =>
  length > to - from ? (from + to) / 2 : Math.max(from + length / 2, Math.min(to - length / 2, at));

/** Where a thing that wishes to stand at a point can be read as a whole. */
export function inSight(thing: Part, { x, y }: Point, [from, to]: Room): Point {
  const { width, height } = sizeOf(thing);
  return { x: held(x, width * thing.scale, from.x, to.x), y: held(y, height * thing.scale, from.y, to.y) };
}
