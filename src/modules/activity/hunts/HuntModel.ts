import { ActivityBaseModel, type Gains } from '../activity/ActivityBaseModel.ts';
import type { HuntVo } from './HuntVo.ts';
import type { HuntBody } from './messages.ts';

export abstract class HuntModel<Vo extends HuntVo> extends ActivityBaseModel<Vo> {
  protected override gainsOf({ reward, ob = reward }: HuntBody): Gains {
    return { things: ob };
  }

  /** Goals that can be claimed. */
  getRewardNum(): number {
    return this.actData?.getRewardNum() ?? 0;
  }
}
