import { GridPanelView } from '#common/grids/GridPanelView.ts';
import type { IconEntry } from '#common/items/icons/ItemIconRenderer.ts';
import { ItemIconRenderer } from '#common/items/icons/ItemIconRenderer.ts';
import { PageArrows } from '#common/paging/PageArrows.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EquipConsumeRender } from '#modules/equip/strengthen/EquipConsumeRender.ts';
import type { ItemCount } from '../bag/messages.ts';
import type { PackModel } from '../bag/PackModel.ts';
import { showCell } from './PackEquipGroupRow.ts';
import type { GearCell } from './PackEquipRender.ts';
import { PackItemDetaiView } from './PackItemDetaiView.ts';
import { inRows } from './PackItemGroupRow.ts';
import { PackItemListSkin } from './PackItemListSkin.ts';

const grid = { colCnt: 4, itemWidth: 120, itemHeight: 122, horizontalGap: 21 } as const;

/** What its rows show. */
export type ListedItem = IconEntry & { readonly item: ItemCount };

/**
 * A kind of things (`PackCategory`) in rows of icons. The details of the bag's current item stand below its row.
 *
 *     this.list = this.listGrp.add(new PackItemListView());
 *     this.list.updateData(entries);
 */
export class PackItemListView extends rowOf(PackItemListSkin)<PackCategory> {
  itemKind: PackCategory = PackCategory.Resource;
  listData: readonly (readonly ListedItem[])[] = [];
  private readonly views: GridPanelView<IconEntry>[] = [];
  protected itemDetail: PackItemDetaiView | undefined;
  private equipList: GridPanelView<GearCell> | undefined;

  protected override childrenCreated(): void {
    new PageArrows(this.scroller);
    this.on('removed', this.clear, this);
  }

  protected get bag(): PackModel {
    return modelOf(ControllerConst.Pack) as PackModel;
  }

  protected override dataChanged(): void {
    if (this.data !== this.itemKind) {
      this.scroller.stop();
      this.scroller.scrollY = 0;
    }
    this.itemKind = this.data;
    if (this.itemKind === PackCategory.EQUIP) this.showGear();
    else this.updateData(this.bag.getItemListByKind(this.itemKind));
  }

  updateData(entries: readonly ListedItem[]): void {
    this.make();
    this.equipList?.destroy();
    this.equipList = undefined;
    this.listData = inRows(entries);
    while (this.views.length > this.listData.length) this.views.pop()?.destroy();
    this.listData.forEach((row, at) => {
      this.views[at] ??= this.contGroup.add(new GridPanelView({ ...grid, itemRenderer: ItemIconRenderer }));
      this.views[at]?.updateList(row);
    });
    this.showCurrent();
  }

  getItemCount(): number {
    return this.listData.reduce((sum, row) => sum + row.length, 0);
  }

  // ---- details ----

  private showCurrent(): void {
    const { curItemId } = this.bag;
    const row = this.listData.findIndex((entries) => entries.some(({ item }) => item.id === curItemId));
    const column = this.listData[row]?.findIndex(({ item }) => item.id === curItemId) ?? -1;
    const entry = this.listData[row]?.[column];
    if (entry) this.showItemDetail(row + 1, column, entry.item);
    else this.removeItemDetailView();
  }

  /** Shows an item's details below the row that stands before that place. */
  showItemDetail(index: number, column: number, item: ItemCount): void {
    const detail = this.itemDetail ?? this.newDetail();
    this.itemDetail = detail;
    detail.removeFromParent();
    this.contGroup.add(detail, index);
    detail.showItem(item, column);
    const { scroller } = this;
    const end = detail.y + detail.height;
    if (end - scroller.scrollY > scroller.height) scroller.scrollY = end - scroller.height;
  }

  /** Lists in other places offer something else than to use the item. */
  protected newDetail(): PackItemDetaiView {
    return new PackItemDetaiView();
  }

  removeItemDetailView(): void {
    this.itemDetail?.destroy();
    this.itemDetail = undefined;
  }

  // ---- gear ----

  private showGear(): void {
    this.updateData([]);
    const model = modelOf(ControllerConst.Equip);
    const pieces = model?.getBagEquips() ?? [];
    const guideType = ['equippack_fir_equip'] as const;
    const single = this.bag
      .getBagEquipItems()
      .flatMap(({ id, c }) => Array.from({ length: c }, () => ({ itemVo: { id, c: 1 } })));
    this.equipList = this.contGroup.add(
      new GridPanelView<GearCell>({
        ...grid,
        verticalGap: 14,
        itemRenderer: EquipConsumeRender,
        _handler: (cell) => this.onItemTap(cell),
      }),
    );
    this.equipList.updateList([
      ...pieces.map((piece, at) => ({ equipVo: copyTab(piece), ...(at === 0 && { guideType }) })),
      ...single,
    ]);
  }

  onItemTap(cell: GearCell): void {
    showCell(cell);
  }

  private clear(): void {
    for (const view of this.views.splice(0)) view.destroy();
    this.equipList?.destroy();
    this.equipList = undefined;
    this.removeItemDetailView();
  }
}
