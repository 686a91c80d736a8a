import { ActivityVo } from '../activity/ActivityVo.ts';
import type { LeagueBuildActBody } from './messages.ts';

export class LeagueBuildActVo extends ActivityVo {
  /** How much faster alliance buildings are built: 0.2 is 20%. */
  speed = 0;

  override updateData(body: LeagueBuildActBody): void {
    super.updateData(body);
    this.speed = body.ratio ?? this.speed;
  }
}
