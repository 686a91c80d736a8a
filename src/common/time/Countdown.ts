import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import { TimerManager } from '#framework/time/TimerManager.ts';

/**
 * A time that runs down. The server sends seconds left, which count from the moment they arrive: so a model keeps a
 * countdown instead of the number, and whoever asks gets what is left by now.
 *
 *     this.rest = new Countdown(body.cd);
 *     if (this.rest.left > 0) ...
 */
export class Countdown {
  /** When it is over, by the client's clock in milliseconds. 0 without seconds: a model may be made while that clock is still ahead. */
  readonly end: number;

  constructor(seconds: number | null | undefined) {
    this.end = seconds ? clock.date() + seconds * 1000 : 0;
  }

  /** Whole seconds, 0 when it is over. */
  get left(): number {
    return Math.max(0, Math.ceil((this.end - clock.date()) / 1000));
  }

  get millisecondsLeft(): number {
    return Math.max(0, this.end - clock.date());
  }
}

/** Finer than a second, so that no second is left out when a frame comes late. */
const interval = 200;

/** Shows one countdown. Make one for each label, and give it another countdown when the row shows another thing. */
export class Ticker {
  private countdown: Countdown | undefined;
  private shown = -1;

  /**
   * @param part while it is on the stage the time is shown
   * @param show called at once and then with every second that has passed
   * @param over called when the time runs out before the eyes of the player
   */
  constructor(
    private readonly part: Part,
    private readonly show: (left: number) => void,
    private readonly over?: () => void,
  ) {
    part.on('added', this.resume, this).on('removed', this.pause, this);
  }

  /** Without a countdown it stops and leaves the label as it is. */
  start(countdown: Countdown | undefined): void {
    this.countdown = countdown;
    this.shown = -1;
    this.resume();
  }

  stop(): void {
    this.start(undefined);
  }

  private pause(): void {
    TimerManager.getInstance().remove(this.tick, this);
  }

  private resume(): void {
    if (this.countdown) this.update();
    if (!this.countdown || !this.part.onStage || this.shown <= 0) this.pause();
    else if (!TimerManager.getInstance().isExists(this.tick, this))
      TimerManager.getInstance().doTimer(interval, 0, this.tick, this);
  }

  private tick(): void {
    this.update();
    if (this.shown > 0) return;
    this.pause();
    this.over?.();
  }

  private update(): void {
    const left = this.countdown?.left ?? 0;
    if (left === this.shown) return;
    this.shown = left;
    this.show(left);
  }
}
