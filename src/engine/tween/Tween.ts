import { beatWithin } from '../animation/running.ts';
import { type Cancel, clock } from '../clock.ts';
import { Part } from '../display/Part.ts';
import { Log } from '../Log.ts';
import { Timeline } from './Timeline.ts';

export interface TweenOptions {
  /** Begins anew at the end, with the values that the target had at first. */
  readonly loop?: boolean;
  /** Called after each frame in which the tween moved on. */
  readonly onChange?: () => void;
  /** Milliseconds between two changes, for what moves slowly and all the time. */
  readonly interval?: number;
}

/** In the order in which they were started. What has ended leaves after the frame. */
let tweens: Tween[] = [];
let stopFrames: Cancel | undefined;
let allPaused = false;

function frame(): void {
  const now = clock.now();
  // What is started here waits for the next frame, or two tweens could start each other without end.
  const present = allPaused ? 0 : tweens.length;
  for (let at = 0; at < present; at++) tweens[at]?.tick(now);
  tweens = tweens.filter((tween) => tween.running);
  if (tweens.length > 0) return;
  stopFrames?.();
  stopFrames = undefined;
}

/**
 * Moves any numbers of an object, step after step, from the next frame on:
 * `Tween.get(box, { loop: true }).to({ x: 10, alpha: 1 }, 300, Ease.quadOut).wait(50).call(this.done, this)`.
 */
export class Tween extends Timeline {
  private readonly onChange: (() => void) | undefined;
  private readonly interval: number;
  private restsUntil = 0;
  private seenAt = clock.now();

  private constructor(target: object, { loop = false, onChange, interval = 0 }: TweenOptions) {
    super(target, loop);
    this.onChange = onChange;
    this.interval = interval;
  }

  static get(target: object, options: TweenOptions = {}): Tween {
    const tween = new Tween(target, options);
    tweens.push(tween);
    stopFrames ??= clock.onFrame(frame);
    return tween;
  }

  /** Stops all tweens of the target where they are. What they still had to call is not called. */
  static remove(target: object): void {
    for (const tween of Tween.of(target)) tween.remove();
  }

  static removeAll(): void {
    for (const tween of tweens) tween.remove();
  }

  static pause(target: object): void {
    for (const tween of Tween.of(target)) tween.pause();
  }

  static resume(target: object): void {
    for (const tween of Tween.of(target)) tween.resume();
  }

  /** Everything stands still, also what is started meanwhile, until `resumeAll`. */
  static pauseAll(): void {
    allPaused = true;
  }

  static resumeAll(): void {
    allPaused = false;
    for (const tween of tweens) tween.seenAt = clock.now();
  }

  /** The running tweens of one target, or all. */
  static of(target?: object): Tween[] {
    return tweens.filter((tween) => tween.running && (!target || tween.target === target));
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
    this.seenAt = clock.now();
  }

  remove(): void {
    this.running = false;
  }

  /**
   * What pulses or swings without end need not do so off the stage or below a screen that covers it. It makes up for the time
   * afterwards. What was destroyed has to end here.
   */
  private get isUnseen(): boolean {
    const { target } = this;
    if (!this.loop || !this.isSilent || this.onChange || !(target instanceof Part)) return false;
    return !(target.onStage && target.isSeen) && !target.node.destroyed;
  }

  /** The time has moved on to `now`. */
  tick(now: number): void {
    if (!this.running || this.paused || now < this.restsUntil || this.isUnseen) return;
    if (this.interval > 0) this.restsUntil = beatWithin(this.interval, this.interval);
    const elapsed = now - this.seenAt;
    this.seenAt = now;
    try {
      if (this.advance(elapsed)) this.onChange?.();
    } catch (error) {
      Log.error('A tween failed and was stopped:', error);
      this.running = false;
    }
  }
}
