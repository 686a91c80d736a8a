/*
 * Checks arrangeNames with plain objects in place of boats, each of which records whether its name
 * is shown and how far it was moved.
 */
import { expect, test } from 'vitest';
import { arrangeNames } from './names.ts';

const boat = (x: number, y: number) => {
  const name = { visible: true, by: 0 };
  return {
    middle: { x, y },
    nameWidth: 120,
    labName: name,
    moveName: (by: number) => void Object.assign(name, { by }),
  };
};

// Half a name is 60, so in a view from 10 to 590 its middle must lie between 70 and 530: 40 moves
// by 30 and 560 by -30. The name of `behind` sits at 1180 - 105 = 1075, within 88 of the own hull
// at 1000. `besideOwn` clears that hull by height, but is 90 across and 5 down from the own name,
// under the limits of 120 and 30.
test('names stay in the view, and go where they would lie over another boat, its name or the own one', () => {
  const own = boat(300, 1000);
  const others = { free: boat(40, 600), behind: boat(300, 1180), besideOwn: boat(390, 1005), beyond: boat(560, 300) };
  arrangeNames([own, ...Object.values(others)], own, 10, 590);
  expect(Object.values(others).map(({ labName: { visible, by } }) => visible && by)).toEqual([30, false, false, -30]);
});
