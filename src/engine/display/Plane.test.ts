import { expect, test, vi } from 'vitest';
import { Fill } from './Fill.ts';
import { Group } from './Group.ts';
import { Plane } from './Plane.ts';
import { stage } from './Stage.ts';

const fills = (holder: Group, props: object = {}) =>
  Array.from({ length: 5 }, () => holder.add(Object.assign(new Fill(), { width: 10 }, props)));

test('hiding a part outside the layout arranges none of its siblings', () => {
  const [hidden, sibling] = fills(new Group(), { inLayout: false });
  sibling.settle();
  const arranged = vi.spyOn(sibling, 'arrange');
  hidden.visible = false;
  expect([sibling.x, arranged.mock.calls]).toEqual([0, []]);
});

test('on a plane only the part that has changed is arranged', () => {
  const [changed, gone, sibling] = fills(new Group().add(new Plane()));
  sibling.settle();
  const arranged = vi.spyOn(sibling, 'arrange');
  gone.destroy();
  changed.width = 30;
  expect([changed.width, sibling.width, arranged.mock.calls]).toEqual([30, 10, []]);
});

test('what comes onto a plane is arranged before the next frame, and nothing that holds the plane', () => {
  const holder = stage.add(new Group());
  const plane = holder.add(new Plane());
  stage.draw();
  const arranged = vi.spyOn(holder, 'arrange');
  const [part] = fills(plane);
  const placed = vi.spyOn(part, 'arrange');
  stage.draw();
  expect([arranged.mock.calls.length, placed.mock.calls.length]).toEqual([0, 1]);
  holder.destroy();
});

test('children are drawn in the order of their depths, equal ones as before', () => {
  const plane = new Plane();
  const parts = fills(plane);
  for (const [at, y] of [3, 1, 3, 0, 2].entries()) parts[at].y = y;
  plane.sortByDepth(({ y }) => y);
  expect(plane.children.map((part) => parts.indexOf(part as Fill))).toEqual([3, 1, 4, 0, 2]);
  expect(plane.children.every(({ node }, at) => plane.node.children[at] === node)).toBe(true);
});
