import { assign } from '#engine/assign.ts';
import type { ProgressBar } from '#engine/controls/ProgressBar.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';

/** Milliseconds in which a whole bar fills. */
const whole = 1000;
/** Milliseconds of the shortest run. */
const shortest = 200;
/** Milliseconds before the next fill. */
const rest = 10;

/** A level that needs nothing has no row in its table: its bar is full. */
export function showExp(bar: ProgressBar, exp: number, needed: number): void {
  assign(bar, needed > 0 ? { maximum: needed, value: exp } : { maximum: 1, value: 1 });
}

/** Lets a gain run into the bar, and fills it `fills` times at most. When the bar is full, `levelUp` sets it for the next level. */
export function runExp(bar: ProgressBar, gain: number, fills: number, levelUp: () => void): void {
  const { value, maximum } = bar;
  const target = Math.min(maximum, value + gain);
  tweenOf(bar)
    .to({ value: target }, Math.max(shortest, ((target - value) / maximum) * whole))
    .wait(rest)
    .call(() => {
      if (target < maximum) return;
      levelUp();
      if (fills > 1) runExp(bar, gain - (maximum - value), fills - 1, levelUp);
    });
}
