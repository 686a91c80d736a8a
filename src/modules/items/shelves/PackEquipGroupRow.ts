import { showDetail } from '#common/items/icons/showDetail.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { RowGroup } from '#engine/scroll/RowGroup.ts';
import { type GearCell, PackEquipRender } from './PackEquipRender.ts';
import { PackItemGroupRowSkin } from './PackItemGroupRowSkin.ts';
import { showGear } from './taps.ts';

/** What a tap on a cell of gear shows. */
export function showCell({ equipVo, itemVo }: GearCell): void {
  if (equipVo) showGear(equipVo);
  else if (itemVo) showDetail(itemVo.id);
}

/** A row of gear, each piece in a cell of its own. */
export class PackEquipGroupRow extends rowOf(PackItemGroupRowSkin)<readonly GearCell[]> {
  private readonly cells = new RowGroup<GearCell>();

  protected override childrenCreated(): void {
    assign(this.cells, { row: PackEquipRender, flow: 'row', gap: 21, padding: [0, 10, 0, 10] });
    this.add(this.cells).on('itemTap', ({ item }) => showCell(item));
    this.on('removed', () => assign(this.cells, { data: [] }));
  }

  protected override dataChanged(): void {
    this.cells.data = copyTab(this.data);
  }
}
