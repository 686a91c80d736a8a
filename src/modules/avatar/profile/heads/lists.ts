import { CommonListBase } from '#common/lists/CommonListBase.ts';
import type { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { BaseUiView } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import { AvatarListItem } from './AvatarListItem.ts';
import { AvatarTitleItem } from './AvatarTitleItem.ts';

/** One page of what the lord can choose. */
abstract class HeadPartsView<Entry> extends BaseUiView<AvatarController> {
  protected abstract readonly row: new () => ItemRenderer<Entry>;
  protected abstract entries(): Entry[];
  private list: CommonListBase<Entry> | undefined;

  override open(): void {
    super.open();
    this.list ??= this.add(new CommonListBase<Entry>({ render: this.row, gap: 10 }));
    this.list.open();
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  private refresh(): void {
    this.list?.refreshList(this.entries());
  }

  override close(): void {
    super.close();
    this.list?.close();
    this.list?.destroy();
    this.list = undefined;
  }
}

export class AvatarIconsListView extends HeadPartsView<AvatarListItem['data']> {
  protected readonly row = AvatarListItem;
  protected entries = () => this.controller.model.getAvatarIconGroup();
}

export class AvatarBoxsListView extends HeadPartsView<AvatarListItem['data']> {
  protected readonly row = AvatarListItem;
  protected entries = () => this.controller.model.getAvatarBoxGroup();
}

export class AvatarTitleListView extends HeadPartsView<AvatarTitleItem['data']> {
  protected readonly row = AvatarTitleItem;
  protected entries = () => this.controller.model.getTitleListData();
}
