import type { BookController } from '../BookController.ts';

const { BookStop, BookPiece } = BookCategory;

const BookStorageSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [38, 174, 564, 30], look: 's muted', text: tr(7258) }),
  buttonList('storeTabs', { tabType: TabType.SECTAB, names: [tr(7203), tr(7204)], views: [BookStop, BookPiece], at: [38, 208, 564, 52] }),
  commonList('bookList', { ...bookGrid, horizontalGap: 28, ...between(272) }),
  label('emptyLb', { at: [38, 480, 564, 40], look: 'c h muted' }),
  footer(84, label('roomLb', { at: [24, 12, 320, 60], look: 'night' }), footButtons(12, button('actionBtn', { colour: 'jade' }))),
);

/** The books that are not equipped, and the pieces. */
export class BookStorageView extends viewOf(BookStorageSkin)<BookController> {
  private get showsBooks(): boolean {
    return this.storeTabs.getCurView() === BookStop;
  }

  protected override childrenCreated(): void {
    this.storeTabs.on('change', () => {
      this.draw();
      this.bookList.scrollToTop();
    });
    this.actionBtn.on('tap', () => (this.showsBooks ? leaveForWorkshop(ViewConst.BookMain, ProResolveCategroy.book) : this.composeAll()));
  }

  override open(): void {
    super.open();
    this.storeTabs.openSeclect(BookStop);
    this.draw();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (model instanceof BookModel || notice === ProtoType.ITEM_UPDATE_PUSH) this.draw();
  }

  private draw(): void {
    const { showsBooks } = this;
    const { model } = this.controller;
    this.bookList.refreshList(model.getBookListByKind(showsBooks ? BookStop : BookPiece));
    this.actionBtn.label = App.tr(showsBooks ? 7216 : 7217);
    this.roomLb.text = showsBooks ? App.tr(7215, model.unEquipBook.length, BookConfig.getInitNumber('bookNum')) : '';
    this.emptyLb.text = App.tr(showsBooks ? 7263 : 7264);
    this.emptyLb.visible = (showsBooks ? model.unEquipBook : model.piece).length === 0;
  }

  /** Universal pieces don't count here: the player spends them on one book at a time. */
  private composeAll(): void {
    const handler = () => this.applyFunc(BookConst.BOOK_ALL_COMPOSE_REQ);
    if (!this.controller.model.piece.some(({ pId, pNum }) => getItemCount(pId) >= pNum)) say(7226);
    else if (BookUtil.isStorageFull()) say(7227);
    else App.ViewManager.open(ViewConst.CommonAlert, { content: App.tr(7228), handler });
  }
}
