import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import type { RankRow } from '../config/rows.ts';
import { AvatarRankDetailItem } from './AvatarRankDetailItem.ts';
import { AvatarRankListSkin } from './AvatarRankSkin.ts';
import { ranks } from './ranks.ts';

/** All ranks from the lowest on. */
export class AvatarRankListView extends viewOf(AvatarRankListSkin)<AvatarController> {
  private readonly list = new CommonListBase<RankRow>({ render: AvatarRankDetailItem, gap: 8 });

  protected override childrenCreated(): void {
    this.add(this.list);
  }

  override open(): void {
    super.open();
    this.list.open();
    this.refresh();
    // The lord's own rank, with the one before it.
    const own = ranks().findIndex(({ ranklv }) => ranklv === this.controller.model.avatarInfo?.mlv);
    this.list.itemList.scrollToIndex(Math.max(0, own - 1));
  }

  override updateByModel(): void {
    this.refresh();
  }

  private refresh(): void {
    this.list.refreshList(ranks());
  }

  override close(): void {
    super.close();
    this.list.close();
  }
}
