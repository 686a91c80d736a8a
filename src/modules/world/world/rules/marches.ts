import { product, sum } from '#common/text/decimals.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** What a march takes, for client and local server. Both give the value of a key of `world_init` as `setting`. */

type Read = (key: Setting<'world_init'>) => string | undefined;

/** Not rounded. `speed` is what buffs add, 0.2 for a fifth. */
export function marchSeconds(setting: Read, from: Point, to: Point, speed = 0): number {
  const distance = Math.sqrt((from.x - to.x) ** 2 + (from.y - to.y) ** 2);
  const travel = product(distance, Number(setting('marchUnitTime')));
  return Math.round(Number(setting('marchBaseTime')) + travel) / (1 + speed);
}

/** Grain for one attack. `saving` is the share that buffs take off; beyond all of it they bring nothing. */
export function marchFood(setting: Read, seconds: number, troops: number, saving = 0): number {
  const onTheWay = product(seconds, Number(setting('foodTimeCost')));
  const base = Math.ceil(sum(onTheWay, product(troops, Number(setting('foodArmyCost')))));
  // A sum of buffs carries the noise of fractions, which must not cost a whole grain more.
  return Math.ceil(product(base, Math.max(0, Number((1 - saving).toFixed(6)))));
}
