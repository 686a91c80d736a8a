/*
 * Checks tweens against a clock that the tests move by hand, so every expected value follows from
 * the milliseconds given to `clock.advance`. Each test builds chains with `Tween.get`, advances
 * the clock and then looks at the target, at the calls made or at the log. The list of tweens and
 * the pause of all are shared by the whole module, so whatever a test leaves behind has to be
 * cleared before the next one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock.ts';
import { Log, type LogEntry } from '../Log.ts';
import { Ease } from './Ease.ts';
import { Tween } from './Tween.ts';

let giveBack: () => void;
let silence: () => void;
let logged: LogEntry[];

beforeEach(() => {
  giveBack = clock.takeOver();
  logged = [];
  silence = Log.listen((entry) => logged.push(entry));
});

// Removing only marks the tweens as ended; they leave the list in a frame, so the clock moves by 0
// before it is given back. A pause of all would otherwise last into the next test.
afterEach(() => {
  Tween.removeAll();
  Tween.resumeAll();
  clock.advance(0);
  giveBack();
  silence();
});

test('steps follow one another, several in one long frame, and end with exact values', () => {
  const box = { x: 0, alpha: 1 };
  const order: string[] = [];
  Tween.get(box)
    .to({ x: 0.3 }, 300)
    .call((name: string) => order.push(`${name} at ${box.x}`), undefined, 'moved')
    .wait(100)
    .to({ alpha: 0, x: 10 }, 100, Ease.quadIn)
    .call(() => order.push('gone'));
  clock.advance(100);
  expect(box.x).toBeCloseTo(0.1);
  clock.advance(350);
  expect(order).toEqual(['moved at 0.3']);
  // Of the 450 ms so far, 300 went to the first move and 100 to the wait. The 50 left are half of
  // the last move, and quadIn makes a quarter of the way from 0.5.
  expect(box).toEqual({ x: 0.3 + 9.7 * 0.25, alpha: 0.75 });
  clock.advance(10_000);
  expect(box).toEqual({ x: 10, alpha: 0 });
  expect(order).toEqual(['moved at 0.3', 'gone']);
  expect(Tween.of()).toEqual([]);
});

test('a loop returns to the first values and leaves out the rounds of a long pause', () => {
  const reel = { y: 5, alpha: 1 };
  const round = vi.fn();
  Tween.get(reel, { loop: true }).to({ y: 105 }, 100).call(round).to({ alpha: 0 }, 100);
  clock.advance(250);
  // A round takes 200 ms, so 50 are left for the second: y is halfway from 5 to 105, and alpha is
  // back at 1.
  expect(reel).toEqual({ y: 55, alpha: 1 });
  clock.advance(200 * 1e6);
  expect(reel).toEqual({ y: 55, alpha: 1 });
  expect(round.mock.calls.length).toBeLessThan(4);
});

test('a loop without duration does not hang', () => {
  const round = vi.fn();
  Tween.get({}, { loop: true }).call(round);
  clock.advance(10);
  clock.advance(10);
  // A round of no length ends the frame's work, so the call comes once per frame.
  expect(round).toHaveBeenCalledTimes(2);
});

test('a first set applies at once, so that nothing flashes', () => {
  const card = { scale: 1 };
  Tween.get(card).set({ scale: 0.8 }).to({ scale: 1 }, 100);
  expect(card.scale).toBe(0.8);
  clock.advance(50);
  expect(card.scale).toBeCloseTo(0.9);
});

test('one tween, those of a target, or all stand still, however long no frame is drawn', () => {
  const [one, other] = [{ x: 0 }, { x: 0 }];
  const first = Tween.get(one).to({ x: 100 }, 100);
  Tween.get(other).to({ x: 100 }, 100);
  const places = () => [one.x, other.x];
  first.pause();
  clock.advance(10);
  expect(places()).toEqual([0, 10]);
  first.resume();
  Tween.pause(other);
  clock.advance(10);
  expect(places()).toEqual([10, 10]);
  Tween.resume(other);
  Tween.pauseAll();
  clock.advance(1000);
  // Resuming sets the time last seen to now, so the 1000 ms are not made up for.
  Tween.resumeAll();
  clock.advance(10);
  expect(places()).toEqual([20, 20]);
});

test('nothing more happens to a target that was freed or whose tweens were removed, not even in the same frame', () => {
  const changed = vi.fn();
  const late = vi.fn();
  const freed = { x: 0, node: { destroyed: false } };
  const removed = { x: 0 };
  const free = () => {
    freed.node.destroyed = true;
  };
  Tween.get(freed, { onChange: changed }).call(free).to({ x: 9 }).call(late);
  Tween.get(removed, { onChange: changed })
    .call(() => Tween.remove(removed))
    .to({ x: 9 })
    .call(late);
  // The moves to 9 take no time and would fall due in this very frame.
  clock.advance(100);
  expect([freed.x, removed.x]).toEqual([0, 0]);
  expect(changed).not.toHaveBeenCalled();
  expect(late).not.toHaveBeenCalled();
  expect(Tween.of()).toEqual([]);
});

test('a failing call is logged and keeps neither its own chain nor others from going on', () => {
  const [one, other] = [{ x: 0 }, { x: 0 }];
  Tween.get(one)
    .call(() => {
      throw new Error('broken');
    })
    .to({ x: 1 });
  Tween.get(other).to({ x: 1 });
  clock.advance(1);
  expect([one.x, other.x]).toEqual([1, 1]);
  expect(logged).toHaveLength(1);
});

test('a misspelt property is logged', () => {
  Tween.get({ x: 0 }).to({ X: 1 });
  expect(logged[0]?.values).toContain('X');
});

// The third frame, at 48 ms, passes the end at 40 and still reports; the two after it find no
// tween.
test('the change callback hears each frame, the last one included', () => {
  const heard: number[] = [];
  const bar = { value: 0 };
  Tween.get(bar, { onChange: () => heard.push(bar.value) }).to({ value: 4 }, 40);
  for (let frame = 0; frame < 5; frame++) clock.advance(16);
  expect(heard).toEqual([1.6, 3.2, 4]);
});

test('with an interval it changes on the common beats only, and loses no time', () => {
  const sign = { x: 0 };
  // Starts the tween between two beats. The frame at 110 then makes up for the 60 ms since 50,
  // from 20 to 80.
  clock.advance(30);
  Tween.get(sign, { loop: true, interval: 50 }).to({ x: 1000 }, 1000);
  const seen: number[] = [];
  for (let frame = 0; frame < 8; frame++) {
    clock.advance(20);
    seen.push(Math.round(sign.x));
  }
  // At 50, 70, 90 and so on: beats are at 50, 100 and 150.
  expect(seen).toEqual([20, 20, 20, 80, 80, 120, 120, 120]);
});

test('easings start at 0, end at 1 and run as their names say', () => {
  for (const [name, ease] of Object.entries(Ease)) {
    expect(ease(0), name).toBeCloseTo(0, 2);
    expect(ease(1), name).toBeCloseTo(1, 10);
    if (name.endsWith('InOut')) expect(ease(0.5), name).toBeCloseTo(0.5, 10);
  }
  expect(Ease.quintIn(0.5)).toBe(1 / 32);
  expect(Ease.quintOut(0.5)).toBe(31 / 32);
  expect(Ease.backOut(0.6)).toBeGreaterThan(1);
  // 0.5 lies in the second hop: 7.5625 * (0.125 / 2.75) ** 2 is 0.015625, on top of 0.75.
  expect(Ease.bounceOut(0.5)).toBeCloseTo(0.765625);
  expect(Ease.elasticOut(0.1)).toBeCloseTo(1.25);
});
