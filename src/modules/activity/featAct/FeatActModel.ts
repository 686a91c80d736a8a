import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel, claimedGains } from '../activity/ActivityBaseModel.ts';
import { FeatActVo } from './FeatActVo.ts';

export class FeatActModel extends ActivityBaseModel<FeatActVo> {
  constructor() {
    const { FeatActView, FeatActRewardView, FeatActRewardRankView } = ViewConst;
    super(ActivityIds.FEAT_ACT, FeatActVo, FeatActView, FeatActRewardView, FeatActRewardRankView);
  }

  protected override gainsOf = claimedGains;

  rewardNum(): number {
    const { targetReward = [], s = [], t = 0 } = this.actData ?? {};
    return targetReward.filter(({ target }) => target <= t && !s.includes(target)).length;
  }

  rankRewardNum(): number {
    return Number(!!this.actData?.isTimeUp() && this.actData.r === 0);
  }

  protected override getTodo(): number {
    return this.rewardNum() + this.rankRewardNum();
  }
}
