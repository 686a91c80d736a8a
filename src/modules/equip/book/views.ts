declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BookMain]: BookMainView;
    [ViewConst.Book]: BookView;
    [ViewConst.BookStorage]: BookStorageView;
    [ViewConst.BookListView]: BookListView;
    [ViewConst.BookOperate]: BookOperationView;
    [ViewConst.BookPiece]: BookPieceTipView;
    [ViewConst.BookDetial]: BookDetailView;
    [ViewConst.BookStrengReform]: BookStrengReformView;
    [ViewConst.BookStreng]: BookStrengView;
    [ViewConst.BookReform]: BookReformView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.BookMain, { BookMainView }, UI_Main],
  [ViewConst.BookListView, { BookListView }, UI_Main],
  [ViewConst.BookOperate, { BookOperationView }, UI_Main],
  [ViewConst.BookPiece, { BookPieceTipView }, UI_Main],
  [ViewConst.BookDetial, { BookDetailView }, UI_Popup],
  [ViewConst.BookStrengReform, { BookStrengReformView }, UI_Main],
];
