import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { claimedGains } from '../activity/ActivityBaseModel.ts';
import { AllianceContestModel } from '../allianceContests/AllianceContestModel.ts';
import { UnionVo } from './UnionVo.ts';

export class UnionModel extends AllianceContestModel<UnionVo> {
  constructor() {
    const { UnionView, UnionTaskView, UnionRankView, UnionRewardView } = ViewConst;
    super(ActivityIds.UNION_ACT, UnionVo, UnionView, UnionTaskView, UnionRankView, UnionRewardView);
  }

  protected override gainsOf = claimedGains;

  /** 1: the reward of a goal waits. */
  rewardNum(): number {
    return Number(!!this.actData?.stageReward.some(({ awdState }) => awdState === AwardState.CAN_GET));
  }

  protected override getTodo(): number {
    return this.rewardNum() + this.getRankRewardNum();
  }
}
