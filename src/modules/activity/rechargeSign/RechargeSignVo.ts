import { claimState } from '#common/rewards/rows/claimState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { RechargeSignBody } from './messages.ts';

/** What a day asks for and pays. */
export interface RechargeSighConfVo {
  readonly day: number;
  readonly money: number;
  readonly reward: readonly Reward[];
  readonly awdState: AwardState;
}

export class RechargeSignVo extends ActivityVo {
  confs: readonly RechargeSighConfVo[] = [];
  /** Days on which the lord topped up enough. */
  day = 0;
  /** What he topped up today. */
  c = 0;
  /** 1: that was enough for today. */
  sign = 0;
  /** 1: what he has reached was claimed. */
  takeAll = 0;
  private claimed: readonly number[] = [];

  override updateData(body: RechargeSignBody): void {
    super.updateData(body);
    this.day = body.day ?? this.day;
    this.c = body.c ?? this.c;
    this.sign = body.sign ?? this.sign;
    const { CANNOT_GET, HAVE_GOT } = AwardState;
    if (body.aw) this.claimed = [...(body.conf ? [] : this.claimed), ...body.aw.map(Number)];
    const days = body.conf?.map((day) => ({ ...day, awdState: CANNOT_GET })) ?? this.confs;
    this.confs = days.map((each) => ({
      ...each,
      awdState: claimState(this.claimed.includes(each.day), each.day <= this.day, each.awdState),
    }));
    const reached = this.confs.filter(({ day }) => day <= this.day);
    this.takeAll = Number(this.day > 0 && reached.every(({ awdState }) => awdState === HAVE_GOT));
  }

  override forget(): void {
    this.claimed = [];
    this.confs = this.confs.map((each) => ({ ...each, awdState: AwardState.CANNOT_GET }));
  }

  /** The day that he can still sign today, by topping up. */
  get nextDay(): number | undefined {
    return this.sign === 1 ? undefined : this.day + 1;
  }
}
