import { getItemCount } from '#common/items/held.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { HeroSortType } from '../HeroConst.ts';
import type { HeroData } from '../records/HeroData.ts';
import { carryOf } from '../rules/carry.ts';
import { getHeroSortCompare } from '../rules/orders.ts';

const troopsOfKind = [
  [HeroKind.Infantry, ResourceConst.INFANTRY],
  [HeroKind.Sowar, ResourceConst.SOWAR],
  [HeroKind.Archer, ResourceConst.ARCHER],
  [HeroKind.Adviser, ResourceConst.ADVISER],
] as const;

/** Hands out the lord's troops in the order of the heroes: each gets what he wants, or what is left of his kind. */
export function shareTroops(heroes: readonly HeroData[], wanted: (hero: HeroData) => number): Map<HeroData, number> {
  const pools = new Map<number, number>(troopsOfKind.map(([kind, troops]) => [kind, getItemCount(troops)]));
  const shares = new Map<HeroData, number>();
  for (const hero of heroes) {
    const left = pools.get(hero.kind) ?? Infinity;
    const share = Math.min(wanted(hero), left);
    pools.set(hero.kind, left - share);
    shares.set(hero, share);
  }
  return shares;
}

/** By what they would carry with the troops that the lord has. A hero who gets none carries nothing. */
export function byCarryOfShares(heroes: readonly HeroData[]): HeroData[] {
  const sorted = heroes.toSorted(getHeroSortCompare(HeroSortType.carry));
  const shares = shareTroops(sorted, (hero) => hero.getTroopsMax());
  const carry = (hero: HeroData) => carryOf(hero, shares.get(hero) ?? 0);
  const manage = (hero: HeroData) => hero.getAttrValById(AttrIds.MANAGE);
  return sorted.sort((a, b) => (shares.get(a) === shares.get(b) ? manage(b) - manage(a) : carry(b) - carry(a)));
}
