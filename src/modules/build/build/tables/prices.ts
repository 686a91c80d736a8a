import { splitMuilt } from '#common/cells/pairs.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { buffSum, city, getInitValue } from './tables.ts';

/** What time, troops and healing cost. Amounts are plain doubles, rounded in the order in which they stand here. */

/** An amount of an item or resource. */
export interface Cost {
  id: number;
  c: number;
}

/** Type of the buffs that make healing cheaper. */
const cheaperHealing = 47;

/** For each barracks the troops that it trains, their number in buffs, and the setting with their price. */
const barracks: Readonly<
  Record<number, { readonly troops: number; readonly effect: number; readonly cost: Setting<'build_init'> }>
> = {
  [BuildId.INFANTRY]: { troops: ResourceConst.INFANTRY, effect: 9, cost: 'infantryCost' },
  [BuildId.SOWAR]: { troops: ResourceConst.SOWAR, effect: 10, cost: 'cavalryCost' },
  [BuildId.ARCHER]: { troops: ResourceConst.ARCHER, effect: 11, cost: 'archerCost' },
  [BuildId.SCHEMER]: { troops: ResourceConst.ADVISER, effect: 12, cost: 'adviserCost' },
};

/** The kind of troops that a barracks trains, as buffs name it; 0 for other buildings. */
export const getEffByBuildId = (building: number): number => barracks[building]?.effect ?? 0;
export const troopsOf = (building: number): number => barracks[building]?.troops ?? 0;

/** What it costs to finish at once what takes so many seconds. */
export function getCostByTime(seconds = 0): Cost {
  const [id = 0, price = 0] = String(getInitValue('timeSpeed')).split(':').map(Number);
  return { id, c: seconds > 0 ? Math.ceil(seconds / 60) * price : 0 };
}

export const getBuyReliveCost = (times: number): Cost => ({
  id: ResourceConst.COIN,
  c: times * Number(getInitValue('relivePrice')),
});

/** Asked for several times a second by the training screen. */
const prices = new WeakMap<object, Map<number, readonly (readonly string[])[]>>();

/** The price of one soldier: items and amounts as they stand in the table. */
export function priceOfSoldier(building: number): readonly (readonly string[])[] {
  const known = prices.get(city) ?? new Map<number, readonly (readonly string[])[]>();
  prices.set(city, known);
  const price =
    known.get(building) ?? splitMuilt(String(getInitValue(barracks[building]?.cost ?? 'infantryCost')), ';', ':');
  known.set(building, price);
  return price;
}

/** What a batch of troops costs: items and amounts. */
export function getNeedCostRes(building: number, count: number): [item: number, amount: number][] {
  const buffs = buffSum(EffectTypeIds.TrainCost, getEffByBuildId(building));
  return priceOfSoldier(building).map(([item, amount]) => [
    Number(item),
    Math.ceil(Number(amount) * count * (1 + buffs)),
  ]);
}

/** What it costs to heal so many troops of a kind (`ResourceConst`): amounts by item. */
export function getCureById(troops: number, count: number): Record<number, number> {
  const building = Object.keys(barracks).find((id) => barracks[Number(id)]?.troops === troops) ?? BuildId.INFANTRY;
  const share = Number(getInitValue('cureRatio'));
  const saved = 1 - buffSum(cheaperHealing);
  return Object.fromEntries(
    getNeedCostRes(Number(building), count).map(([item, amount]) => [
      item,
      Math.ceil(Math.ceil(amount * share) * saved),
    ]),
  );
}
