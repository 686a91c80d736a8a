import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ArcheryActVo } from './ArcheryActVo.ts';

const { ArcheryAct, ArcheryActArc, ArcheryActAward } = ViewConst;

export class ArcheryActModel extends ActivityBaseModel<ArcheryActVo> {
  constructor() {
    super(ActivityIds.ARCHERY_ACT, ArcheryActVo, ArcheryAct, ArcheryActArc, ArcheryActAward);
  }

  /** One dot for everything, also when the event is over. */
  override getRedNum = (): number => Number(!!(this.getDayLoginRed() || this.getArcVRed() || this.getAwardVRed()));

  /** 1 when there are shots left, or the daily box is shut. */
  getArcVRed(): number {
    const { sTime = 0, sign = false } = this.actData ?? {};
    return Number(sTime >= 1 || !sign);
  }

  getAwardVRed = (): number => this.actData?.getCanAward() ?? 0;
}
