import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { clock } from '../clock.ts';
import { Fill } from '../display/Fill.ts';
import { Stage } from '../display/Stage.ts';
import { Axis } from './Axis.ts';
import { Scroller } from './Scroller.ts';

let giveBack: () => void;
let stage: Stage;
let events: string[];

beforeEach(() => {
  giveBack = clock.takeOver();
  stage = new Stage();
  events = [];
});
afterEach(() => {
  stage.removeAll();
  giveBack();
});

const fill = (width: number, height: number) => Object.assign(new Fill(), { width, height });

/** 400 wide and 300 high, in the upper left corner of the stage. */
function scroller(settings: Partial<Scroller> = {}, contents = fill(400, 1000)): Scroller {
  const made = stage.add(Object.assign(new Scroller(), { width: 400, height: 300 }, settings));
  made.add(contents).on('tap', () => events.push('tap'));
  made.on('scrollEnd', () => events.push(`end ${made.scrollY}`));
  return made;
}

type Point = readonly [x: number, y: number];

function drag([fromX, fromY]: Point, [toX, toY]: Point, time = 100): void {
  stage.touches.begin(fromX, fromY);
  for (let step = 1; step <= 10; step++) {
    clock.advance(time / 10);
    stage.touches.move(fromX + ((toX - fromX) * step) / 10, fromY + ((toY - fromY) * step) / 10);
  }
}

function swipe(from: Point, to: Point, time?: number): void {
  drag(from, to, time);
  stage.touches.end(...to);
}

const pass = (time: number) => {
  for (let spent = 0; spent < time; spent += 16) clock.advance(16);
};

describe('a finger', () => {
  it('taps what it pressed unless it moves on', () => {
    const list = scroller();
    swipe([10, 10], [10, 4]);
    expect([...events, list.scrollY]).toEqual(['tap', 0]);
    swipe([10, 200], [10, 100], 1000);
    expect([...events, list.scrollY]).toEqual(['tap', 'end 90', 90]);
  });

  it('throws the contents; the end is told when they are at rest', () => {
    const list = scroller();
    swipe([10, 250], [10, 150]);
    expect([list.moving, ...events]).toEqual([true]);
    pass(3000);
    expect(list.scrollY).toBeGreaterThan(300);
    expect([list.moving, ...events]).toEqual([false, `end ${list.scrollY}`]);
    expect(Number.isInteger(list.scrollY)).toBe(true);
  });

  it('only stops contents that glide', () => {
    const list = scroller();
    swipe([10, 250], [10, 150]);
    pass(100);
    const { scrollY } = list;
    stage.touches.begin(10, 10);
    pass(100);
    stage.touches.end(10, 10);
    expect([list.scrollY, ...events]).toEqual([Math.round(scrollY), `end ${list.scrollY}`]);
  });

  it('may leave the scroller and still moves it', () => {
    const list = scroller({ throws: false });
    swipe([10, 290], [500, -400], 5000);
    expect(list.scrollY).toBeGreaterThan(600);
  });

  it.each([
    [{}, 20, 80],
    [{ bounces: false }, 0, 0],
  ])('pulls contents over their end, from where they come back: %o', (settings, least, most) => {
    const list = scroller(settings);
    drag([10, 10], [10, 160], 1000);
    expect(-list.scrollY).toBeGreaterThanOrEqual(least);
    expect(-list.scrollY).toBeLessThanOrEqual(most);
    stage.touches.end(10, 160);
    pass(1000);
    expect([list.scrollY, ...events]).toEqual([0, 'end 0']);
  });

  it('may be taken away by the device', () => {
    const list = scroller();
    drag([10, 10], [10, 160], 1000);
    stage.touches.cancel(0);
    pass(1000);
    expect([list.scrollY, ...events]).toEqual([0, 'end 0']);
  });

  it('may come down again although nobody heard that it was lifted', () => {
    const list = scroller();
    drag([10, 200], [10, 100], 1000);
    swipe([10, 10], [10, 10], 1000);
    expect([list.moving, ...events]).toEqual([false, 'end 90']);
    swipe([10, 10], [10, 10], 1000);
    expect(events).toEqual(['end 90', 'tap']);
  });

  it.each([
    ['the first', [0, 1], 40, []],
    ['the second', [1, 0], 40, []],
    ['only the first', [0], 40, ['tap']],
    ['only the second', [1], 40, ['tap']],
    ['neither', [], 0, ['tap', 'tap']],
  ])('moves the contents and taps nothing if it goes on beside another one: %s', (_, moving, scrolled, taps) => {
    const list = scroller({ throws: false });
    for (const finger of [0, 1]) stage.touches.begin(50 + 100 * finger, 200, finger);
    for (const finger of [0, 1]) stage.touches.move(50 + 100 * finger, 195, finger);
    for (const finger of moving) for (const y of [180, 140]) stage.touches.move(50 + 100 * finger, y, finger);
    expect(list.scrollY).toBe(scrolled);
    for (const finger of [0, 1]) stage.touches.end(50 + 100 * finger, moving.includes(finger) ? 140 : 195, finger);
    expect(events.filter((event) => event === 'tap')).toEqual(taps);
  });

  it('does not move contents that fit, unless they are there to be pulled', () => {
    const list = scroller({}, fill(400, 100));
    drag([10, 200], [10, 100]);
    expect(list.scrollY).toBe(0);
    stage.touches.end(10, 100);
    list.pullsAlways = true;
    drag([10, 200], [10, 100]);
    expect(list.scrollY).toBeGreaterThan(10);
  });

  it('moves the scroller of its direction where one stands in the other', () => {
    const inner = Object.assign(new Scroller(), { width: 400, height: 100, direction: 'horizontal' } as const);
    inner.add(fill(900, 100));
    const outer = scroller({ flow: 'column' }, inner as never);
    outer.add(fill(400, 900));
    swipe([300, 50], [200, 60]);
    expect([inner.scrollX > 0, outer.scrollY]).toEqual([true, 0]);
    inner.stop();
    swipe([300, 90], [290, 10]);
    expect(outer.scrollY).toBeGreaterThan(0);
    expect(inner.moving).toBe(false);
  });
});

describe('a position', () => {
  it('is kept within the contents, also when those shrink', () => {
    const contents = fill(400, 1000);
    const list = scroller({}, contents);
    list.scrollY = 5000;
    expect([list.scrollY, list.mostY]).toEqual([700, 700]);
    contents.height = 500;
    expect([list.scrollY, contents.parent?.y]).toEqual([200, -200]);
  });

  it('can be set before the scroller stands on the stage', () => {
    const list = new Scroller();
    list.scrollY = 300;
    list.add(fill(400, 1000));
    list.settle();
    stage.add(Object.assign(list, { width: 400, height: 300 }));
    expect(list.scrollY).toBe(300);
  });

  it('is reached by a glide, which can be stopped', () => {
    const list = scroller();
    list.glideTo({ y: 500 });
    pass(100);
    expect(list.scrollY).toBeGreaterThan(50);
    pass(1500);
    expect([list.scrollY, ...events]).toEqual([500, 'end 500']);
    list.glideTo({ y: 0 });
    pass(100);
    list.stop();
    const { scrollY } = list;
    pass(500);
    expect([list.scrollY, events.length]).toEqual([scrollY, 2]);
  });

  it('follows the wheel of a mouse, in the innermost scroller that can still move that way', () => {
    const inner = Object.assign(new Scroller(), { width: 400, height: 100 });
    const row = inner.add(Object.assign(new Scroller(), { width: 400, height: 150, direction: 'horizontal' } as const));
    row.add(fill(900, 150));
    const outer = scroller({ flow: 'column' }, inner as never);
    const below = outer.add(fill(400, 220));
    const turn = () => {
      stage.touches.wheel(10, 10, 0, 100);
      pass(1500);
      return [row.scrollX, inner.scrollY, outer.scrollY];
    };
    expect(turn()).toEqual([0, 50, 0]);
    expect(turn()).toEqual([0, 50, 20]);
    below.removeFromParent();
    expect(turn()).toEqual([100, 50, 0]);
  });
});

it('does nothing more once it is gone', () => {
  const list = scroller();
  swipe([10, 250], [10, 150]);
  list.destroy();
  pass(500);
  list.scrollY = 10;
  list.glideTo({ y: 20 });
  list.stop();
  expect([list.height, ...events]).toEqual([300]);
});

it('ends a throw at the same place whatever the frame rate', () => {
  const thrown = (frame: number) => {
    const axis = Object.assign(new Axis(), { view: 300, content: 5000 });
    axis.throw(2);
    while (axis.step(frame));
    return axis.position;
  };
  expect(Math.abs(thrown(7) - thrown(50))).toBeLessThanOrEqual(2);
  expect(thrown(16)).toBeGreaterThan(600);
});

it('jumps on both axes with one event, and ends a throw without losing the finger', () => {
  const map = scroller({ direction: 'both' }, fill(2000, 2000));
  map.on('scroll', () => events.push(`at ${map.scrollX} ${map.scrollY}`));
  map.jumpTo(500, 600);
  expect(events).toEqual(['at 500 600']);

  drag([200, 250], [200, 150]);
  map.stopThrow();
  const held = map.scrollY;
  stage.touches.move(200, 140);
  expect(map.scrollY).toBe(held + 10);
  stage.touches.end(200, 140);
  map.stopThrow();
  pass(500);
  expect(events.at(-1)).toBe(`end ${held + 10}`);
});
