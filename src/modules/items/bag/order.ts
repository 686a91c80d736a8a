import { ItemConfig } from '../../../common/items/ItemConfig.ts';
import type { ItemRow } from '../../../common/items/ItemRow.ts';
import { PackArtifactSort } from '../../../framework/ids/PackArtifactSort.ts';
import { PackEquipSort } from '../../../framework/ids/PackEquipSort.ts';
import type { ItemCount } from './messages.ts';

type Order = (a: Readonly<ItemCount>, b: Readonly<ItemCount>) => number;

const quality = (row: ItemRow) => row.quality ?? 0;
const best = (row: ItemRow) => -quality(row);
const id = (row: ItemRow) => row.id;
const mostEffect = (row: ItemRow) => -(row.effecttype ?? 0);

/** The part of a hero's gear that an item strengthens. */
export const partOf = ({ param }: ItemRow): number => Number.parseInt(String(param), 10) || 0;

/** By the first key in which their rows differ. */
const by =
  (...keys: readonly ((row: ItemRow) => number)[]): Order =>
  (a, b) => {
    const [one, other] = [ItemConfig.base[a.id], ItemConfig.base[b.id]];
    if (!one || !other) return 0;
    for (const key of keys) {
      const difference = key(one) - key(other);
      if (difference !== 0) return difference;
    }
    return 0;
  };

export const inBag = by((row) => row.sequence ?? 0, best, id);
export const byQuality = by(best);

export function gearOrder(sort?: PackEquipSort): Order {
  if (sort === PackEquipSort.QUALITY_DOWN) return by(best, partOf);
  return sort === PackEquipSort.QUALITY_UP ? by(quality, partOf) : by(partOf, best, id);
}

const { GET_DOWN, QUALITY_DOWN, STRENGTH_DOWN, BREACH_DOWN } = PackArtifactSort;
const down: readonly (PackArtifactSort | undefined)[] = [GET_DOWN, QUALITY_DOWN, STRENGTH_DOWN, BREACH_DOWN];

export const relicOrder = (sort?: PackArtifactSort): Order => by(mostEffect, down.includes(sort) ? best : quality, id);
