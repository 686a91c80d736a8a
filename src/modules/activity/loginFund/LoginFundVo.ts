import { sortedBy } from '#common/records/sortedBy.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { LoginFundBody } from './messages.ts';

/** What a day pays. */
export interface FundDay {
  readonly logDay: number;
  readonly awards: readonly Reward[];
  readonly awdState: AwardState;
}

export class LoginFundVo extends ActivityVo {
  hasBuy = false;
  /** Days on which the lord has come. */
  logDay = 0;
  takes: readonly number[] = [];
  buyFund: Reward | undefined;
  oldPrice: Reward | undefined;
  /** 1: all was claimed. */
  takeAll: number | undefined;
  /** What can be claimed stands first. */
  confs: readonly FundDay[] = [];

  override updateData(body: LoginFundBody): void {
    super.updateData(body);
    this.hasBuy = body.b === undefined ? this.hasBuy : !!body.b;
    this.logDay = body.ds ?? this.logDay;
    this.takes = body.rrds?.map(Number) ?? this.takes;
    this.buyFund = body.p ?? this.buyFund;
    this.oldPrice = body.op ?? this.oldPrice;
    this.takeAll = body.all ?? this.takeAll;
    this.showDays(body.r);
  }

  private showDays(rewards: LoginFundBody['r'] = {}): void {
    const { CANNOT_GET } = AwardState;
    const sent = Object.entries(rewards).map(([day, awards]) => ({
      logDay: Number(day),
      awards,
      awdState: CANNOT_GET,
    }));
    const days = (sent.length > 0 ? sent : this.confs).map((day) => ({
      ...day,
      awdState: claimState(this.takes.includes(day.logDay), this.logDay >= day.logDay, day.awdState),
    }));
    this.confs = sortedBy(
      days,
      ({ awdState }) => awdState,
      ({ logDay }) => logDay,
    );
  }
}
