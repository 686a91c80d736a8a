import { type Cancel, clock } from '../clock.ts';

interface Runner {
  /** Milliseconds that pass at least before it advances again. */
  readonly interval: number;
  /** The time up to which it has advanced. */
  advancedTo: number;
  advance(milliseconds: number): void;
}

const runners = new Set<Runner>();
let stopFrames: Cancel | undefined;

function frame(): void {
  const now = clock.now();
  for (const runner of runners) {
    const passed = now - runner.advancedTo;
    if (passed < runner.interval) continue;
    runner.advancedTo = now;
    runner.advance(passed);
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
    runners.add(runner);
    stopFrames ??= clock.onFrame(frame);
  }
}
