import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { BookReformView } from './improve/BookReformView.ts';
import { BookStrengReformView } from './improve/BookStrengReformView.ts';
import type { BookStrengView } from './improve/BookStrengView.ts';
import { BookListView } from './library/BookListView.ts';
import { BookMainView } from './library/BookMainView.ts';
import type { BookStorageView } from './library/BookStorageView.ts';
import type { BookView } from './library/BookView.ts';
import { BookDetailView } from './popups/BookDetailView.ts';
import { BookOperationView } from './popups/BookOperationView.ts';
import { BookPieceTipView } from './popups/BookPieceTipView.ts';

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
