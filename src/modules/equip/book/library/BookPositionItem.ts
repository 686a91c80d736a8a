import { fingerAt } from '#common/guide.ts';
import { setGrayFilter } from '#common/look/filters.ts';
import { redDot } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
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
  { width: '100%', height: 176 },
  image({ source: 'ui/panel-light', ...whole }),
  bookIcon('bookIcon', { left: 4, right: 4, top: 22, height: 140 }),
  group(
    'lockGp',
    { centerX: 0, top: 22, width: 96, height: 96, touchEnabled: false },
    image({ source: 'icon/lock', at: [28, 14, 40] }),
    label('lockLb', { at: [0, 58, 96, 26], look: 'c lit s' }),
  ),
  redDot('newDot', { right: 4, top: 4 }),
);

/** One position of a kind of troops: its book, the shadow of one that would fit, or a lock. */
export class BookPositionItem extends rowOf(BookPositionSkin)<Position> {
  protected override dataChanged(): void {
    const { bookIcon: icon } = this;
    const { army, index } = this.data;
    const opensAt = BookUtil.isSlotLock(army, index);
    const book = opensAt ? undefined : BookUtil.getEquipBookByArmyAndPos(army, index + 1);
    const sample = BookUtil.getBookInitIconByArmyAndPos(army, index + 1);
    const gives = BookUtil.getAttr(sample?.attrtypes ?? '').map(({ k }) => AttrConfig.getAttrName(k));
    icon.showMore = true;
    icon.setName(`${index + 1}.${gives.join('')}`);
    if (book) icon.setSlotShowBook(book);
    else icon.setBookGray(sample?.icon ?? '');
    setGrayFilter(icon, !book);
    icon.setItemHandler(openPosition, undefined, this.data);
    icon.touchEnabled = !opensAt;
    this.lockGp.visible = opensAt > 0;
    this.lockLb.text = App.tr(7206, opensAt);
    this.newDot.value = BookUtil.needsAttention(army - 1, index);
    fingerAt(icon, army === BookArmy.Infantry && index === 0 && 'ordnance_infantry_btn');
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
