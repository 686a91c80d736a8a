import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { SevenDayVo } from './SevenDayVo.ts';

export class SevenDayModel extends ActivityBaseModel<SevenDayVo> {
  constructor() {
    super(ActivityIds.SEVENDAY, SevenDayVo, ViewConst.SevenDay, ViewConst.SevenDayAward);
  }

  protected override getTodo(): number {
    return this.actData?.getRedNum() ?? 0;
  }
}
