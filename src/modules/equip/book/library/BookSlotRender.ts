import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { whole } from '#engine/layout/furniture/place.ts';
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

const BookPageSkin = skin(
  { width: 564, height: '100%' },
  group(
    { ...whole, flow: 'column', gap: 8, align: 'center', cross: 'center' },
    group(
      { height: 92, flow: 'row', gap: 10, cross: 'center' },
      image('campImg', { width: 104, height: 92 }),
      label('scoreLb', { look: 'h b' }),
    ),
    rowGroup('slotList', { row: BookPositionItem, flow: 'tile', gap: 8 }),
  ),
);

/** The positions of one kind of troops, in two rows. */
export class BookSlotRender extends rowOf(BookPageSkin)<BookPage> {
  protected override dataChanged(): void {
    const { army, positions } = this.data;
    const score = modelOf(ControllerConst.Book)?.getBookScoreByKind(army - 1) ?? 0;
    this.scoreLb.text = App.tr(7205, formatCount(Math.ceil(score)));
    this.campImg.source = BookUtil.getArmyByKind(army)?.picture ?? '';
    const columns = Math.ceil(positions / 2);
    const rowWidth = Math.min(200, Math.floor(556 / columns) - 8);
    assign(this.slotList, { rowWidth, width: columns * (rowWidth + 8) - 8 });
    this.slotList.data = Array.from({ length: positions }, (_, index) => ({ army, index }));
  }
}
