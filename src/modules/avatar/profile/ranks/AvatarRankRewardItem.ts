import { toPairList } from '#common/cells/pairs.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { RankRow } from '../config/rows.ts';

export interface RankReward {
  readonly configData: RankRow;
  readonly awdState: AwardState;
}

/** The reward for reaching a rank. */
export class AvatarRankRewardItem extends AwardRow<RankReward> {
  protected override dataChanged(): void {
    const { configData, awdState: awardState } = this.data;
    this.showAward({ titleLb: App.tr(10356, configData.name), award: toPairList(configData.reward), awardState });
  }

  protected act(): void {
    const { configData, awdState } = this.data;
    if (awdState !== AwardState.CAN_GET) return;
    const rank = Number(configData.ranklv);
    App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_MILITARYGET_REQ, rank);
  }
}
