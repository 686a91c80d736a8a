import { sortedBy } from '#common/records/sortedBy.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { TotalRechargeBody } from './messages.ts';

/** The reward for an amount. */
export interface TotalRechargeConfVo {
  readonly target: number;
  readonly awards: readonly Reward[];
  readonly awdState: AwardState;
}

export class TotalRechargeVo extends ActivityVo {
  /** What was topped up since the event started. */
  finish = 0;
  takes: readonly number[] = [];
  /** What can be claimed stands first. */
  confs: readonly TotalRechargeConfVo[] = [];

  override updateData(body: TotalRechargeBody): void {
    super.updateData(body);
    this.finish = body.r ?? this.finish;
    this.takes = body.hasget?.map(Number) ?? this.takes;
    const { CANNOT_GET } = AwardState;
    const confs = body.confRec?.map(({ k, v }) => ({ target: Number(k), awards: v, awdState: CANNOT_GET }));
    this.confs = sortedBy(
      (confs ?? this.confs).map((conf) => ({
        ...conf,
        awdState: claimState(this.takes.includes(conf.target), this.finish >= conf.target, conf.awdState),
      })),
      ({ awdState }) => awdState,
      ({ target }) => target,
    );
  }
}
