import { clock } from '#engine/clock.ts';

/** Milliseconds. Calls of a one-second timer come a frame early or late. */
const least = 900;

/**
 * Keeps requests that a one-second timer sends to one a second each: after a pause such a timer is called in every frame
 * until it has caught up.
 *
 *     if (model.isFinished(queue) && this.pace.isDue(queue)) this.finish(queue);
 */
export class Pace {
  private readonly sent = new Map<unknown, number>();

  /** True if the request has not been sent within this second. Then it counts as sent. */
  isDue(request: unknown): boolean {
    const now = clock.now();
    if (now - (this.sent.get(request) ?? Number.NEGATIVE_INFINITY) < least) return false;
    this.sent.set(request, now);
    return true;
  }
}
