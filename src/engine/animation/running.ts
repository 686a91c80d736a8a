import { type Cancel, clock } from '../clock.ts';

interface Runner {
  /** The time up to which it has advanced. */
  advancedTo: number;
  /** The time until which the animation need not advance again. */
  restsUntil: number;
  /** Milliseconds between two advances, at least. */
  readonly interval: number;
  /** Gives the milliseconds for which it can rest now. */
  advance(milliseconds: number): number;
}

const runners = new Set<Runner>();
let stopFrames: Cancel | undefined;
let lastFrame = 0;

/**
 * The last beat of `interval` within the next `milliseconds`. All that keep to it change in the same frames, so that between two
 * beats there may be nothing to draw.
 */
export const beatWithin = (milliseconds: number, interval: number): number =>
  Math.floor((clock.now() + milliseconds) / interval) * interval;

function frame(): void {
  const now = clock.now();
  lastFrame = now;
  for (const runner of runners) {
    if (now < runner.restsUntil) continue;
    // Whoever began in this very frame did so after `now` was read: a film has no pictures before its start.
    const passed = Math.max(0, now - runner.advancedTo);
    // Its next frame must not count the time before its start: that may be a long one.
    runner.advancedTo += passed;
    const { interval } = runner;
    const rest = Math.max(interval, runner.advance(passed));
    runner.restsUntil = interval > 0 ? beatWithin(rest, interval) : now + rest;
  }
  if (runners.size > 0) return;
  stopFrames?.();
  stopFrames = undefined;
}

/** Has it advance with every frame, or no longer. */
export function setRunning(runner: Runner, runs: boolean): void {
  if (!runs) runners.delete(runner);
  else if (!runners.has(runner)) {
    runner.advancedTo = clock.now();
    runner.restsUntil = 0;
    runners.add(runner);
    stopFrames ??= clock.onFrame(frame);
  }
}

/** Ends its rest, because something else is to happen. Gives the milliseconds that it has slept through. */
export function wake(runner: Runner): number {
  runner.restsUntil = 0;
  if (!runners.has(runner) || runner.advancedTo >= lastFrame) return 0;
  const slept = lastFrame - runner.advancedTo;
  runner.advancedTo = lastFrame;
  return slept;
}

/** Only tests end a run without leaving the page: what still runs then would keep all that it belongs to. */
export const endRunning = (): void => runners.clear();
