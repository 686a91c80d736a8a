import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { HeroRebornActVo } from './HeroRebornActVo.ts';

export class HeroRebornActModel extends ActivityBaseModel<HeroRebornActVo> {
  constructor() {
    const { HeroRebornActView, HeroRebornActSelectView } = ViewConst;
    super(ActivityIds.HEROREBORN_ACT, HeroRebornActVo, HeroRebornActView, HeroRebornActSelectView);
  }

  /** Only the daily dot. */
  override getRedNum(): number {
    return this.getDayLoginRed();
  }
}
