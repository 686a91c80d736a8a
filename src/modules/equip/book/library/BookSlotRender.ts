import { formatCount } from '#common/text/numbers.ts';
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

export interface BookPage {
  readonly army: BookArmy;
  /** 4, 6 or 8. */
  readonly positions: number;
}

const BookPageSkin = skin(
  { width: 564, height: '100%' },
  group(
    { at: [0, 8, 564, 72], flow: 'row', gap: 10, align: 'center', cross: 'center' },
    image('campImg', { width: 78, height: 69 }),
    label('scoreLb', { look: 'h b' }),
  ),
  group(
    { left: 0, right: 0, top: 80, bottom: 8 },
    rowGroup('slotList', { row: BookPositionItem, flow: 'tile', gap: 8, centerX: 0, centerY: 0 }),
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
    Object.assign(this.slotList, { rowWidth, width: columns * (rowWidth + 8) - 8 });
    this.slotList.data = Array.from({ length: positions }, (_, index) => ({ army, index }));
  }
}
