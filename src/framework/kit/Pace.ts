import { clock } from '#engine/clock.ts';
import type { ServerRequest } from './ServerRequest.ts';

/** Milliseconds between two equal requests. Calls of a one-second timer come a frame early or late. */
const least = 900;
const longest = 60_000;

/** When a request that the client repeats by itself may be sent again. */
export class Pace {
  /** The last one sent. */
  request: ServerRequest | undefined;
  private next = Number.NEGATIVE_INFINITY;
  private rest = least;

  /** True if the request may be sent now. Then it counts as sent. */
  takeTurn(): boolean {
    if (this.request?.waiting || clock.now() < this.next) return false;
    this.next = clock.now() + least;
    return true;
  }

  accepted(): void {
    this.rest = least;
  }

  /** A first refusal is often one that came a little too early. */
  refused(): void {
    this.next = clock.now() + this.rest;
    this.rest = Math.min(longest, 2 * this.rest);
  }
}
