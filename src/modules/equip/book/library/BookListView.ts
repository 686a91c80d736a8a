import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { leadButton } from '#common/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { attrChoices, powerChange } from '../../attributes/choices.ts';
import { BookBtnType } from '../BookConst.ts';
import type { BookController } from '../BookController.ts';
import { BookUtil } from '../BookUtil.ts';
import type { BookVo } from '../BookVo.ts';
import { BookIconBaseView } from '../icons/BookIconBaseView.ts';

/** A book that fits the position. */
class BookChoice extends choiceRow(BookIconBaseView)<BookVo> {
  protected override dataChanged(): void {
    const { name, attrBase, eq, sc, arms, position } = this.data;
    const change = eq ? { note: App.tr(7268) } : powerChange(sc, BookUtil.getEquipBookByArmyAndPos(arms, position)?.sc);
    this.icon.setSlotShowBook(this.data, true);
    this.icon.showMore = false;
    showChoice(this, { name, values: attrChoices(attrBase), ...change });
  }
}

const BookListSkin = chooseWindow({
  title: tr(7265),
  row: BookChoice,
  scene: 'books',
  hint: tr(7266),
  line: tr(7267),
  lead: [leadButton('jumpWorldBtn', { label: tr(10538) })],
});

/** The books that fit one position. */
export class BookListView extends viewOf(BookListSkin)<BookController> {
  protected override childrenCreated(): void {
    this.list.onSelect = (book) =>
      App.ViewManager.open(ViewConst.BookOperate, book, book.eq ? BookBtnType.down : BookBtnType.up);
    this.jumpWorldBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      ShowUtils.jumpToDlg(ViewMapingIndex.BloodWarBig);
    });
  }

  /** With any book of that position. */
  override open(book?: BookVo): void {
    super.open();
    const fitting = book ? this.controller.model.getTypeBookListByArmy(book.arms, book.position) : [];
    showChoices(
      this,
      fitting.sort((a, b) => b.quality - a.quality),
    );
  }
}
