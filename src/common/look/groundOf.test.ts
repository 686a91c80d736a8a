/*
 * Checks which ground is found behind a small part, by placing it at five spots of one window and
 * comparing the answer.
 */
import { expect, test } from 'vitest';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { groundOf } from './groundOf.ts';

/** A window with a dark panel in its upper half, beside which everything else stands. */
function screen() {
  const holder = Object.assign(new Group(), { width: 400, height: 400 });
  const add = (x: number, y: number, width: number, height: number, frame: string, group = holder) =>
    group.add(Object.assign(new Image(frame), { x, y, width, height }));
  // Spans x 50 to 350. Its frame is added as its first child, the only one that groundOf looks at
  // within a group.
  const page = holder.add(Object.assign(new Group(), { x: 50, width: 300, height: 400 }));
  add(0, 0, 300, 400, 'ui/dialog', page);
  add(100, 0, 200, 200, 'ui/panel-dark');
  holder.add(Object.assign(new Fill(), { x: 100, y: 300, width: 100, height: 100 }));
  return holder;
}

test.each([
  ['on silk', 200, 250, 'silk'],
  ['over a picture', 120, 320, undefined],
  ['on the dark panel', 200, 100, 'night'],
  ['beside the panel', 60, 100, 'silk'],
  ['beside the window', 10, 100, undefined],
])('what stands %s', (_, x, y, ground) => {
  // Added last, so that all else lies below it. Its middle decides: placed at 120, 320 it is
  // tested at 130, 330, which the fill covers.
  const part = screen().add(Object.assign(new Fill(), { x, y, width: 20, height: 20 }));
  expect(groundOf(part)).toBe(ground);
});
