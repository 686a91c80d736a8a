import { type Cancel, clock } from '../clock.ts';

/** Milliseconds until a file tries whether the server can be reached again: each time twice as many, up to the second. */
const [shortest, longest] = [1000, 15_000];

/** Files without an answer wait here until the server can be reached again. One of them tries it now and then, for all. */
export class Outage {
  /** How often the server has answered so far. */
  answers = 0;
  private readonly waiting: (() => void)[] = [];
  private pause = shortest;
  private stopTimer: Cancel | undefined;

  /** Resolves when it is time to ask again. */
  wait(): Promise<void> {
    this.stopTimer ??= clock.after(this.pause, () => {
      this.stopTimer = undefined;
      this.pause = Math.min(2 * this.pause, longest);
      this.waiting.shift()?.();
    });
    return new Promise((askAgain) => this.waiting.push(askAgain));
  }

  answered(): void {
    this.answers++;
    this.end();
  }

  /** The server is likely to answer again: all ask. */
  end(): void {
    this.stopTimer?.();
    this.stopTimer = undefined;
    this.pause = shortest;
    for (const askAgain of this.waiting.splice(0)) askAgain();
  }
}
