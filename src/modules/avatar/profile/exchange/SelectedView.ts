import type { Pair } from '#common/cells/pairs.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import { SelectedResItem } from './SelectedResItem.ts';
import { around, bare, SelectedResViewSkin } from './SelectedResViewSkin.ts';

/** Told the id that the player has chosen, 0 for none. False refuses it. */
export type Accept = (id: number) => boolean;

const cell = { width: 92, height: 140, gap: 15 } as const;
const inLine = 5;
/** More lines than that scroll. */
const mostLines = 3;

/** Lets the player choose one of a few things. */
export abstract class SelectedView extends viewOf(SelectedResViewSkin)<AvatarController> {
  private accept: Accept | undefined;
  protected list!: CommonListBase<Pair>;

  protected override childrenCreated(): void {
    this.list = this.listGrp.add(
      new CommonListBase<Pair>({
        render: SelectedResItem,
        tileLayout: true,
        itemWidth: cell.width,
        itemHeight: cell.height,
        horizontalGap: cell.gap,
        verticalGap: 8,
      }),
    );
    this.list.itemList.choice = 'one';
    this.okBtn.on('tap', this.choose, this);
  }

  protected show(title: number, things: Pair[], accept: Accept): void {
    const lines = Math.max(1, Math.min(mostLines, Math.ceil(things.length / inLine)));
    this.accept = accept;
    this.dlg.title = App.tr(title);
    const isEmpty = things.length === 0;
    this.dlg.dlgHeight = isEmpty ? bare : around + lines * (cell.height + 8);
    this.list.open();
    this.list.refreshList(things);
    this.emptyGp.visible = isEmpty;
    this.okBtn.visible = !isEmpty;
  }

  private choose(): void {
    const { selectedItem } = this.list.itemList;
    if (this.accept?.(selectedItem?.k ?? 0)) App.ViewManager.closeView(this);
    else say(10250);
  }

  override close(): void {
    super.close();
    this.list.close();
    this.accept = undefined;
  }
}
