import { Group } from './Group.ts';
import type { Part } from './Part.ts';

/** Letters and outlines reach a little out of their box. */
const margin = 30;

export interface Place {
  readonly x: number;
  readonly y: number;
}

/** Where a part stands on the stage; nothing if it can't be seen, since something that holds it is hidden or cuts it off. */
export function placeInSight(part: Part): Place | undefined {
  // First, because hidden texts are asked about in every frame.
  for (let at: Part | undefined = part; at; at = at.parent) if (!at.visible || at.covered) return undefined;
  let [x, y] = [0, 0];
  let [left, top, right, bottom] = [-margin, -margin, part.width + margin, part.height + margin];
  for (let at: Part | undefined = part; at; at = at.parent) {
    const isCut = at !== part && at instanceof Group && at.clip;
    if (isCut && (right < 0 || bottom < 0 || left > at.width || top > at.height)) return undefined;
    const { position, pivot, scale } = at.node;
    const across = (from: number) => (from - pivot.x) * scale.x + position.x;
    const down = (from: number) => (from - pivot.y) * scale.y + position.y;
    [x, left, right] = [across(x), across(left), across(right)];
    [y, top, bottom] = [down(y), down(top), down(bottom)];
    if (left > right) [left, right] = [right, left];
    if (top > bottom) [top, bottom] = [bottom, top];
  }
  return { x, y };
}
