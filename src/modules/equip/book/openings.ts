import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { BookConfig } from './BookConfig.ts';
import { BookBtnType, BookCategory } from './BookConst.ts';
import { BookUtil } from './BookUtil.ts';
import { BookVo } from './BookVo.ts';
import type { BookRow } from './rows.ts';

/** The player's first equipped book. Who has none is shown one that stands nowhere. */
const equipped = () => modelOf(ControllerConst.Book)?.bs.find(({ eq }) => eq) ?? best();

/** At its highest level, fully reformed. */
function best(): BookVo {
  const book = new BookVo(BookConfig.getBookById(60_010) as BookRow);
  const att = book.pAttrs.map(({ id, value }) => ({ id, val: value * 5.5 }));
  book.refreshItemDataByService({ uid: 'b0', tid: book.tid, lv: 20, re: 10, eq: 0, sc: 12_345, att });
  return book;
}

const showPieces = () => {
  const tabs = App.ViewManager.getOpenView(ViewConst.BookStorage)?.storeTabs;
  tabs?.openSeclect(BookCategory.BookPiece);
  tabs?.emit('change');
};

export const openings: Openings = {
  BookMain: [],
  'BookMain.storage': [ViewConst.BookStorage],
  'BookMain.pieces': { args: [ViewConst.BookStorage], after: showPieces },
  BookListView: () => [equipped()],
  'BookListView.empty': [],
  BookOperate: () => [equipped(), BookBtnType.change],
  'BookOperate.up': () => [best(), BookBtnType.up],
  'BookOperate.down': () => [equipped(), BookBtnType.down],
  'BookOperate.piece': () => [BookUtil.getOneBookByPieceId(36_003) as BookVo, BookBtnType.piece],
  'BookOperate.shared': () => [best(), BookBtnType.show],
  BookDetial: [60_040],
  BookPiece: [{ id: 36_000, quality: 6 }],
  BookStrengReform: () => [ViewConst.BookStreng, equipped()],
  BookStreng: () => [equipped()],
  BookReform: () => [equipped()],
  'BookStrengReform.reform': () => [ViewConst.BookReform, equipped()],
  'BookStrengReform.top': () => [ViewConst.BookStreng, best()],
  'BookStrengReform.reformed': () => [ViewConst.BookReform, best()],
};
