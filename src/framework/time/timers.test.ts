import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { forgetInstances } from '../kit/BaseClass.ts';
import { DelayOptManager } from './DelayOptManager.ts';
import { FrameDelay } from './FrameDelay.ts';
import { TimerManager } from './TimerManager.ts';

let timers: TimerManager;
let calls: unknown[];
let stop: (() => void)[];
const note = (name: unknown) => () => void calls.push(name);

/** One frame, so many milliseconds after the last one. */
function frame(milliseconds = 16): void {
  clock.advance(milliseconds);
}

beforeEach(() => {
  stop = [clock.takeOver()];
  forgetInstances();
  timers = TimerManager.getInstance();
  stop.push(clock.onFrame(() => timers.onEnterFrame()));
  calls = [];
});
afterEach(() => {
  for (const each of stop) each();
});

test('a timer is called so many times, then its completion once', () => {
  const owner = { name: 'o' };
  function tick(this: unknown, elapsed: number): void {
    calls.push([this, elapsed]);
  }
  const handle = timers.doTimer(1000, 2, tick, owner, note('done'));
  for (let at = 0; at < 5; at++) frame(500);
  expect(calls).toEqual([[owner, 1000], [owner, 1000], 'done']);
  expect([timers.isExistsByHandler(handle), timers.count()]).toEqual([false, 0]);
});

test('lateness is caught up with one call a frame', () => {
  timers.doTimer(1000, 0, (elapsed) => calls.push([clock.now(), elapsed]), undefined);
  frame(3500);
  for (let at = 0; at < 32; at++) frame();
  expect(calls).toEqual([
    [3500, 3500],
    [3516, 16],
    [3532, 16],
    [4012, 480],
  ]);
});

test('frames are counted, a fraction up to the next whole one', () => {
  timers.doFrame(1.5, 1, note('one and a half'), undefined);
  timers.doFrame(0, 2, note('zero'), undefined);
  new FrameDelay().delayCall(3, note('delayed'), undefined);
  const seen = [1, 2, 3, 4].map(() => {
    calls = [];
    frame();
    return calls;
  });
  expect(seen).toEqual([['zero'], ['zero', 'one and a half'], ['delayed'], []]);
});

test('the newest is called first, and what a call starts or removes counts at once', () => {
  const removed = note('removed');
  const again = note('started');
  timers.doFrame(1, 0, removed, undefined);
  timers.doFrame(
    1,
    1,
    () => {
      calls.push('first');
      timers.remove(removed, undefined);
      timers.doFrame(0, 1, again, undefined);
    },
    undefined,
  );
  frame();
  expect(calls).toEqual(['first']);
  frame();
  expect(calls).toEqual(['first', 'started']);
});

test('a timer that removes itself on its last call still completes', () => {
  const last = () => timers.remove(last, undefined);
  timers.doFrame(1, 1, last, undefined, note('done'));
  frame();
  expect(calls).toEqual(['done']);
});

test('starting a timer again replaces it; its old handle reaches nothing', () => {
  const tick = note('tick');
  const old = timers.doTimer(100, 1, tick, undefined, note('never'));
  frame(60);
  const fresh = timers.doTimer(100, 1, tick, undefined);
  timers.removeByHandler(old);
  expect([timers.isExistsByHandler(old), timers.isExistsByHandler(fresh)]).toEqual([false, true]);
  frame(60);
  expect(calls).toEqual([]);
  // Refused, so the running one stays.
  expect([timers.doTimer(-1, 1, tick, undefined), timers.doTimer(1, -1, tick, undefined)]).toEqual([
    undefined,
    undefined,
  ]);
  expect(timers.isExists(tick, undefined)).toBe(true);
  frame(60);
  expect(calls).toEqual(['tick']);
});

test("an owner's timers are removed together", () => {
  const [mine, other] = [{}, {}];
  for (const owner of [mine, other]) timers.doFrame(1, 0, note(owner), owner);
  timers.doFrame(1, 0, note('second'), mine);
  timers.removeAll(mine);
  frame();
  expect(calls).toEqual([other]);
  expect(calls[0]).toBe(other);
});

test('a failing function or completion is logged and stops neither the timer nor the others', () => {
  const logged: unknown[] = [];
  stop.push(Log.listen(({ values }) => logged.push(values[0])));
  const fail = () => {
    throw new Error('broken');
  };
  timers.doFrame(1, 0, note('other'), undefined);
  timers.doFrame(1, 2, fail, new FrameDelay(), fail, undefined);
  for (let at = 0; at < 3; at++) frame();
  expect(calls).toEqual(['other', 'other', 'other']);
  expect(logged).toEqual([
    'A timer of FrameDelay failed:',
    'A timer of FrameDelay failed:',
    'A timer of nobody failed:',
  ]);
  expect(timers.count()).toBe(1);
});

test('deferred work stops after two milliseconds of a frame', () => {
  const queue = DelayOptManager.getInstance();
  const owner = {};
  let now = 0;
  const { now: real } = clock;
  clock.now = () => now;
  stop.push(() => {
    clock.now = real;
  });
  const work = (cost: number) => {
    now += cost;
    calls.push(cost);
  };
  const unwanted = note('unwanted');
  for (const cost of [1, 1, 1, 5, 1]) {
    queue.addDelayOptFunction(owner, work, cost, note('after'));
    queue.addDelayOptFunction(owner, unwanted);
  }
  queue.delDelayOptFunction(owner, unwanted);
  const seen = [1, 2, 3, 4].map(() => {
    calls = [];
    timers.onEnterFrame();
    return calls.filter((each) => each !== 'after');
  });
  expect(seen).toEqual([[1, 1, 1], [5], [1], []]);
});
