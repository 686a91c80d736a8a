import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SlotModel } from '../slots/SlotModel.ts';
import { ConsumeSlotVo } from './ConsumeSlotVo.ts';

export class ConsumeSlotModel extends SlotModel<ConsumeSlotVo> {
  constructor() {
    super(ActivityIds.CONSUMESLOT_ACT, ConsumeSlotVo, ViewConst.ConsumeSlotView);
  }

  protected override getTodo(): number {
    return this.actData?.canDrawCount ?? 0;
  }
}
