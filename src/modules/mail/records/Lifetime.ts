import { clock } from '#engine/clock.ts';

/** How long the server keeps a mail or a report. It runs by the engine's clock: setting the device's does not end it. */
export class Lifetime {
  private readonly end: number;

  constructor(milliseconds = 0) {
    this.end = clock.now() + milliseconds;
  }

  /** Milliseconds. */
  get left(): number {
    return Math.max(0, Math.round(this.end - clock.now()));
  }
}
