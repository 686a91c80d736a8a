import { Countdown } from '#common/time/Countdown.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { QQShareBody } from './messages.ts';

class QQShareVo extends ActivityVo {
  sts = 0;
  rts = 0;
  dr: NonNullable<QQShareBody['dr']> = {};
  f = 0;
  r: readonly Reward[] = [];
  cd: Countdown | undefined;
  /** The end of the countdown has not been told yet. */
  canNotify = false;

  override updateData(body: QQShareBody): void {
    super.updateData(body);
    this.f = body.f ?? this.f;
    this.sts = body.sts ?? this.sts;
    this.rts = body.rts ?? this.rts;
    this.dr = body.dr ?? this.dr;
    this.r = body.r ?? this.r;
    if (!body.cd) return;
    this.cd = new Countdown(body.cd / 1000);
    this.canNotify = true;
  }
}

export class QQproShareActModel extends ActivityBaseModel<QQShareVo> {
  constructor() {
    super(ActivityIds.QQ_PRO_SHARE, QQShareVo, ViewConst.QQproShareActView);
  }

  /** Whether all rewards were claimed. */
  isLimit(): boolean {
    const { rts = 0, dr = {} } = this.actData ?? {};
    return rts >= Object.keys(dr).length;
  }

  /** A share has counted, and was not paid yet. */
  canGet(): boolean {
    const { rts = 0, sts = 0 } = this.actData ?? {};
    return rts < sts;
  }

  canOpen = (): boolean => this.isExist && this.openState && !this.isLimit();

  /** Seconds until the game can be shared again. */
  getCD = (): number => this.actData?.cd?.left ?? 0;

  override updateRed(): number {
    return Number(this.canGet() || this.getCD() <= 0);
  }

  /** Reward of the share that waits to be paid, or of the next one. */
  getAwardList(): readonly Reward[] {
    const { f, r = [], dr = {}, sts = 0 } = this.actData ?? {};
    return f ? r : (dr[sts + Number(!this.isLimit() && !this.canGet())] ?? []);
  }

  /** The city's timer calls it each second: the sign and the window hear once that the game can be shared again. */
  notifyAndUpdateRed(): void {
    const { actData } = this;
    if (!actData?.canNotify || !this.canOpen() || this.canGet() || this.getCD() > 0) return;
    actData.canNotify = false;
    this.notify();
  }
}
