import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { RedBagVo } from './RedBagVo.ts';

export class RedBagModel extends ActivityBaseModel<RedBagVo> {
  constructor() {
    super(ActivityIds.RED_PACKET, RedBagVo, ViewConst.RedBagView);
  }

  /** Without the daily dot. */
  override getRedNum(): number {
    const waits = this.openState && this.actData?.targetConfs.some(({ awdState }) => awdState === AwardState.CAN_GET);
    return this.firstLoginRedNum + Number(!!waits);
  }
}
