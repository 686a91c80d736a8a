import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ResourceRow } from '#common/items/ItemRow.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';

/** What the depot stores, in the order in which it is listed. */
export const depotResources = [ItemIds.WOOD, ItemIds.STONE, ItemIds.IRON, ItemIds.GRASS, ItemIds.SILVER_COIN] as const;

export const loadOf = (id: number): number => ItemConfig.getItemData<ResourceRow>(id)?.load || 1;
/** The limits of the depot are loads: the load of an amount of a resource, and the amount that makes up a load. */
export const getCarryByRes = (id: number, count: number): number => count * loadOf(id);
export const getResByCarry = (id: number, load: number): number => Math.floor(load / loadOf(id));

/** "4:500;5:200", by ascending ids and without those of which there are none. */
export const depotParam = (chosen: ReadonlyMap<number, number>): string =>
  [...chosen]
    .filter(([, count]) => count > 0)
    .sort(([a], [b]) => a - b)
    .map(([id, count]) => `${id}:${count}`)
    .join(';');
