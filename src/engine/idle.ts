import { Log } from './Log.ts';

const jobs: (() => void)[] = [];

/**
 * Does a short piece of work when the browser has nothing else to do, one after the other: what a screen that opens would
 * have to wait for otherwise. It may never run, so whoever needs the result must be able to work it out by himself.
 */
export function whenIdle(job: () => void): void {
  if (typeof document === 'undefined') return;
  jobs.push(job);
  if (jobs.length === 1) askForTime();
}

function askForTime(): void {
  // Safari lacks it.
  if (typeof requestIdleCallback === 'undefined') setTimeout(runNext, 500);
  else requestIdleCallback(runNext);
}

function runNext(): void {
  try {
    jobs[0]?.();
  } catch (error) {
    Log.error('Work ahead of its time failed:', error);
  }
  jobs.shift();
  if (jobs.length > 0) askForTime();
}
