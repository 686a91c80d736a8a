import { resources } from '#engine/resource/ResourceManager.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import type { Tables } from '#framework/start/content.ts';
import type { TableName } from '#resource/tables/src/ids/tables.ts';
import type { Pair } from '../cells/pairs.ts';
import { type Rows, rowsOf } from '../cells/tables.ts';
import { DataIdKind, getDataIdKind } from './DataIdKind.ts';
import { type Drop, parseDropItems } from './drops.ts';
import { getItemCount } from './held.ts';
import type { BuffItemRow, ItemRow, ResourceRow, ThingRow } from './ItemRow.ts';
import type { NameColour } from './icons/nameColour.ts';
import { type ItemLink, readLinks } from './itemLinks.ts';

type Id = number | string;

/** One icon of a list of rewards or prices, and what stands beside it. */
export interface RewardCell {
  readonly item: Drop;
  readonly showNum: boolean;
  readonly showName: boolean;
  readonly showLeftIcon: boolean;
  /** Colour of the name: true for cream, absent for that of the quality. */
  readonly color: NameColour;
}

type CellLooks = [showNum?: boolean, showName?: boolean, showLeftIcon?: boolean, color?: NameColour];

/** Where the rows of all kinds of things stand. */
const tablesOf: Readonly<Record<DataIdKind, readonly TableName[]>> = {
  [DataIdKind.INVALID]: [],
  [DataIdKind.RES]: ['item_resource'],
  [DataIdKind.HERO]: ['hero_info'],
  [DataIdKind.ITEM]: ['item_base'],
  [DataIdKind.EQUIP]: ['equip_ebase'],
  [DataIdKind.BUFF]: ['buff_base'],
  [DataIdKind.BOOK]: ['book_base'],
  [DataIdKind.ARTIFACT]: ['artifact_base'],
  [DataIdKind.ARMOR]: ['armor_base'],
  [DataIdKind.FEATHER]: ['feather_base', 'feather_soul'],
  [DataIdKind.GODSUIT]: ['godsuit_base'],
  [DataIdKind.DEVICES]: ['devices_base'],
};

/**
 * Everything that can be a reward, a price or a thing in the bag has an id of one id space: `getItemData` finds its row,
 * whatever it is. Items proper have the ids from 30001 on.
 */
export class ItemConfig {
  static base: Rows<ItemRow> = {};
  static resource: Rows<ResourceRow> = {};
  static buffItem: Rows<BuffItemRow> = {};

  /** Items that make one queue faster; those for every queue are in all lists. */
  static buildSpeedItems: readonly ItemRow[] = [];
  static recruitSpeedItems: readonly ItemRow[] = [];
  static scienceSpeedItems: readonly ItemRow[] = [];
  static productSpeedItems: readonly ItemRow[] = [];
  static trapSpeedItems: readonly ItemRow[] = [];
  static hospitalSpeedItems: readonly ItemRow[] = [];

  private static tables: Tables = {};
  /** Read when they are first asked for. */
  private static drops: ReadonlyMap<number, readonly Drop[]> | undefined;
  /** Ids of items by what they do. */
  private static effects = new Map<number, readonly number[]>();

  static initConfig(tables: Tables): void {
    if (tables !== ItemConfig.tables) ItemConfig.drops = undefined;
    ItemConfig.tables = tables;
    ItemConfig.base = rowsOf(tables, 'item_base');
    ItemConfig.resource = rowsOf(tables, 'item_resource');
    ItemConfig.buffItem = rowsOf(tables, 'item_buffitem');
    ItemConfig.effects = new Map();
    ItemConfig.buildSpeedItems = fasterBy(PackEff.CreateBuildSpeedUp);
    ItemConfig.recruitSpeedItems = fasterBy(PackEff.TrainSpeedUp);
    ItemConfig.scienceSpeedItems = fasterBy(PackEff.ScienceSpeedUp);
    ItemConfig.productSpeedItems = fasterBy(PackEff.ProductSpeedUp);
    ItemConfig.trapSpeedItems = fasterBy(PackEff.TrapSpeedUp);
    ItemConfig.hospitalSpeedItems = fasterBy(PackEff.HospitalSpeedUp);
  }

  static getDataIdKind = getDataIdKind;

  /** The row of an id. Its fields depend on the kind of the id; those of items are known. */
  static getItemData<Row extends ThingRow = ItemRow>(id: Id | undefined): Row | undefined {
    for (const table of tablesOf[getDataIdKind(id)]) {
      const row = (ItemConfig.tables[table] as Rows<object> | undefined)?.[Number(id)] as Row | undefined;
      if (row) return row;
    }
    return undefined;
  }

  /** The id itself for a thing without a name. */
  static getItemName = (id: Id): string => ItemConfig.getItemData(id)?.name || String(id);

  /** The empty text for a picture that does not exist. */
  static getItemIcon(id: Id): string | undefined {
    const icon = ItemConfig.getItemData(id)?.icon;
    if (!icon) return undefined;
    return resources.knows(icon) ? icon : '';
  }

  static getItemQuality = (id: Id) => ItemConfig.getItemData(id)?.quality || undefined;
  static getItemSignIcon = (id: Id) => ItemConfig.getItemData(id)?.signicon || undefined;
  static getItemCategory = (id: Id) => ItemConfig.getItemData(id)?.category || undefined;
  static getItemEffecttype = (id: Id) => ItemConfig.getItemData(id)?.effecttype || undefined;

  static getIsHeroId = (id: Id): boolean => getDataIdKind(id) === DataIdKind.HERO;

  // ---- what boxes hold ----

  static getDropById(drop: Id): readonly Drop[] {
    ItemConfig.drops ??= parseDropItems(ItemConfig.tables);
    return ItemConfig.drops.get(Number(drop)) ?? [];
  }

  /** For a list of icons. */
  static getDropsData = (drop: Id, ...looks: CellLooks): RewardCell[] =>
    ItemConfig.getDropById(drop).map((item) => cellOf(item, looks));

  static getDropsData2 = (pairs: readonly Readonly<Pair>[] | undefined, ...looks: CellLooks): RewardCell[] =>
    (pairs ?? []).map(({ k, v }) => cellOf({ id: k, c: v }, looks));

  // ---- items by what they do ----

  /** Ids, ascending. */
  static getItemsByEffect(effect: number): readonly number[] {
    const known = ItemConfig.effects.get(effect);
    if (known) return known;
    const ids = itemsThat((type) => type === effect).map(({ id }) => id);
    ItemConfig.effects.set(effect, ids);
    return ids;
  }

  /** Items with this effect that the player holds, the cheapest first. */
  static getResItems = (effect: number): number[] =>
    ItemConfig.getItemsByEffect(effect)
      .filter((id) => getItemCount(id) > 0)
      .sort((a, b) => (ItemConfig.base[a]?.price ?? 0) - (ItemConfig.base[b]?.price ?? 0));

  /** Ids of items that strengthen gear of one part, or of all parts, one after the other. */
  static getintensifyItemIds(part?: number): number[] {
    const partOf = (id: number) => Number.parseInt(String(ItemConfig.base[id]?.param), 10);
    const ids = ItemConfig.getItemsByEffect(PackEff.EQUIPINTENSIFY);
    return part === undefined
      ? ids.toSorted((a, b) => partOf(a) - partOf(b))
      : ids.filter((id) => partOf(id) === Number(part));
  }

  static getArmorintensifyItemIds = (): readonly number[] => ItemConfig.getItemsByEffect(PackEff.ArmorEXP);

  /** Where this player can get the item. */
  static getItemLinkedParam = (id: Id): ItemLink[] => readLinks(ItemConfig.getItemData(id)?.linked);
}

const itemsThat = (does: (effect: number | undefined) => boolean): ItemRow[] =>
  Object.values(ItemConfig.base).filter(({ effecttype }) => does(effecttype));

const fasterBy = (queue: number): ItemRow[] => itemsThat((type) => type === PackEff.SpeedUp || type === queue);

const cellOf = (item: Drop, [showNum = true, showName = true, showLeftIcon = false, color]: CellLooks): RewardCell => ({
  item,
  showNum,
  showName,
  showLeftIcon,
  color,
});
