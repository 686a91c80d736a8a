import type { Pair } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { Log } from '#engine/Log.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { PackEquipKind } from '#framework/ids/PackEquipKind.ts';
import type { PackEquipSort } from '#framework/ids/PackEquipSort.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BagItems } from './BagItems.ts';
import { piecesLike } from './exchangeable.ts';
import type { ItemCount } from './messages.ts';
import { byQuality, gearOrder, inBag, ordered, partOf, relicOrder } from './order.ts';

/** What lists of the bag show. */
export interface BagEntry {
  readonly item: ItemCount;
  readonly isNew: boolean;
}

/** The two pages of gear, whose pieces are kept and marked by modules of their own. */
const gearPages = [
  {
    category: PackCategory.EQUIP,
    count: () => modelOf(ControllerConst.Equip)?.getEquipNewNum() ?? 0,
    clear: () => modelOf(ControllerConst.Equip)?.clearNewEquips(),
  },
  {
    category: PackCategory.ARTIFACT,
    count: () => modelOf(ControllerConst.Artifact)?.getArtifactNewNum() ?? 0,
    clear: () => modelOf(ControllerConst.Artifact)?.clearNewArtifacts(),
  },
] as const;

const pagesOf = (page: number | undefined) => (page === undefined ? gearPages : gearPages.slice(page, page + 1));

/** What the player holds. Lists hand out the bag's own entries, so that a count is always the present one. */
export class PackModel extends BagItems {
  /** The item whose details stand among the rows of a list; 0 for none. */
  curItemId = 0;

  private where(isWanted: (id: number) => boolean): ItemCount[] {
    return this.packData?.item.filter(({ id }) => isWanted(id)) ?? [];
  }

  // ---- lists ----

  getItemsByKind(category: number): ItemCount[] {
    return this.where((id) => ItemConfig.base[id]?.category === category);
  }

  /** A tab of the bag. */
  getItemListByKind(category: number): BagEntry[] {
    const listed = this.where((id) => {
      const row = ItemConfig.base[id];
      if (!row) Log.trace('不存在物品id:', id);
      return row?.category === category && row.isshow === 1;
    });
    return ordered(listed, inBag).map((item) => ({ item, isNew: this.isItemNew(item.id) }));
  }

  getBagEquipItems(part: number = PackEquipKind.ALL, sort?: PackEquipSort): ItemCount[] {
    const isOfPart = ({ id }: ItemCount) => {
      const row = ItemConfig.base[id];
      return part === PackEquipKind.ALL || (row !== undefined && partOf(row) === part);
    };
    return ordered(this.getItemsByKind(PackCategory.EQUIP).filter(isOfPart), gearOrder(sort));
  }

  getBagArtifactItems(sort?: PackArtifactSort): ItemCount[] {
    return ordered(this.getItemsByKind(PackCategory.ARTIFACT), relicOrder(sort));
  }

  getBagEquipItemNum = (): number => this.getItemsByKind(PackCategory.EQUIP).length;
  getBagArtifactItemNum = (): number => this.getItemsByKind(PackCategory.ARTIFACT).length;

  getBookPieceList = (): ItemCount[] => this.where((id) => id >= 36000 && id < 36999);
  getDevicesPieceList = (): ItemCount[] => this.where((id) => id >= 39181 && id <= 39280).sort((a, b) => b.id - a.id);

  /** What strengthens gear of one part, or any gear. Screens of growth count it down: they get copies. */
  getIntensifyItems = (part?: number): ItemCount[] => this.copiesOf(ItemConfig.getintensifyItemIds(part));
  getFeatherEXPItems = (): ItemCount[] => this.copiesOf(ItemConfig.getItemsByEffect(PackEff.FEATHEREXP));
  getArmorIntensifyItems = (): ItemCount[] => this.copiesOf(ItemConfig.getArmorintensifyItemIds());

  private copiesOf(ids: readonly number[]): ItemCount[] {
    const held = this.where((id) => ids.includes(id));
    return ordered(held, byQuality).map((item) => ({ ...item }));
  }

  getExPieceCounts = (hero: number): Pair[] => piecesLike(hero, (piece) => this.getItemCount(piece));

  // ---- what is new ----

  private newOf(category: number): number[] {
    return [...this.newItems.keys()].filter((id) => ItemConfig.base[id]?.category === category);
  }

  getItemNewByCategory(category: number): number {
    return this.newOf(category).length;
  }

  clearItemNewByCategory(category: number): void {
    for (const id of this.newOf(category)) this.removeNewItem(id);
  }

  /** New things in a tab. That of gear has two pages, 0 for gear and 1 for relics. */
  getItemNewByKind(tab: number | undefined, page?: number): number {
    if (tab === undefined) return 0;
    if (tab !== PackCategory.EQUIP) return this.getItemNewByCategory(tab);
    const counts = pagesOf(page).map(({ category, count }): number => this.getItemNewByCategory(category) + count());
    return counts.reduce((sum, count) => sum + count, 0);
  }

  clearItemNewByKind(tab: number | undefined, page?: number): void {
    if (tab === undefined) return;
    if (tab !== PackCategory.EQUIP) {
      this.clearItemNewByCategory(tab);
      return;
    }
    for (const { category, clear } of pagesOf(page)) {
      this.clearItemNewByCategory(category);
      clear();
    }
  }

  // ---- the current item ----

  setItemId(id: number, tells = true): void {
    this.curItemId = id;
    if (tells) this.notify();
  }

  setDefatultItemId(tells = true): void {
    this.setItemId(0, tells);
  }

  isShowItemDetail(): boolean {
    return this.curItemId !== 0;
  }
}
