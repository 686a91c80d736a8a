import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { RechargeRotateBody } from './messages.ts';

export class RechargeRotateVo extends ActivityVo {
  /** Turns that the lord has. */
  c = 0;
  /** The eight prizes, in their places. */
  show: readonly Reward[] = [];
  /** What has to be topped up for a turn. */
  rotateRecharge = 0;

  override updateData(body: RechargeRotateBody): void {
    super.updateData(body);
    this.c = body.c ?? this.c;
    this.show = body.reward ?? this.show;
    this.rotateRecharge = body.x ?? this.rotateRecharge;
  }
}
