import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import { typeName } from '../kit/typeName.ts';
import type { TimerArguments, TimerFunction, TimerHandler } from './TimerHandler.ts';

/**
 * The game's timers. They are called from the frame event, at most once a frame; one that has fallen behind is called in
 * each of the next frames until it has caught up. There is one timer for a function and its owner: starting it again
 * replaces the running one.
 */
export class TimerManager extends BaseClass {
  /** The newest last. */
  private _handlers: TimerHandler[] = [];
  /** Read once a frame, so that delays count from the frame in which a timer was started. */
  private _currTime = clock.now();
  private _currFrame = 0;
  private _timeScale = 1;
  /**
   * While the lord is loaded anew, timers without end are not called: screens would show him as if he had nothing, and what
   * counts down would be over.
   */
  isLoading = false;

  /**
   * Calls the function every `delay` milliseconds, `count` times, with the milliseconds since its previous call. Nothing
   * is started for a negative delay or count.
   */
  doTimer(...timer: TimerArguments): TimerHandler | undefined {
    return this.create(false, timer);
  }

  /** As `doTimer`, with the delay in frames. */
  doFrame(...timer: TimerArguments): TimerHandler | undefined {
    return this.create(true, timer);
  }

  private create(
    userFrame: boolean,
    [delay, count, method, owner, complete, completeOwner]: TimerArguments,
  ): TimerHandler | undefined {
    if (delay < 0 || count < 0 || !method) return undefined;
    this.remove(method, owner);
    const timer: TimerHandler = {
      userFrame,
      delay,
      repeatCount: count,
      exeTime: delay + (userFrame ? this._currFrame : this._currTime),
      dealTime: this._currTime,
      method,
      methodObj: owner,
      complateMethod: complete,
      complateMethodObj: completeOwner,
      $isDel: false,
    };
    this._handlers.push(timer);
    return timer;
  }

  remove(method: TimerFunction, owner: unknown): void {
    this.removeByHandler(this.find(method, owner));
  }

  removeByHandler(timer: TimerHandler | null | undefined): void {
    if (timer) timer.$isDel = true;
  }

  removeAll(owner: unknown): void {
    this.removeWhere((each) => each === owner);
  }

  /** Ends the timers of all owners for which this is true. */
  removeWhere(isMeant: (owner: unknown) => boolean): void {
    for (const timer of this._handlers) if (isMeant(timer.methodObj)) timer.$isDel = true;
  }

  /** Ends what counts down to something. Timers without end belong to the page. */
  endCountdowns(): void {
    for (const timer of this._handlers) if (!timer.userFrame && timer.repeatCount > 0) timer.$isDel = true;
  }

  isExists(method: TimerFunction, owner: unknown): boolean {
    return this.find(method, owner) !== undefined;
  }

  isExistsByHandler(timer: TimerHandler | null | undefined): boolean {
    return !!timer && !timer.$isDel;
  }

  count(): number {
    return this._handlers.length;
  }

  setTimeScale(factor: number): void {
    this._timeScale = factor;
  }

  private find(method: TimerFunction, owner: unknown): TimerHandler | undefined {
    return this._handlers.findLast((timer) => !timer.$isDel && timer.method === method && timer.methodObj === owner);
  }

  /** One frame. The newest timers are called first; those started meanwhile have to wait for the next frame. */
  onEnterFrame(): void {
    this._currFrame++;
    this._currTime = clock.now();
    // Removed timers keep their places until all are through.
    for (const timer of this._handlers.toReversed()) {
      const now = timer.userFrame ? this._currFrame : this._currTime;
      if (timer.$isDel || now < timer.exeTime) continue;
      if (this.isLoading && timer.repeatCount === 0 && !timer.userFrame) timer.exeTime += timer.delay;
      else this.call(timer);
    }
    if (this._handlers.some((timer) => timer.$isDel)) this._handlers = this._handlers.filter((timer) => !timer.$isDel);
  }

  private call(timer: TimerHandler): void {
    try {
      timer.method.call(timer.methodObj, (this._currTime - timer.dealTime) * this._timeScale);
    } catch (error) {
      this.failed(timer.methodObj, error);
    }
    timer.dealTime = this._currTime;
    timer.exeTime += timer.delay;
    if (timer.repeatCount === 0) return;
    if (timer.repeatCount > 1) timer.repeatCount--;
    else {
      try {
        timer.complateMethod?.call(timer.complateMethodObj);
      } catch (error) {
        this.failed(timer.complateMethodObj, error);
      }
      timer.$isDel = true;
    }
  }

  private failed(owner: unknown, error: unknown): void {
    Log.error(`A timer of ${typeName(owner)} failed:`, error);
  }
}
