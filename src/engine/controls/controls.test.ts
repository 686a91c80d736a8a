import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { clock } from '../clock.ts';
import { Group } from '../display/Group.ts';
import { Label } from '../display/Label.ts';
import type { Part } from '../display/Part.ts';
import { stage } from '../display/Stage.ts';
import { Log } from '../Log.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Scroller } from '../scroll/Scroller.ts';
import { Button } from './Button.ts';
import { Control } from './Control.ts';
import { ProgressBar } from './ProgressBar.ts';
import { RadioGroup } from './RadioGroup.ts';
import { Slider } from './Slider.ts';
import { CheckBox, Switch, ToggleButton } from './Toggle.ts';

let restore: (() => void)[] = [];
beforeAll(() => {
  // Only sizes: pictures are not what is tested here.
  resources.loader.fetch = async () => new Response('');
  const picture = { file: 'kit', at: [0, 0, 48, 48] } as const;
  resources.addConfig({
    groups: {},
    files: { kit: { kind: 'image', url: 'kit' } },
    pictures: { 'ui/knob': picture, missing: picture },
  });
});
beforeEach(() => {
  restore = [clock.takeOver(), Log.listen(() => undefined)];
});
afterEach(() => {
  stage.removeAll();
  for (const each of restore) each();
});

const on = <Kind extends Part>(part: Kind, place: Partial<Record<keyof Kind, unknown>>, holder: Group = stage): Kind =>
  holder.add(Object.assign(part, place));
const tap = (x: number, y: number) => {
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
};
const heard = (part: Part, type: 'tap' | 'change' | 'changeEnd' | 'tapDisabled') => {
  const listener = vi.fn();
  part.on(type, listener);
  return listener;
};

describe('a button', () => {
  it('taps with a sound, and not when the finger leaves it', () => {
    const button = on(new Button(), { left: 100, top: 100, width: 120, height: 50, colour: 'blue', label: 'Go' });
    const taps = heard(button, 'tap');
    const sound = vi.fn();
    Control.tapSound = sound;
    stage.touches.begin(110, 110);
    expect(button.pressed).toBe(true);
    stage.touches.end(400, 400);
    expect([button.pressed, taps.mock.calls.length]).toEqual([false, 0]);
    tap(110, 110);
    expect([taps.mock.calls.length, sound.mock.calls.length]).toEqual([1, 1]);
    Control.tapSound = undefined;
  });

  it('that is not enabled keeps the tap from itself and from the row that holds it', () => {
    const row = on(new Group(), { left: 0, top: 0, width: 500, height: 100 });
    const button = on(new Button(), { left: 0, top: 0, width: 100, height: 60, enabled: false }, row);
    const [taps, rowTaps, refusals] = [heard(button, 'tap'), heard(row, 'tap'), heard(button, 'tapDisabled')];
    tap(10, 10);
    expect([taps, rowTaps, refusals].map((each) => each.mock.calls.length)).toEqual([0, 0, 1]);
  });

  it('can be hit on 56 x 56 even if it is smaller', () => {
    const taps = heard(on(new Button(), { left: 100, top: 100, width: 40, height: 40 }), 'tap');
    for (const [x, y] of [
      [93, 93],
      [147, 147],
      [91, 120],
      [120, 149],
    ] as const)
      tap(x, y);
    expect(taps).toHaveBeenCalledTimes(2);
  });
});

describe('what is on or off', () => {
  it.each([CheckBox, Switch, ToggleButton])('%o changes with a tap anywhere on it', (Kind) => {
    const toggle = on(new Kind(), { left: 0, top: 0, width: 500, height: 76 });
    const changes = heard(toggle, 'change');
    tap(300, 70);
    expect([toggle.selected, changes.mock.calls.length]).toEqual([true, 1]);
    toggle.selected = false;
    expect(changes).toHaveBeenCalledTimes(1);
  });

  it('one of a radio group stays chosen', () => {
    const boxes = [0, 60, 120].map((top) => on(new CheckBox(), { left: 0, top, width: 100, height: 60 }));
    const group = new RadioGroup(...boxes);
    const chosen = vi.fn();
    group.on('change', chosen);
    tap(10, 130);
    tap(10, 130);
    expect(chosen.mock.calls).toEqual([[2]]);
    expect(boxes.map((box) => box.selected)).toEqual([false, false, true]);
  });
});

describe('a slider', () => {
  const slider = (settings: Partial<Slider>) =>
    on(new Slider(), { left: 100, top: 100, width: 200, height: 48, ...settings });

  it('follows the finger in steps, also beside it, and tells the end once', () => {
    const part = slider({ maximum: 50, step: 5 });
    const [changes, ends] = [heard(part, 'change'), heard(part, 'changeEnd')];
    stage.touches.begin(200, 120);
    expect(part.value).toBe(25);
    stage.touches.move(204, 300);
    stage.touches.move(900, 300);
    stage.touches.end(900, 300);
    stage.touches.move(100, 120);
    expect([part.value, changes.mock.calls.length, ends.mock.calls.length]).toEqual([50, 2, 1]);
  });

  it('keeps a list that holds it from scrolling', () => {
    const view = on(new Scroller(), { left: 0, top: 0, width: 400, height: 300 });
    view.add(Object.assign(new Group(), { left: 0, top: 0, width: 400, height: 2000 }));
    const part = on(new Slider(), { left: 100, top: 100, width: 200, height: 48 }, view);
    stage.touches.begin(110, 120);
    stage.touches.move(150, 20);
    stage.touches.move(200, 10);
    stage.touches.end(200, 10);
    expect([view.scrollY, part.value]).toEqual([0, 50]);
  });

  it('may be set by its own change handler', () => {
    const part = slider({ maximum: 10 });
    part.on('change', () => {
      part.value = Math.max(3, part.value);
    });
    tap(110, 120);
    expect(part.value).toBe(3);
  });

  it.each([
    [{ maximum: 0 }, 0],
    [{ minimum: 1, maximum: 1 }, 1],
    [{ minimum: 0.1, maximum: 0.7, step: 0.1 }, 0.4],
    [{ value: 150, maximum: 200 }, 100],
  ])('%o gives %d in its middle', (settings, value) => {
    const part = slider(settings);
    tap(200, 120);
    expect(part.value).toBe(value);
  });
});

describe('a progress bar', () => {
  const fill = (bar: ProgressBar) => bar.children[1] as Part;

  it.each([
    [0, 0, 0],
    [1, 22, 1],
    [50, 150, 1],
    [900, 300, 1],
  ])('at %d percent is %d wide', (value, width, alpha) => {
    const bar = on(new ProgressBar(), { left: 0, top: 0, width: 300, value });
    expect([bar.height, fill(bar).width, fill(bar).alpha]).toEqual([26, width, alpha]);
  });

  it('shades its words only while it is gold, and below them', () => {
    const bar = on(new ProgressBar(), { left: 0, top: 0, width: 300, label: '5/9', colour: 'gold' });
    const [, , shade, words] = bar.children;
    expect([shade?.visible, words]).toEqual([true, expect.any(Label)]);
    bar.colour = 'red';
    expect(shade?.visible).toBe(false);
  });

  it('runs to a new value in 400 ms, but at once where it can not be seen', () => {
    const bar = on(new ProgressBar(), { left: 0, top: 0, width: 300, value: 10 });
    bar.value = 100;
    clock.advance(16);
    clock.advance(200);
    expect(fill(bar).width).toBeGreaterThan(30);
    expect(fill(bar).width).toBeLessThan(300);
    clock.advance(200);
    expect(fill(bar).width).toBe(300);
    stage.remove(bar);
    bar.value = 50;
    stage.add(bar);
    expect(fill(bar).width).toBe(150);
  });
});
