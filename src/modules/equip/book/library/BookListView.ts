import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { EquipsListViewSkin } from '../../widgets/EquipsListViewSkin.ts';
import type { BookController } from '../BookController.ts';
import type { BookVo } from '../BookVo.ts';
import { BookIconRenderer } from '../icons/BookIconRenderer.ts';

/** The books that fit one position. */
export class BookListView extends viewOf(
  EquipsListViewSkin(tr(7265), BookIconRenderer, tr(7266), tr(7267)),
)<BookController> {
  protected override childrenCreated(): void {
    this.jumpWorldBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      ShowUtils.jumpToDlg(ViewMapingIndex.BloodWarBig);
    });
  }

  /** With any book of that position. */
  override open(book?: BookVo): void {
    super.open();
    const fitting = book ? this.controller.model.getTypeBookListByArmy(book.arms, book.position) : [];
    this.list.refreshList(fitting.sort((a, b) => b.quality - a.quality));
    this.emptyGp.visible = fitting.length === 0;
  }
}
