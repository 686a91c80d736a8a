import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel, claimedGains } from '../activity/ActivityBaseModel.ts';
import { tierHolds } from '../ranks/tiers.ts';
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

  /** 1: the contest is over, and the lord's place brings something that he has not claimed. */
  rankRewardNum(): number {
    const event = this.actData;
    if (!event?.isTimeUp() || event.r !== 0) return 0;
    return Number(event.rankAwards.some((tier) => tierHolds(tier, event.rank)));
  }

  protected override getTodo(): number {
    return this.rewardNum() + this.rankRewardNum();
  }
}
