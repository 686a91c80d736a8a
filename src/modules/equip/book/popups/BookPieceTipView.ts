import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { bookIcon } from '../icons/BookIconBaseView.ts';

const BookPieceTipSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7253), dlgHeight: 390 },
    bookIcon('icon', { at: [34, 66, 170, 140] }),
    label('descLb', { at: [220, 66, 338, 110], look: 'lines' }),
    label({ at: [34, 222, 524, 28], look: 'c s muted', text: tr(7254) }),
    windowButtons(button('closeBtn', { colour: 'blue', label: tr(7251) })),
  ),
);

/** Explains the piece that stands in for those of any book. */
export class BookPieceTipView extends viewOf(BookPieceTipSkin) {
  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open({ id, quality }: { readonly id: number; readonly quality?: number }): void {
    super.open();
    const item = ItemConfig.getItemData(id);
    this.icon.showNamed({ ...item, quality: quality ?? item?.quality });
    this.icon.setNameColor({ ...item });
    this.descLb.text = item?.desc ?? '';
  }
}
