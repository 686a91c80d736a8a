import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { FirstGiftVo } from './FirstGiftVo.ts';

export class FirstGiftModel extends ActivityBaseModel<FirstGiftVo> {
  constructor() {
    super(ActivityIds.FIRSTGIFT_ACT, FirstGiftVo, ViewConst.FirstGiftAct);
  }

  /** No list shows the event. */
  override getRedNum(): number {
    return 0;
  }
}
