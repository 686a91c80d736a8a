import { askFirst } from '#common/alerts/askFirst.ts';
import { notePurchase } from '#common/items/buying/awaitPurchase.ts';
import { getItemCount } from '#common/items/held.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { BookConfig } from '../BookConfig.ts';
import { BookConst } from '../BookConst.ts';
import { BookUtil } from '../BookUtil.ts';
import type { BookVo } from '../BookVo.ts';

const missingFor = ({ pId, pNum }: BookVo): number => pNum - getItemCount(pId);
const universal = (): number => getItemCount(BookConfig.getInitNumber('universalPiece'));

/** Whether the pieces are enough, with universal ones for the gap. */
export const canCompose = (book: BookVo): boolean => universal() >= missingFor(book);

/** Makes a book of its pieces. The player is asked before universal ones fill the gap. */
export function compose(book: BookVo): void {
  const { tid, name } = book;
  const handler = () =>
    notePurchase(App.ControllerManager.applyFunc(ControllerConst.Book, BookConst.BOOK_COMPOSE_REQ, tid));
  const missing = missingFor(book);
  if (BookUtil.isStorageFull()) say(7227);
  else if (missing <= 0) handler();
  else if (!canCompose(book)) say(7226);
  else askFirst(App.tr(7231, missing, name), handler);
}
