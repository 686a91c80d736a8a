import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ItemRow } from '#common/items/ItemRow.ts';
import { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { PackEquipSort } from '#framework/ids/PackEquipSort.ts';
import type { ItemCount } from './messages.ts';

type Key = (row: ItemRow) => number;
/** The first key in which two rows differ decides. */
type Order = readonly Key[];

const quality: Key = (row) => row.quality ?? 0;
const best: Key = (row) => -quality(row);
const id: Key = (row) => row.id;
const mostEffect: Key = (row) => -(row.effecttype ?? 0);

/** The part of a hero's gear that an item strengthens. */
export const partOf = ({ param }: ItemRow): number => Number.parseInt(String(param), 10) || 0;

export function ordered(items: readonly ItemCount[], order: Order): ItemCount[] {
  const rows = items.flatMap((item) => {
    const row = ItemConfig.base[item.id];
    return row ? [{ item, row }] : [];
  });
  rows.sort((a, b) => {
    for (const key of order) {
      const difference = key(a.row) - key(b.row);
      if (difference !== 0) return difference;
    }
    return 0;
  });
  return rows.map(({ item }) => item);
}

export const inBag: Order = [(row) => row.sequence ?? 0, best, id];
export const byQuality: Order = [best];

export function gearOrder(sort?: PackEquipSort): Order {
  if (sort === PackEquipSort.QUALITY_DOWN) return [best, partOf];
  return sort === PackEquipSort.QUALITY_UP ? [quality, partOf] : [partOf, best, id];
}

const { GET_DOWN, QUALITY_DOWN, STRENGTH_DOWN, BREACH_DOWN } = PackArtifactSort;
const down: readonly (PackArtifactSort | undefined)[] = [GET_DOWN, QUALITY_DOWN, STRENGTH_DOWN, BREACH_DOWN];

export const relicOrder = (sort?: PackArtifactSort): Order => [mostEffect, down.includes(sort) ? best : quality, id];
