import { PushUtils } from '#common/notifications/PushUtils.ts';
import { TipsConst } from '#common/notifications/TipsConst.ts';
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
    // The alarm that the time sets below depends on it.
    if (isValue(st)) this.stat = st;
    if (!isValue(cd)) return;
    this.rest = new Countdown(cd / 1000);
    this.updateTipsPushTrap();
  }

  /** Milliseconds left. */
  getMakeCd(): number {
    return this.rest.millisecondsLeft;
  }

  /** The device tells the player when the traps are ready. */
  updateTipsPushTrap(): void {
    const seconds = this.stat === TrapState.making ? Math.floor(this.getMakeCd() / 1000) : 0;
    if (seconds > 0) PushUtils.setAlarmNotif(TipsConst.trap, seconds);
    else PushUtils.delAlarmNotif(TipsConst.trap);
  }
}
