import { ActivityVo } from '../activity/ActivityVo.ts';
import type { RechargeRebateBody } from './messages.ts';

export class RechargeRebateVo extends ActivityVo {
  /** Each top-up since the event started. */
  c: readonly number[] = [];
  /** Numbers of the gifts that were claimed. */
  aw: readonly number[] = [];
  conf: NonNullable<RechargeRebateBody['conf']> = [];

  override updateData(body: RechargeRebateBody): void {
    super.updateData(body);
    this.c = body.c?.map(Number) ?? this.c;
    this.aw = body.aw?.map(Number) ?? this.aw;
    this.conf = body.conf ?? this.conf;
  }
}
