import { sortedBy } from '#common/records/sortedBy.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import type { AwardState } from '#framework/ids/AwardState.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { ConsumeRebateBody } from './messages.ts';

export class ConsumeRebateVo extends ActivityVo {
  /** What the lord has spent since the event started. */
  c = 0;
  /** Amounts whose rewards were claimed. */
  aw: readonly number[] = [];
  /** By rising amounts. */
  conf: NonNullable<ConsumeRebateBody['conf']> = [];
  /** What must be spent. */
  cid = 0;

  override updateData(body: ConsumeRebateBody): void {
    super.updateData(body);
    this.c = body.c ?? this.c;
    this.aw = body.aw?.map(Number) ?? this.aw;
    if (body.conf) this.conf = sortedBy(body.conf, ({ k }) => Number(k));
    this.cid = body.cid || this.cid;
  }

  getAwardState(amount: number): AwardState {
    const isReached = amount <= this.c;
    return claimState(isReached && this.aw.includes(amount), isReached);
  }
}
