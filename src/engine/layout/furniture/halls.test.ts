import { expect, test, vi } from 'vitest';
import { assign } from '../../assign.ts';
import { Backdrop } from '../../controls/Backdrop.ts';
import { Group } from '../../display/Group.ts';
import { Scroller } from '../../scroll/Scroller.ts';
import { Hall, Workers } from './Hall.ts';

test.each([
  ['many rows', 700, 560],
  ['few rows', 350, 675],
  ['no rows', 0, 740],
])('the picture of a hall with %s is cut at its sides only if there would be a gap', (_many, rows, height) => {
  vi.spyOn(Backdrop.prototype, 'measure').mockReturnValue({ width: 846, height: 840 });
  const hall = assign(new Hall(), { width: 564, height: 900, rows: 160 });
  const picture = hall.add(assign(new Backdrop(), { above: 0 }));
  const list = hall.add(assign(new Scroller(new Group()), { left: 10, right: 10, top: 0, bottom: 10 }));
  list.add(assign(new Group(), { width: 100, height: rows }));
  expect(picture.height).toBe(height);
});

test.each([
  ['no rows yet', 0, 0, 0],
  ['few rows', 300, 172, 418],
  ['many rows, which hide the foot of their table', 580, 66, 312],
  ['so many that their faces would be hidden', 680, 0, 0],
])('those who work in a hall with %s stand free', (_rows, rows, top, high) => {
  vi.spyOn(Workers.prototype, 'measure').mockReturnValue({ width: 520, height: 400 });
  const hall = assign(new Hall(), { width: 564, height: 900, rows: 160 });
  const workers = hall.add(new Workers());
  const list = hall.add(assign(new Scroller(new Group()), { left: 10, right: 10, top: 0, bottom: 10 }));
  list.add(assign(new Group(), { width: 100, height: rows }));
  expect([Math.round(workers.y), Math.round(workers.height)]).toEqual([top, high]);
});
