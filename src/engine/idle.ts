import { curtain } from './display/Curtain.ts';
import { Log } from './Log.ts';
import { resources } from './resource/ResourceManager.ts';

const jobs: (() => void)[] = [];

/**
 * Does a short piece of work when the browser has nothing else to do and all pictures are there, one after the other: what a
 * screen that opens would have to wait for otherwise. It may never run: whoever needs the result works it out if it is missing.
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
  if (resources.isBusy) {
    setTimeout(askForTime, 200);
    return;
  }
  try {
    jobs[0]?.();
  } catch (error) {
    Log.error('Work ahead of its time failed:', error);
  }
  jobs.shift();
  if (jobs.length > 0) askForTime();
}

/** Loads files one after the other while no screen waits for others. That needs an idle line, not an idle browser. */
export function loadWhenIdle([source, ...others]: readonly string[]): void {
  if (source === undefined || typeof document === 'undefined') return;
  setTimeout(async () => {
    const waits = resources.isBusy || curtain.isDropped;
    if (!waits) await resources.load(source);
    loadWhenIdle(waits ? [source, ...others] : others);
  }, 500);
}
