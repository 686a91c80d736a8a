import { isValue } from '#common/records/copyTab.ts';
import { Countdown } from '#common/time/Countdown.ts';
import type { TrapQueueRecord } from './messages.ts';

export const TrapState = { making: 1, ready: 3 } as const;

/** A batch of traps that is made, or waits to be fetched. */
export class TrapMakeQueVo {
  uid = 0;
  /** `TrapType` */
  trapType = 0;
  trapNum = 0;
  /** `TrapState` */
  stat = 0;
  private rest = new Countdown(0);

  constructor(record: TrapQueueRecord) {
    this.update(record);
  }

  update({ uid, ty, n, st, cd }: TrapQueueRecord): void {
    this.uid = uid || this.uid;
    if (isValue(ty)) this.trapType = ty;
    if (isValue(n)) this.trapNum = n;
    if (isValue(st)) this.stat = st;
    if (isValue(cd)) this.rest = new Countdown(cd / 1000);
  }

  /** Milliseconds left. */
  getMakeCd(): number {
    return this.rest.millisecondsLeft;
  }
}
