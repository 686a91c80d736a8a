import { DataIdKind } from '#common/items/DataIdKind.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import { addDetail } from '#common/items/showItemDetail.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BookConfig } from './BookConfig.ts';
import type { BookIconBaseView } from './icons/BookIconBaseView.ts';

const showBook = (id: number) => App.ViewManager.open(ViewConst.BookDetial, id);

addKindIcon<BookIconBaseView>(DataIdKind.BOOK, 'BookIconBaseView', (icon, { item: { id }, uid, color, showName }) => {
  const own = uid !== undefined && modelOf(ControllerConst.Book)?.getBookDataByUid(String(uid));
  const book = own || BookConfig.getBookById(id);
  if (!book) return;
  icon.showNamed(book);
  icon.showMore = showName ?? false;
  icon.setNameColor(book, color);
  icon.setItemHandler(showBook, undefined, id);
});

addDetail(DataIdKind.BOOK, showBook);
