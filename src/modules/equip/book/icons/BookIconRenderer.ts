const BookIconBaseSkin = skin(
  { width: 120, height: 142 },
  bookIcon('icon', { at: [0, 6, 120, 136] }),
  group('equippedGp', { at: [4, 0, 68, 26], touchEnabled: false }, frame('ui/plate'), label({ ...whole, look: 'c lit x', text: tr(7268) })),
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
    this.equippedGp.visible = isBook && entry.eq === 1;
  }
}

/** The options of a grid of them, four in a row. */
export const bookGrid = { row: BookIconRenderer, tileLayout: true, itemWidth: 120, itemHeight: 142, verticalGap: 4 } as const;
