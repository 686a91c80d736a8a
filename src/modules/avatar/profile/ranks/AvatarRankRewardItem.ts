import { toPairList } from '#common/cells/pairs.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { RankRow } from '../config/rows.ts';
import { AvatarRankRewardItemSkin } from './AvatarRankRewardSkin.ts';

export interface RankReward {
  readonly configData: RankRow;
  readonly awdState: AwardState;
}

/** The reward for reaching a rank. */
export class AvatarRankRewardItem extends rowOf(AvatarRankRewardItemSkin)<RankReward> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => {
      const { configData, awdState } = this.data;
      if (awdState !== AwardState.CAN_GET) return;
      App.ControllerManager.applyFunc(
        ControllerConst.Avatar,
        AvatarConst.AVATAR_MILITARYGET_REQ,
        Number(configData.ranklv),
      );
    });
  }

  protected override dataChanged(): void {
    const { configData, awdState } = this.data;
    this.titleLb.text = App.tr(10356, configData.name);
    this.rewards.refreshList(
      toPairList(configData.reward).map(({ k: id, v: c }) => ({
        item: { id, c },
        showNum: true,
        showName: true,
      })),
    );
    this.rewards.scrollToLeft();
    const isClaimed = awdState === AwardState.HAVE_GOT;
    Object.assign(this.getBtn, {
      visible: awdState !== AwardState.CANNOT_GET,
      enabled: !isClaimed,
      label: App.tr(isClaimed ? 1406 : 1405),
    });
    this.stampImg.visible = awdState === AwardState.CANNOT_GET;
  }
}
