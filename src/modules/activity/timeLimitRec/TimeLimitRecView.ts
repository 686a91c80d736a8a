import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RecruitPool } from '#modules/hero/recruit/RecruitConst.ts';
import { RecruitEventView } from '../recruitEvents/RecruitEventView.ts';

export class TimeLimitRecView extends RecruitEventView {
  protected override _resGroup = 'release_10032';
  protected readonly module = ControllerConst.TimeLimitRec;
  protected readonly pool = RecruitPool.event1;
}
