/*
 * Checks where parts end up and when texts are painted, using real groups and labels. The layout
 * tests change a property and read the box straight after, without drawing, so reading must give
 * the current layout. The text tests draw the shared `stage` and watch `waitingLabels` and spies
 * on single methods. What they add to that stage they destroy at the end, so it doesn't reach the
 * next test.
 */
import { describe, expect, it, vi } from 'vitest';
import { Fill } from './Fill.ts';
import { Group } from './Group.ts';
import { Label } from './Label.ts';
import type { Part } from './Part.ts';
import { stage } from './Stage.ts';
import { waitingLabels } from './waitingLabels.ts';

const boxOf = (part: Part) => [part.x, part.y, part.width, part.height];

/**
 * Settings overwrite the 600 by 400, also with undefined: `width: undefined` makes the group fit
 * its children.
 */
function holder(settings: Partial<Group> & { width?: number; height?: number }, ...children: Part[]): Group {
  const group = Object.assign(new Group(), { width: 600, height: 400, ...settings });
  for (const child of children) group.add(child);
  return group;
}

const fill = (place: object) => Object.assign(new Fill(), place);

describe('placing by anchors', () => {
  // Far anchors count back from 600 by 400: 600 - 10 - 100 = 490. A centred height of 100 moved by
  // -50 starts at (400 - 100) / 2 - 50 = 100. With an anchor of 50%, x and y name the middle of
  // the part, so left 100 and width 50 read as 125.
  it.each([
    [{ left: 10, top: 20, width: 100, height: 50 }, [10, 20, 100, 50]],
    [{ right: 10, bottom: 20, width: 100, height: 50 }, [490, 330, 100, 50]],
    [{ left: 10, right: 30, top: 0, bottom: 0 }, [10, 0, 560, 400]],
    [{ centerX: 0, centerY: -50, width: '50%', height: 100 }, [150, 100, 300, 100]],
    [{ left: '25%', top: '10%', width: 10, height: 10 }, [150, 40, 10, 10]],
    [{ x: 7, y: 8, width: 10, height: 10 }, [7, 8, 10, 10]],
    [{ left: 100, top: 0, width: 50, height: 50, anchorX: '50%', anchorY: '50%' }, [125, 25, 50, 50]],
    [{ left: 0, right: 0, maxWidth: 200, width: '100%', height: 1 }, [0, 0, 200, 1]],
  ])('%o', (place, box) => {
    const part = fill(place);
    holder({}, part);
    expect(boxOf(part)).toEqual(box);
  });
});

it('fits a group round its children, also after one of them grew or moved', () => {
  const inner = fill({ left: 10, top: 10, width: 50, height: 20 });
  const group = holder({ width: undefined, height: undefined }, inner);
  expect([group.width, group.height]).toEqual([60, 30]);
  inner.width = 100;
  expect(group.width).toBe(110);
  // It lies within the 30 the other child already needs, so the height stays until it moves to 200
  // + 5.
  const loose = group.add(fill({ x: 0, y: 0, width: 5, height: 5 }));
  expect(group.height).toBe(30);
  loose.y = 200;
  expect(group.height).toBe(205);
});

describe('rows, columns and grids', () => {
  it('puts one behind the other, leaves hidden ones out and shares the rest', () => {
    const [first, hidden, last] = [
      fill({ width: 100, height: 40 }),
      fill({ width: 50, height: 10 }),
      fill({ width: 60, height: 20 }),
    ];
    // The three take 230 with their gaps, which leaves 370: the row starts at 185 and the last
    // child at 355. With one hidden, 430 is left and the start moves to 215.
    const row = holder({ flow: 'row', gap: 10, cross: 'center', align: 'center' }, first, hidden, last);
    expect(boxOf(last)).toEqual([355, 190, 60, 20]);
    hidden.visible = false;
    expect(boxOf(first)).toEqual([215, 180, 100, 40]);
    expect(boxOf(last)).toEqual([325, 190, 60, 20]);
    // All of the 430 goes into the only gap, beside its own 10, so the last child stands at 100 +
    // 440.
    row.align = 'between';
    expect([first.x, last.x]).toEqual([0, 540]);
  });

  it('stretches across the flow and fits round it', () => {
    const parts = [fill({ width: 30, height: 40 }), fill({ width: '100%', height: 10 })];
    const column = holder({ flow: 'column', gap: 4, padding: [1, 2, 3, 4], width: 200, height: undefined }, ...parts);
    expect(column.height).toBe(1 + 40 + 4 + 10 + 3);
    // Padding of 4 on the left and 2 on the right leaves 194 of 200; the top is 1 + 40 + 4.
    expect(boxOf(parts[1] as Part)).toEqual([4, 45, 194, 10]);
  });

  it('breaks a grid into as many columns as fit', () => {
    const cells = Array.from({ length: 5 }, () => fill({ width: 96, height: 50 }));
    // Three cells of 96 fit into 300 with their gaps, so the fifth is second in the second row, at
    // 100 and 50 + 10.
    const grid = holder({ flow: 'tile', gap: 4, gapY: 10, width: 300, height: undefined }, ...cells);
    expect(boxOf(cells[4] as Part)).toEqual([100, 60, 96, 50]);
    expect(grid.height).toBe(110);
  });
});

it('measures the innermost part a few times, however deep it lies', () => {
  const inner = new Label('one two three', 'lines');
  const measured = vi.spyOn(inner as unknown as { measureContent(): object }, 'measureContent');
  let outer: Part = inner;
  // If each group measured its child just twice, 24 levels would come to some 16 million calls.
  for (let depth = 0; depth < 24; depth++) {
    const group = Object.assign(new Group(), { flow: depth % 2 ? 'row' : 'column', cross: 'stretch' });
    group.add(outer);
    outer = group;
  }
  // Reading the height sets off the measuring, so it has to come before the calls are counted.
  expect(outer.height).toBeGreaterThan(0);
  expect(measured.mock.calls.length).toBeLessThan(10);
});

describe('texts', () => {
  it('wraps in the width that is left and makes room below', () => {
    const text = Object.assign(new Label('one two three four five six seven eight', 'lines'), { width: '100%' });
    const below = fill({ width: 10, height: 10 });
    holder({ flow: 'column', width: 100 }, text, below);
    expect(text.height).toBeGreaterThan(60);
    expect(below.y).toBe(text.height);
  });
});

it.each(['visible', 'covered'] as const)('a text that changed while hidden (%s) is painted when it shows', (how) => {
  const [group, label] = [stage.add(holder({})), new Label('Open')];
  group.add(label);
  const paint = vi.spyOn(label, 'textToPaint');
  // Hides the group either way: `visible` becomes false, or `covered` true. The opposite
  // assignment below shows it again.
  group[how] = how === 'covered';
  stage.draw();
  // A hidden text leaves the waiting ones without being painted, so showing it must bring the
  // painting about.
  expect([waitingLabels.has(label), paint.mock.calls.length]).toEqual([false, 0]);
  group[how] = how === 'visible';
  stage.draw();
  expect(paint).toHaveBeenCalledOnce();
  group.destroy();
});

it('a text that is written again as it stands is neither placed nor painted anew', () => {
  const label = stage.add(new Label());
  const write = (colour: string) => {
    // A new array each time, so the label has to compare what is in it, not the object.
    label.textFlow = [{ text: 'Level 7', colour }];
    return waitingLabels.has(label);
  };
  write('#2a8a4c');
  stage.draw();
  // The order matters: the first call must find the text as drawn, the second changes its colour.
  expect([write('#2a8a4c'), write('#c4301f')]).toEqual([false, true]);
  label.destroy();
});

it('a text that changes in a box of a given size is placed in it, and nothing beside it', () => {
  const label = Object.assign(new Label('7'), { width: 200, height: 30 });
  const neighbour = fill({ width: 10, height: 10 });
  const group = stage.add(holder({}, label, neighbour));
  stage.draw();
  // Taken after the first draw, so the old width is known and the spies see only what the new text
  // causes.
  const [short, paint, arrange] = [
    label.measure().width,
    vi.spyOn(label, 'textToPaint'),
    vi.spyOn(neighbour, 'arrange'),
  ];
  label.text = '7,000,000';
  stage.draw();
  expect(paint.mock.results[0]?.value.width).toBeGreaterThan(short);
  expect(label.measure().width).toBeGreaterThan(short);
  expect(arrange).not.toHaveBeenCalled();
  group.destroy();
});

it('a text that changed while hidden waits no more once it is gone', () => {
  const group = stage.add(holder({ visible: false }));
  const label = new Label('Open');
  group.add(label);
  // Drawn once before the change, so that only the new text can set the label waiting.
  stage.draw();
  label.text = 'Closed';
  label.removeFromParent();
  expect([...waitingLabels]).not.toContain(label);
  group.destroy();
});
