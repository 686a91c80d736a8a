import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import { AvatarRankRewardItem, type RankReward } from './AvatarRankRewardItem.ts';
import { AvatarRankListSkin } from './AvatarRankSkin.ts';
import { ranks } from './ranks.ts';

/** Rewards for all ranks. It begins with the first one that waits. */
export class AvatarRankRewardView extends viewOf(AvatarRankListSkin)<AvatarController> {
  private readonly list = new CommonListBase<RankReward>({ render: AvatarRankRewardItem, gap: 8, isNest: true });

  protected override childrenCreated(): void {
    this.add(this.list);
  }

  override open(): void {
    super.open();
    this.list.open();
    this.refresh();
    this.list.scrollToItem(this.list.listData.find(({ awdState }) => awdState === AwardState.CAN_GET));
  }

  override updateByModel(): void {
    this.refresh();
  }

  private refresh(): void {
    const { model } = this.controller;
    this.list.refreshList(
      ranks().map((configData) => ({ configData, awdState: model.getAvatarRankAwardState(configData.ranklv) })),
    );
  }

  override close(): void {
    super.close();
    this.list.close();
  }
}
