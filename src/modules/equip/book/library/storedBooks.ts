import { showDetail } from '#common/items/icons/showDetail.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Stored } from '../../widgets/DepotPlace.ts';
import { BookBtnType } from '../BookConst.ts';
import type { PieceEntry } from '../BookModel.ts';
import { BookUtil } from '../BookUtil.ts';
import { BookVo } from '../BookVo.ts';

function openEntry(entry: BookVo | PieceEntry): void {
  if (!(entry instanceof BookVo) && BookUtil.isUniversalPiece(entry.tid)) {
    showDetail(entry.tid);
    return;
  }
  const isBook = entry instanceof BookVo;
  const book = isBook ? BookUtil.getOneBookByUid(entry.uid) : BookUtil.getOneBookByPieceId(entry.tid);
  if (!book) return;
  const ofBook = book.eq ? BookBtnType.down : BookBtnType.up;
  App.ViewManager.open(ViewConst.BookOperate, book, isBook ? ofBook : BookBtnType.piece);
}

/** A book or a stack of pieces, for the depot. */
export const storedBook = (entry: BookVo | PieceEntry): Stored => ({
  id: entry.tid,
  ...(entry instanceof BookVo ? { uid: entry.uid } : { count: entry.c }),
  show: () => openEntry(entry),
});
