import { ActivityBaseModel, type EventStart } from '../activity/ActivityBaseModel.ts';
import type { HuntVo } from './HuntVo.ts';

export abstract class HuntModel<Vo extends HuntVo> extends ActivityBaseModel<Vo> {
  /** What was claimed and bought in the last run would bar the lord in this one. */
  override beginAnew(push: EventStart): void {
    super.beginAnew(push);
    this.actData?.forget();
  }

  /** Goals that can be claimed. */
  getRewardNum(): number {
    return this.actData?.getRewardNum() ?? 0;
  }
}
