import { TimerManager } from './TimerManager.ts';

/** One call after a number of frames. A second one takes the first one's place. */
export class FrameDelay {
  private func: (() => unknown) | undefined;
  private thisObj: unknown;

  delayCall(frames: number, func: () => unknown, thisObj: unknown): void {
    this.func = func;
    this.thisObj = thisObj;
    TimerManager.getInstance().doFrame(frames, 1, this.listener, this);
  }

  private listener(): void {
    this.func?.call(this.thisObj);
  }
}
