import type { BookController } from '../BookController.ts';

const BookMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { title: tr(7252), help: ViewMapingIndex.BookMain, leastHeight: 1138 },
    buttonList('tabs', { names: [tr(7201), tr(7202)], views: [ViewConst.Book, ViewConst.BookStorage] }),
    group('pageGp', { left: 0, right: 0, top: 0, bottom: 0 }),
  ),
);

/** The library: the books of each kind of troops, and those in store. */
export class BookMainView extends viewOf(BookMainSkin)<BookController> {
  protected override _resGroup = 'release_book';

  override open(page: number = ViewConst.Book): void {
    super.open();
    App.ViewManager.registerSub(ViewConst.BookMain, ViewConst.Book, { BookView }, this.pageGp);
    App.ViewManager.registerSub(ViewConst.BookMain, ViewConst.BookStorage, { BookStorageView }, this.pageGp);
    this.tabs.openSeclectView(page);
    this.showDot();
  }

  override close(): void {
    this.tabs.release();
    super.close();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    this.showDot();
    // The pages hear only the books' model, but silver, materials and the lord's level decide their marks and locks.
    if (model instanceof BookModel) return;
    for (const page of [ViewConst.Book, ViewConst.BookStorage]) App.ViewManager.getOpenView(page)?.updateByModel(model, notice);
  }

  private showDot(): void {
    this.tabs.updateBtnRedPoint(ViewConst.Book, Number(bookArmies.some((kind) => this.controller.model.hasRed(kind - 1))));
  }
}
