import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BookConfig } from '../BookConfig.ts';
import { BookUtil } from '../BookUtil.ts';
import { BookVo } from '../BookVo.ts';
import { bookCard } from './BookCard.ts';

const BookDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7249) },
    bookCard('card', { left: 34, top: 62 }),
    windowButtons(button('closeBtn', { colour: 'blue', label: tr(7251) })),
  ),
);

/** What a book is like when it is new. */
export class BookDetailView extends viewOf(BookDetailSkin) {
  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(id: number): void {
    super.open();
    const row = BookConfig.getBookById(id);
    if (!row) return;
    const book = new BookVo(row);
    this.card.showBook(book, BookUtil.getScore(row), book.pAttrs);
    fitWindow(this.dlg, this.card);
  }
}
