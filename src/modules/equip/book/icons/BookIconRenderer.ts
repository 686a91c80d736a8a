import { ItemConfig } from '#common/items/ItemConfig.ts';
import { showDetail } from '#common/items/icons/showDetail.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BookBtnType } from '../BookConst.ts';
import type { PieceEntry } from '../BookModel.ts';
import { BookUtil } from '../BookUtil.ts';
import { BookVo } from '../BookVo.ts';
import { bookIcon } from './BookIconBaseView.ts';

const BookIconBaseSkin = skin(
  { width: 132, height: 176 },
  frame('ui/panel-light'),
  bookIcon('icon', { at: [6, 12, 120, 136] }),
  label('equippedLb', { at: [6, 146, 120, 22], look: 'c x good', text: tr(7268) }),
);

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

/** A book or a stack of pieces in a list. */
export class BookIconRenderer extends rowOf(BookIconBaseSkin)<BookVo | PieceEntry> {
  protected override dataChanged(): void {
    const { data: entry, icon } = this;
    const isBook = entry instanceof BookVo;
    icon.showNamed(isBook ? entry : { ...ItemConfig.getItemData(entry.tid) }, true);
    icon.isPiece = !isBook && !BookUtil.isUniversalPiece(entry.tid);
    icon.count = isBook ? undefined : entry.c;
    icon.setItemHandler(openEntry, undefined, entry);
    this.equippedLb.visible = isBook && entry.eq === 1;
  }
}
