import { hearGains } from '#common/costs/hearGains.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { fingerAt } from '#common/guide.ts';
import { awaitPurchase } from '#common/items/buying/awaitPurchase.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { buttonRow, narrowButton } from '../../widgets/detailParts.ts';
import { signButton } from '../../widgets/SignButton.ts';
import { BookBtnType, BookConst } from '../BookConst.ts';
import type { BookController } from '../BookController.ts';
import { BookUtil } from '../BookUtil.ts';
import type { BookVo } from '../BookVo.ts';
import { bookCard } from './BookCard.ts';
import { canCompose, compose } from './compose.ts';

const { up, down, change, piece, show } = BookBtnType;

const BookOperationSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    bookCard('card', { left: 34, top: 62 }),
    signButton('shareBtn', { icon: 'icon/share', caption: tr(4003), left: 486, top: 62 }),
    buttonRow(
      button('reformBtn', { colour: 'blue', label: tr(7213), ...narrowButton }),
      button('strengthBtn', { colour: 'jade', ...narrowButton }),
      button('equipBtn', { ...narrowButton }),
      button('closeBtn', { colour: 'blue', label: tr(7251), width: 252, height: 60 }),
    ),
  ),
);

const equipWords: Partial<Record<BookBtnType, number>> = { [up]: 7239, [down]: 7240, [change]: 4009 };

/** A book or its pieces, and what can be done with it. */
export class BookOperationView extends viewOf(BookOperationSkin)<BookController> {
  private book!: BookVo;
  private mode: BookBtnType = show;

  protected override childrenCreated(): void {
    // The popup and the list behind it make way for whatever follows.
    const leaving = (action: (book: BookVo) => unknown) => () => {
      App.ViewManager.closeView(this);
      App.ViewManager.close(ViewConst.BookListView);
      action(this.book);
    };
    const improve = (panel: number) => (book: BookVo) => App.ViewManager.open(ViewConst.BookStrengReform, panel, book);
    this.equipBtn.on(
      'tap',
      leaving((book) => this.equip(book)),
    );
    this.strengthBtn.on(
      'tap',
      leaving((book) => (this.mode === piece ? compose(book) : improve(ViewConst.BookStreng)(book))),
    );
    this.reformBtn.on('tap', leaving(improve(ViewConst.BookReform)));
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
    this.shareBtn.on('tap', () => this.shareBtn.share(ShareType.ORDNANCE, this.book.uid));
    hearGains(this, () => this.draw());
    fingerAt(this.strengthBtn, 'ordnance_enhanced_btn');
  }

  override open(book: BookVo, mode: BookBtnType): void {
    super.open();
    this.book = book;
    this.mode = mode;
    this.draw();
  }

  override updateByModel(): void {
    this.draw();
  }

  private draw(): void {
    const { book, mode } = this;
    const isPiece = mode === piece;
    const isOwn = !isPiece && mode !== show;
    this.dlg.title = App.tr(isPiece ? 7237 : 7238);
    if (isPiece) this.card.showPiece(book);
    else this.card.showBook(book);
    fitWindow(this.dlg, this.card);

    for (const part of [this.equipBtn, this.reformBtn, this.shareBtn]) part.visible = isOwn;
    this.strengthBtn.visible = mode !== show;
    this.closeBtn.visible = mode === show;
    this.strengthBtn.label = App.tr(isPiece ? 7236 : 7212);
    // Grey, not disabled: a tap tells what is missing.
    assign(this.strengthBtn, { grey: isPiece && !canCompose(book), enabled: true });
    // Until a book has come, its pieces still count.
    if (isPiece) awaitPurchase(this, this.strengthBtn);
    this.equipBtn.label = App.tr(equipWords[mode] ?? 7239);
    this.equipBtn.colour = mode === down ? 'red' : 'gold';
    fingerAt(this.equipBtn, mode === up && 'ordnance_install_btn');

    const rivals = this.controller.model.getTypeBookListByArmy(book.arms, book.position);
    this.strengthBtn.dot = isOwn && book.eq === 1 && BookUtil.canStBook(book);
    this.reformBtn.dot = isOwn && book.eq === 1 && BookUtil.canRfBook(book);
    this.equipBtn.dot = mode === change && rivals.some(({ sc }) => sc > book.sc);
  }

  private equip(book: BookVo): void {
    if (this.mode === up) this.applyFunc(BookConst.BOOK_EQUIP_REQ, { type: book.arms, uid: book.uid });
    else if (this.mode === down) this.applyFunc(BookConst.BOOK_UNLOAD_REQ, book.uid);
    else App.ViewManager.open(ViewConst.BookListView, book);
  }
}
