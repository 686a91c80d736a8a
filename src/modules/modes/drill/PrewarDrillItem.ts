import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { type DrillChapterRow, PrewarDrillConfig } from './PrewarDrillConfig.ts';
import { PrewarDrillHeadItem } from './PrewarDrillHeadItem.ts';

const PrewarDrillItemSkin = skin(
  { width: 564 },
  rowPanel({}),
  group(
    { at: [0, 0, 564, 36] },
    frame('ui/heading'),
    label('lvLb', { at: [40, 0, 300, 36], look: 'b' }),
    label('openLvLb', { at: [300, 0, 250, 36], look: 'r s bad' }),
  ),
  rowGroup('itemGp', {
    left: 32,
    top: 48,
    width: 500,
    flow: 'tile',
    columns: 3,
    gap: 15,
    rowWidth: 156,
    rowHeight: 160,
    row: PrewarDrillHeadItem,
  }),
);

interface DrillRow {
  readonly height: number;
  readonly itemData: DrillChapterRow;
}

/** A chapter with its stages. */
export class PrewarDrillItem extends rowOf(PrewarDrillItemSkin)<DrillRow> {
  protected override dataChanged(): void {
    const { height, itemData } = this.data;
    this.height = height;
    this.lvLb.text = itemData.name;
    this.openLvLb.text = PrewarDrillConfig.getChapterIsLockById(itemData.id) ? itemData.desc : '';
    this.itemGp.data = PrewarDrillConfig.getChapterListById(itemData.id);
  }
}
