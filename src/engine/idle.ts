import { curtain } from './display/Curtain.ts';
import { stage } from './display/Stage.ts';
import { Log } from './Log.ts';
import { resources } from './resource/ResourceManager.ts';

const jobs: (() => unknown)[] = [];
/** Lists of files that are still being loaded. */
let lists = 0;

/** Whatever moves under a finger must not wait, not even for a picture on its way to the graphics card. */
const isBusy = () => resources.isBusy || stage.touches.isDown;

/** True when nothing is left that could be done ahead. */
export const isAllDoneAhead = (): boolean => jobs.length === 0 && lists === 0;

/**
 * Does a short piece of work when the browser has nothing else to do and all pictures are there, one after the other: what a
 * screen that opens would have to wait for otherwise. It may never run: whoever needs the result works it out if it is missing.
 * A job that gives true has more to do, and is called again.
 */
export function whenIdle(job: () => unknown): void {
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
  if (isBusy()) {
    setTimeout(askForTime, 200);
    return;
  }
  let hasMore: unknown;
  try {
    hasMore = resources.forLater(() => jobs[0]?.());
  } catch (error) {
    Log.error('Work ahead of its time failed:', error);
  }
  if (hasMore !== true) jobs.shift();
  if (jobs.length > 0) askForTime();
}

/** Loads files one after the other while no screen waits for others. That needs an idle line, not an idle browser. */
export async function loadWhenIdle(sources: readonly string[]): Promise<void> {
  if (typeof document === 'undefined') return;
  lists++;
  for (const source of sources) {
    do await new Promise((done) => setTimeout(done, 500));
    while (isBusy() || curtain.isDropped);
    await resources.forLater(() => resources.load(source));
  }
  lists--;
}
