import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { BlessShareActVo } from './BlessShareActVo.ts';
import type { BlessShareBody } from './messages.ts';

/** Stops the wait for the next gift to go, which a new login starts anew. */
let stopWaiting: (() => void) | undefined;

export class BlessShareActModel extends ActivityBaseModel<BlessShareActVo> {
  constructor() {
    const { BlessShareAct, BlessShareActActivity, BlessShareActGift } = ViewConst;
    super(ActivityIds.BLESSSHARE_ACT, BlessShareActVo, BlessShareAct, BlessShareActActivity, BlessShareActGift);
    stopWaiting?.();
  }

  override updateActivityByServer(body: BlessShareBody | undefined): void {
    super.updateActivityByServer(body);
    this.updateGiftCd();
  }

  /** Gifts go when their time is up. */
  private updateGiftCd(): void {
    if (this.actData?.dropExpired()) {
      this.updateRed();
      this.notify();
    }
    stopWaiting?.();
    const times = this.actData?.vs.map(({ left }) => left.millisecondsLeft) ?? [];
    stopWaiting = times.length > 0 ? clock.after(Math.min(...times), () => this.updateGiftCd()) : undefined;
  }

  getGiftRed(): number {
    return modelOf(ControllerConst.League)?.getLeague() ? (this.actData?.vs.length ?? 0) : 0;
  }

  /** The event's start has no dot of its own. */
  override getRedNum(): number {
    return this.getDayLoginRed() + this.getGiftRed();
  }
}
