import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { DonateReturnVo } from './DonateReturnVo.ts';

export class DonateReturnModel extends ActivityBaseModel<DonateReturnVo> {
  constructor() {
    super(ActivityIds.DONATE_RETURN, DonateReturnVo, ViewConst.DonateReturnView, ViewConst.LeagueTechnologyDetail);
  }
}
