import { fingerAt } from '#common/guide.ts';
import { setGrayFilter } from '#common/look/filters.ts';
import { assign } from '#engine/assign.ts';
import { redDot } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import { BookArmy, BookBtnType } from '../BookConst.ts';
import { BookUtil } from '../BookUtil.ts';
import { bookIcon } from '../icons/BookIconBaseView.ts';

interface Position {
  readonly army: BookArmy;
  /** From 0. */
  readonly index: number;
}

const BookPositionSkin = skin(
  { width: 268, height: '100%' },
  image('ground', { ...whole }),
  bookIcon('bookIcon', { left: 12, centerY: 0, width: 96, height: 96 }),
  image('lockImg', { source: 'icon/lock', left: 34, centerY: 0, width: 52, height: 52 }),
  group(
    { left: 116, right: 6, centerY: 0, height: 98 },
    label('givesLb', { left: 0, right: 0, top: 0, height: 50 }),
    label('nameLb', { left: 0, right: 0, top: 50, height: 48 }),
  ),
  redDot('newDot', { right: -4, top: -4 }),
);

/** One position of a kind of troops: what it gives, and its book, the shadow of one that would fit, or a lock. */
export class BookPositionItem extends rowOf(BookPositionSkin)<Position> {
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.bookIcon.showMore = false;
    this.on('tap', () => {
      App.SoundManager?.playEffect(SoundConst.button_effect);
      openPosition(this.data);
    });
  }

  protected override dataChanged(): void {
    const { bookIcon: icon } = this;
    const { army, index } = this.data;
    const opensAt = BookUtil.isSlotLock(army, index);
    const book = opensAt ? undefined : BookUtil.getEquipBookByArmyAndPos(army, index + 1);
    const sample = BookUtil.getBookInitIconByArmyAndPos(army, index + 1);
    const gives = BookUtil.getAttr(sample?.attrtypes ?? '').map(({ k }) => AttrConfig.getAttrName(k));
    if (book) icon.setSlotShowBook(book);
    else icon.setBookGray(sample?.icon ?? '');
    setGrayFilter(icon, !book);
    this.touchEnabled = !opensAt;
    this.ground.source = opensAt ? 'ui/panel-dark' : 'ui/panel-light';
    this.lockImg.visible = opensAt > 0;
    assign(this.givesLb, {
      text: `${index + 1}. ${gives.join(', ')}`,
      look: opensAt ? 'night s b lines muted' : 's b lines',
    });
    assign(this.nameLb, {
      text: opensAt ? App.tr(7206, opensAt) : (book?.name ?? App.tr(7272)),
      look: opensAt ? 'night s lines bad' : 's lines muted',
    });
    this.newDot.value = BookUtil.needsAttention(army - 1, index);
    fingerAt(this, army === BookArmy.Infantry && index === 0 && 'ordnance_infantry_btn');
  }
}

function openPosition({ army, index }: Position): void {
  const owned = modelOf(ControllerConst.Book)?.getTypeBookListByArmy(army, index + 1) ?? [];
  const equipped = BookUtil.getEquipBookByArmyAndPos(army, index + 1);
  const best = BookUtil.getBestBookByArmyAndPos(army - 1, index);
  const isOnly = owned.length === 1;
  if (equipped) App.ViewManager.open(ViewConst.BookOperate, equipped, isOnly ? BookBtnType.down : BookBtnType.change);
  else if (best && isOnly) App.ViewManager.open(ViewConst.BookOperate, best, BookBtnType.up);
  else App.ViewManager.open(ViewConst.BookListView, best);
}
