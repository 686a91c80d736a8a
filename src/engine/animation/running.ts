import { type Cancel, clock } from '../clock.ts';

interface Runner {
  /** Milliseconds that pass at least before it advances again. */
  readonly interval: number;
  advance(milliseconds: number): void;
}

/** What moves, with the time up to which it has. */
const runners = new Map<Runner, number>();
let stopFrames: Cancel | undefined;

function frame(): void {
  const now = clock.now();
  // Not `for … of`, which makes a new array for each of them.
  runners.forEach((since, runner) => {
    if (now - since < runner.interval) return;
    runners.set(runner, now);
    runner.advance(now - since);
  });
  if (runners.size > 0) return;
  stopFrames?.();
  stopFrames = undefined;
}

/** Has it advance with every frame, or no longer. */
export function setRunning(runner: Runner, runs: boolean): void {
  if (!runs) runners.delete(runner);
  else if (!runners.has(runner)) {
    runners.set(runner, clock.now());
    stopFrames ??= clock.onFrame(frame);
  }
}
