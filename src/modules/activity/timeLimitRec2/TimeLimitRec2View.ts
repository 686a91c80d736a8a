import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RecruitPool } from '#modules/hero/recruit/RecruitConst.ts';
import { RecruitEventView } from '../recruitEvents/RecruitEventView.ts';

export class TimeLimitRec2View extends RecruitEventView {
  protected override _resGroup = 'release_10046';
  protected readonly module = ControllerConst.TimeLimitRec2;
  protected readonly pool = RecruitPool.event2;
}
