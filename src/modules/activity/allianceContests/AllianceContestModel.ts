import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { AllianceContestVo } from './AllianceContestVo.ts';

/** Base of the models of contests between alliances. */
export abstract class AllianceContestModel<Vo extends AllianceContestVo> extends ActivityBaseModel<Vo> {
  getRankRewardNum(): number {
    const event = this.actData;
    if (!event?.isTimeUp() || event.rewardState !== 0) return 0;
    return Number(event.myRank > 0 && event.myRank <= event.lastRank);
  }

  protected override getTodo(): number {
    return this.getRankRewardNum();
  }

  /** One reason for a dot is enough, and rewards also wait when the event does not run any more. */
  override getRedNum(): number {
    return this.firstLoginRedNum || this.getDayLoginRed() || this.getTodo();
  }
}
