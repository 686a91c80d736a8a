import { isAllDoneAhead } from '#engine/idle.ts';
import { resources } from '#engine/resource/ResourceManager.ts';

/**
 * Waits until nothing is loaded, made or painted ahead any more: it would be counted to whatever is measured beside it. A busy
 * browser would never get to it, so it gets its time at once.
 */
export async function settled(): Promise<void> {
  globalThis.requestIdleCallback = (job) => setTimeout(job);
  do await new Promise((done) => setTimeout(done, 100));
  while (!isAllDoneAhead());
  await resources.idle();
}
