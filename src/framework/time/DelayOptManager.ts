import { clock } from '#engine/clock.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import { TimerManager } from './TimerManager.ts';

// biome-ignore lint/suspicious/noExplicitAny: the caller knows what its function takes
type Operation = (argument?: any) => unknown;

interface DelayOpt {
  readonly thisObj: unknown;
  readonly fun: Operation;
  readonly funPara: unknown;
  readonly callBack: Operation | undefined;
  readonly para: unknown;
}

/** Spreads bulk work over frames: each frame does at least one piece, and stops after about two milliseconds. */
export class DelayOptManager extends BaseClass {
  readonly TIME_THRESHOLD = 2;
  private _delayOpts: DelayOpt[] = [];

  constructor() {
    super();
    TimerManager.getInstance().doFrame(1, 0, this.runCachedFun, this);
  }

  addDelayOptFunction(thisObj: unknown, fun: Operation, funPara?: unknown, callBack?: Operation, para?: unknown): void {
    this._delayOpts.push({ thisObj, fun, funPara, callBack, para });
  }

  delDelayOptFunction(thisObj: unknown, fun: Operation): void {
    this._delayOpts = this._delayOpts.filter((each) => each.thisObj !== thisObj || each.fun !== fun);
  }

  clear(): void {
    this._delayOpts = [];
  }

  stop(): void {
    TimerManager.getInstance().remove(this.runCachedFun, this);
  }

  private runCachedFun(): void {
    const start = clock.now();
    while (this._delayOpts.length > 0 && clock.now() - start <= this.TIME_THRESHOLD) {
      const { thisObj, fun, funPara, callBack, para } = this._delayOpts.shift() as DelayOpt;
      if (funPara) fun.call(thisObj, funPara);
      else fun.call(thisObj);
      if (para !== undefined) callBack?.call(thisObj, para);
      else callBack?.();
    }
  }
}
