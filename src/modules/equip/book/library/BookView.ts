import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { findAttr } from '../../attributes/AttrVo.ts';
import { BookConfig } from '../BookConfig.ts';
import { bookArmies } from '../BookConst.ts';
import type { BookController } from '../BookController.ts';
import { BookUtil } from '../BookUtil.ts';
import type { BookSetting } from '../rows.ts';
import { BookSkin } from './BookSkin.ts';
import { shelfHeight } from './BookSlotRender.ts';

const heard: readonly Notice[] = [
  ProtoType.BOOK_LOAD_RES,
  ProtoType.BOOK_EQUIP_RES,
  ProtoType.BOOK_UNLOAD_RES,
  ProtoType.ITEM_UPDATE_PUSH,
  ProtoType.AVATAR_LVUP_PUSH,
  ProtoType.BOOK_STRENGTH_RES,
  ProtoType.BOOK_REMOULD_RES,
];

/** As much of the librarian as can be seen above the books. */
const keeperHeight = 292;

/** The attributes whose sums stand below the positions. */
function shownAttributes(): number[] {
  const firstTwo = (name: BookSetting) =>
    BookUtil.getAttr(BookConfig.getInitText(name))
      .slice(0, 2)
      .map(({ k }) => k);
  const troops = BookConfig.getInitText('bingliShow') === '1' ? [AttrIds.TROOPS] : [];
  return [...firstTwo('percentRatio'), ...firstTwo('valueRatio'), ...troops];
}

/** A page of positions for each kind of troops, and what their books add up to. */
export class BookView extends viewOf(BookSkin)<BookController> {
  private kindIndex = 0;
  /** How many positions of each kind show. A new level shows more of them at the next opening. */
  private positions = 0;

  protected override childrenCreated(): void {
    this.kindTabs.names = bookArmies.map(BookUtil.getArmyNameByKind);
    this.kindTabs.onSelectHandler = (kindIndex) => this.turnTo(kindIndex);
    this.prevBtn.on('tap', () => this.turnTo(this.kindIndex - 1));
    this.nextBtn.on('tap', () => this.turnTo(this.kindIndex + 1));
    this.pages.setPageViewChangeHandler((page) => page !== this.kindIndex && this.select(page));
    this.winBtn.on('tap', () => App.ViewManager.open(ViewConst.BloodWarMain));
  }

  override open(): void {
    super.open();
    this.positions = BookConfig.getSlotNumByAvatarLv(modelOf(ControllerConst.Avatar)?.getLv() ?? 0) ?? 0;
    this.placeKeeper();
    this.turnTo(0, false);
  }

  /** The keeper stands behind the books; where these leave less room than she is high, they hide more of her. */
  private placeKeeper(): void {
    const room = this.keeperGp.height - shelfHeight(this.positions);
    this.keeperImg.top = Math.max(14, room - keeperHeight);
  }

  override windowResized(): void {
    this.placeKeeper();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice && heard.includes(notice)) this.select(this.kindIndex);
  }

  private turnTo(kindIndex: number, glides = true): void {
    if (kindIndex < 0 || kindIndex >= bookArmies.length) return;
    this.select(kindIndex);
    // Not `pageToIndex`, which would not hear a tab that is tapped while the pages still glide.
    this.pages.page = kindIndex;
    this.pages.movePanel(glides);
  }

  private select(kindIndex: number): void {
    this.kindIndex = kindIndex;
    this.pages.refreshList(
      bookArmies.map((army) => ({ army, positions: this.positions })),
      false,
      false,
    );
    this.kindTabs.openSeclect(kindIndex);
    for (const other of bookArmies.keys())
      this.kindTabs.updateBtnRedPoint(other, Number(other !== kindIndex && this.controller.model.hasRed(other)));
    this.prevBtn.visible = kindIndex > 0;
    this.nextBtn.visible = kindIndex < bookArmies.length - 1;
    const sums = BookUtil.allArmyAttrsByArmy(kindIndex);
    this.attrs.show(
      shownAttributes().map((id) => {
        const { value = 0, attrType = AttrType.VAL } = findAttr(sums, id) ?? {};
        return value > 0 ? [id, `+${BookUtil.getBookAttrValStr(value, attrType)}`] : [id];
      }),
    );
  }
}
