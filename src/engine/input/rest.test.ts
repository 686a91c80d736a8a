import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '../clock.ts';
import { Button } from '../controls/Button.ts';
import { Stage } from '../display/Stage.ts';
import { letRest, restFromNow, takeEachTap } from './rest.ts';

afterEach(() => vi.unstubAllGlobals());

/** A stage with two buttons, and a finger on its canvas. */
function table() {
  vi.stubGlobal('addEventListener', () => undefined);
  const stage = new Stage();
  const canvas = Object.assign(new EventTarget(), {
    style: {},
    getBoundingClientRect: () => ({ left: 0, top: 0, width: stage.width, height: stage.height }),
  });
  (stage as unknown as { listen(canvas: EventTarget): void }).listen(canvas);
  const taps: string[] = [];
  const [use, buy] = ['use', 'buy'].map((name, at) => {
    const button = stage.add(Object.assign(new Button(), { left: 0, top: 100 * at, width: 200, height: 80 }));
    button.on('tap', () => taps.push(name));
    return button;
  }) as [Button, Button];
  const finger = (type: 'pointerdown' | 'pointerup', at: Button) =>
    canvas.dispatchEvent(Object.assign(new Event(type), { clientX: 50, clientY: at.y + 40, pointerId: 1, button: 0 }));
  const tap = (at: Button) => finger('pointerdown', at) && finger('pointerup', at);
  return { stage, use, buy, taps, finger, tap };
}

it('a rest in one spot takes no other one back', () => {
  const restore = clock.takeOver();
  const { stage, use, taps, tap } = table();
  letRest(stage, 800);
  letRest(stage, 300, { x: 0, y: 0 });
  clock.advance(400);
  tap(use);
  expect(taps).toEqual([]);
  restore();
});

it('what rests takes no finger and lets none through, nor one that was there before', () => {
  const restore = clock.takeOver();
  const { stage, use, buy, taps, finger, tap } = table();
  finger('pointerdown', buy);
  letRest(buy, 1000);
  finger('pointerup', buy);
  tap(buy);
  tap(use);
  expect(taps).toEqual(['use']);
  clock.advance(1000);
  tap(buy);
  letRest(stage);
  tap(use);
  clock.advance(500);
  tap(use);
  expect(taps).toEqual(['use', 'buy', 'use']);
  // A window that has waited for its pictures: the player sees it only now.
  letRest(stage);
  clock.advance(400);
  restFromNow();
  clock.advance(400);
  tap(buy);
  clock.advance(100);
  tap(use);
  expect(taps).toEqual(['use', 'buy', 'use', 'use']);
  restore();
});

it.each([{ price: { icon: '', amount: 120 } }, { label: 'Buy 6/10' }, { does: 'buy' }])(
  'a button takes no second tap for what it has turned to: %j',
  (other) => {
    const restore = clock.takeOver();
    const { use, buy, taps, tap } = table();
    use.label = 'Use 5/10';
    tap(use);
    // It only counts on.
    use.label = 'Use 6/10';
    tap(use);
    for (const button of [use, buy]) Object.assign(button, other);
    tap(use);
    tap(buy);
    clock.advance(500);
    tap(use);
    expect(taps).toEqual(['use', 'use', 'buy', 'use']);
    restore();
  },
);

it('nor for the next one, which costs more', () => {
  const restore = clock.takeOver();
  const { buy, taps, tap } = table();
  for (const amount of [120, 120, 140]) {
    buy.price = { icon: '', amount };
    tap(buy);
  }
  expect(taps).toEqual(['buy', 'buy']);
  restore();
});

it('nor does one that has come to stand where another was tapped', () => {
  const restore = clock.takeOver();
  const { use, buy, taps, tap } = table();
  buy.top = 0;
  buy.visible = false;
  tap(use);
  use.visible = false;
  buy.visible = true;
  tap(buy);
  clock.advance(500);
  tap(buy);
  expect(taps).toEqual(['use', 'buy']);
  restore();
});

it('but each time where it only goes on', () => {
  const restore = clock.takeOver();
  const { stage, use, buy, taps, tap } = table();
  takeEachTap(use);
  for (const part of [stage, use]) letRest(part, 300, { x: 50, y: 40 });
  tap(use);
  letRest(stage);
  tap(use);
  tap(buy);
  expect(taps).toEqual(['use']);
  restore();
});

it('but at once where he has chosen something else meanwhile', () => {
  const restore = clock.takeOver();
  const { use, buy, taps, tap } = table();
  tap(use);
  tap(buy);
  use.label = 'Buy';
  tap(use);
  expect(taps).toEqual(['use', 'buy', 'use']);
  restore();
});
