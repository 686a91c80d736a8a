import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { BookArmy } from '../BookConst.ts';
import { BookUtil } from '../BookUtil.ts';
import { BookPositionItem } from './BookPositionItem.ts';

interface BookPage {
  readonly army: BookArmy;
  /** 4, 6 or 8. */
  readonly positions: number;
}

const gap = 8;

/** Height of all positions of a page. Those of eight are lower, so that the power still has its place above them. */
export const shelfHeight = (positions: number): number => Math.ceil(positions / 2) * (rowHeightOf(positions) + gap);
const rowHeightOf = (positions: number): number => (positions > 6 ? 104 : 136);

const BookPageSkin = skin(
  { width: 564, height: '100%' },
  group(
    'scoreGp',
    { right: 10, width: 292, height: 92 },
    frame('ui/popup'),
    image('campImg', { at: [20, 10, 80, 71] }),
    label('scoreLb', { at: [110, 0, 170, 91], look: 'night h' }),
  ),
  rowGroup('slotList', { row: BookPositionItem, flow: 'tile', gap, left: 10, width: 544, bottom: 0, rowWidth: 268 }),
);

/** The positions of one kind of troops, two in a row. */
export class BookSlotRender extends rowOf(BookPageSkin)<BookPage> {
  protected override dataChanged(): void {
    const { army, positions } = this.data;
    const score = modelOf(ControllerConst.Book)?.getBookScoreByKind(army - 1) ?? 0;
    this.scoreLb.text = App.tr(7205, formatCount(Math.ceil(score)));
    this.campImg.source = BookUtil.getArmyByKind(army)?.picture ?? '';
    this.scoreGp.bottom = shelfHeight(positions) + gap;
    assign(this.slotList, { rowHeight: rowHeightOf(positions) });
    this.slotList.data = Array.from({ length: positions }, (_, index) => ({ army, index }));
  }
}
