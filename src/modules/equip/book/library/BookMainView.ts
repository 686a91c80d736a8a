import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { bookArmies } from '../BookConst.ts';
import type { BookController } from '../BookController.ts';
import { BookModel } from '../BookModel.ts';
import { BookStorageView } from './BookStorageView.ts';
import { BookView } from './BookView.ts';

const BookMainSkin = tabbedPage({
  silk: 'court',
  title: tr(7252),
  help: ViewMapingIndex.BookMain,
  names: [tr(7201), tr(7202)],
  views: [ViewConst.Book, ViewConst.BookStorage],
});

/** The library: the books of each kind of troops, and those in store. */
export class BookMainView extends viewOf(BookMainSkin)<BookController> {
  protected override _resGroup = 'release_book';

  override open(page: number = ViewConst.Book): void {
    super.open();
    App.ViewManager.registerSub(ViewConst.BookMain, ViewConst.Book, { BookView }, this.pageGp);
    App.ViewManager.registerSub(ViewConst.BookMain, ViewConst.BookStorage, { BookStorageView }, this.pageGp);
    this.tabs.openSeclectView(page);
    this.showDot();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    this.showDot();
    // The pages hear only the books' model, but silver, materials and the lord's level decide their marks and locks.
    if (model instanceof BookModel) return;
    for (const page of [ViewConst.Book, ViewConst.BookStorage])
      App.ViewManager.getOpenView(page)?.updateByModel(model, notice);
  }

  private showDot(): void {
    this.tabs.updateBtnRedPoint(
      ViewConst.Book,
      Number(bookArmies.some((kind) => this.controller.model.hasRed(kind - 1))),
    );
  }
}
