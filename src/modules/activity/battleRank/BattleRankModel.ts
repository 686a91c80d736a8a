import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { tierHolds } from '../ranks/tiers.ts';
import { BattleRankVo } from './BattleRankVo.ts';

export class BattleRankModel extends ActivityBaseModel<BattleRankVo> {
  constructor() {
    const { BattleRankMain, BattleRank, BattleRankAward } = ViewConst;
    super(ActivityIds.BATTLE_RANK, BattleRankVo, BattleRankMain, BattleRank, BattleRankAward);
  }

  rankRewardNum(): number {
    const { actState, r, rankAwards = [], myRank = 0 } = this.actData ?? {};
    const isWaiting = this.isExist && actState === ActState.over && r !== 1;
    return Number(isWaiting && rankAwards.some((tier) => tierHolds(tier, myRank)));
  }

  /** The reward is claimed when the event does not run any more. */
  override getRedNum(): number {
    return this.firstLoginRedNum + this.getDayLoginRed() + this.rankRewardNum();
  }
}
