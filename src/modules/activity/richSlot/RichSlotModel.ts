import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SlotModel } from '../slots/SlotModel.ts';
import { RichSlotVo } from './RichSlotVo.ts';

export class RichSlotModel extends SlotModel<RichSlotVo> {
  constructor() {
    super(ActivityIds.RICHSLOT_ACT, RichSlotVo, ViewConst.RichSlotView);
  }

  protected override getTodo(): number {
    return this.actData?.canDrawCount ?? 0;
  }
}
