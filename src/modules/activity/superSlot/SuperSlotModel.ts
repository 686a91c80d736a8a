import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SlotModel } from '../slots/SlotModel.ts';
import { SuperSlotVo } from './SuperSlotVo.ts';

export class SuperSlotModel extends SlotModel<SuperSlotVo> {
  constructor() {
    super(ActivityIds.SUPERSLOT_ACT, SuperSlotVo, ViewConst.SuperSlotView);
  }

  protected override getTodo(): number {
    return this.actData?.free ?? 0;
  }
}
