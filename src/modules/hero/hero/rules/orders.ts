import { HeroKind } from '#framework/ids/HeroKind.ts';
import { HeroSortType } from '../HeroConst.ts';
import type { HeroData } from '../records/HeroData.ts';
import { getHeroCarry } from './carry.ts';

type Key = (hero: HeroData) => number;
type Comparison = (a: HeroData, b: HeroData) => number;

/** The highest value first; each further key decides only between equals. */
const by =
  (...keys: readonly Key[]): Comparison =>
  (a, b) =>
    keys.reduce((order, key) => order || key(b) - key(a), 0);

const score: Key = ({ sc }) => sc;
const lowId: Key = ({ id }) => -id;

const keysOf: Partial<Record<number, readonly Key[]>> = {
  [HeroSortType.combat]: [score],
  [HeroSortType.quality]: [({ rarity }) => rarity, score],
  [HeroSortType.star]: [({ star }) => star, score],
  [HeroSortType.carry]: [(hero) => getHeroCarry(hero, hero.getTroopsMax()), score],
  [HeroSortType.lv]: [({ level }) => level, (hero) => hero.getTroopsMax(), score],
};

/** Nothing for `carry2`, which needs the lord's troops: the model's `getHerosByOrders` knows it. */
export function getHeroSortCompare(type: HeroSortType = HeroSortType.combat): Comparison | undefined {
  const keys = keysOf[type];
  return keys && by(...keys, lowId);
}

/** Sorts the list itself, by score, rarity or stars. Equal heroes keep their order. */
export function getHerosBySortKey(list: HeroData[] | undefined, type: HeroSortType | 0 = 0): HeroData[] {
  const keys = type <= HeroSortType.combat ? keysOf[type || HeroSortType.combat] : undefined;
  return list?.sort(by(...(keys ?? []))) ?? [];
}

export const getHerosBykindKey = (list: HeroData[] | undefined, kind: number = HeroKind.All): HeroData[] =>
  (kind === HeroKind.All ? list : list?.filter((hero) => hero.kind === kind)) ?? [];

export const getSortHerosByKeys = (list: HeroData[] | undefined, kind?: number, type?: HeroSortType): HeroData[] =>
  getHerosBySortKey(getHerosBykindKey(list, kind), type);

/** Order of heroes who are yet to be won: those whose pieces are complete come first. */
export const getUnRecruitSort = by((hero) => hero.isCanRecruit(), score, lowId);

/** Order of heroes for a civil office: those without one come first. */
export const getOfficialHeroSort = by(
  ({ ifc }) => -ifc,
  ({ quality }) => quality,
  lowId,
);
