import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { BookConfig } from './BookConfig.ts';
import { BookBtnType, BookConst } from './BookConst.ts';
import { BookVo } from './BookVo.ts';
import type { BookRecord } from './messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    bvo?: BookRecord;
  }
}

addShared(SharedKind.book, ({ bvo }) => {
  const row = bvo && BookConfig.getBookById(bvo.tid);
  if (!row) return;
  const book = new BookVo(row);
  book.refreshItemDataByService(bvo);
  App.ViewManager.open(ViewConst.BookOperate, book, BookBtnType.show);
});

addSender(ShareType.ORDNANCE, ({ uid = '' }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Book, BookConst.BOOK_SHARE_REQ, uid, channel),
);
