import { Countdown } from '#common/time/Countdown.ts';
import { extend } from '#engine/assign.ts';
import type { Timed } from './wire.ts';

class Copy<Wire extends object> {
  private copied: object = {};

  /** Takes over all keys of the record. Those that only the last one had are cleared. */
  protected copy(record: Wire): void {
    for (const key in this.copied) if (!(key in record)) Reflect.set(this, key, undefined);
    extend(this, record);
    this.copied = record;
  }
}

/** The base of a class whose fields are the keys of a server's record: `class TaskMsg extends copyOf<TaskRecord>()`. */
export const copyOf = <Wire extends object>() => Copy as unknown as new () => Copy<Wire> & Readonly<Wire>;

class TimedCopy<Wire extends Timed> extends Copy<Wire> {
  declare readonly tcd?: number;
  countdown = new Countdown(0);

  protected override copy(record: Wire): void {
    super.copy(record);
    this.countdown = new Countdown(record.cd);
  }

  /** Milliseconds left. */
  getCd(): number {
    return this.countdown.millisecondsLeft;
  }

  /** The share of the way that lies behind. */
  getCdPercent(): number {
    return shareDone(this.getCd(), this.tcd);
  }
}

/** The same for what is on its way: `cd` runs down from the moment of the copy. */
export const timedCopyOf = <Wire extends Timed>() => TimedCopy as unknown as new () => TimedCopy<Wire> & Readonly<Wire>;

/** From 0 to 1. A way that takes no time is done. */
const shareDone = (millisecondsLeft: number, seconds: number | undefined): number =>
  seconds ? Math.max(0, 1 - millisecondsLeft / (1000 * seconds)) : 1;

/** Whether a record is still too far away to be seen: it shows during its last `sur` seconds. */
export const isOutOfSight = (millisecondsLeft: number, sur = 0): boolean => sur > 0 && sur * 1000 <= millisecondsLeft;
