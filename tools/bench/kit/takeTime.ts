import { clock } from '#engine/clock.ts';

/**
 * From now on the bench moves the time. It goes on from where it is: began it anew, all that rests until a certain moment would stand
 * still for as long as the page was open.
 */
export function takeTime(date = Date.now()): void {
  const now = clock.now();
  clock.takeOver(date - now);
  clock.advance(now);
}
