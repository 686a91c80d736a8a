import type { BookController } from '../BookController.ts';

const BookListSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7265), dlgHeight: 560 },
    commonList('bookList', { ...bookGrid, horizontalGap: 14, left: 34, width: 524, top: 66, bottom: 52 }),
    emptyNote('emptyGp', { icon: 'icon/slips', title: tr(7266), line: tr(7267), left: 34, width: 524, top: 200 }),
    windowButtons(button('goBtn', { colour: 'blue', label: tr(10538) })),
  ),
);

/** The books that fit one position. */
export class BookListView extends viewOf(BookListSkin)<BookController> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      ShowUtils.jumpToDlg(ViewMapingIndex.BloodWarBig);
    });
  }

  /** With any book of that position. */
  override open(book?: BookVo): void {
    super.open();
    const fitting = book ? this.controller.model.getTypeBookListByArmy(book.arms, book.position) : [];
    this.bookList.refreshList(fitting.sort((a, b) => b.quality - a.quality));
    for (const part of [this.emptyGp, this.goBtn]) part.visible = fitting.length === 0;
  }
}
