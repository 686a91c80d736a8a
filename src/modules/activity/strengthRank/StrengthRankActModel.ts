import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { FirstLord } from './messages.ts';
import { StrengthRankActVo } from './StrengthRankActVo.ts';

export class StrengthRankActModel extends ActivityBaseModel<StrengthRankActVo> {
  constructor() {
    const { StrengthRankAct, StrengthRankActRank, StrengthRankActTReward, StrengthRankActRReward } = ViewConst;
    const views = [StrengthRankAct, StrengthRankActRank, StrengthRankActTReward, StrengthRankActRReward];
    super(ActivityIds.STRENGTH_RANK, StrengthRankActVo, ...views);
  }

  updateFirPlayerData(first: FirstLord): void {
    this.actData ??= new StrengthRankActVo();
    this.actData.updateFirPlayerData(first);
  }

  /** Rewards are claimed when the event does not run any more, too. */
  override getRedNum(): number {
    const event = this.actData;
    const hasPrize = event?.actState === ActState.over && event.flag === 1 && event.getIsInRank();
    return this.firstLoginRedNum + this.getDayLoginRed() + (event?.getTRewardRed() ?? 0) + Number(hasPrize);
  }
}
