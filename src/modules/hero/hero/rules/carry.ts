import { AttrIds } from '#framework/ids/AttrIds.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { buffOfCarry } from '../neighbours.ts';
import type { HeroData } from '../records/HeroData.ts';

/** What so many troops carry under a hero. */
export const carryOf = (hero: HeroData, troops: number): number =>
  Math.floor(hero.getAttrValById(AttrIds.MANAGE) * troops * HeroConfig.loadParm);

/** Without a count, or with 0, for the troops that he leads now. */
export const getHeroCarry = (hero: HeroData, troops = 0): number => carryOf(hero, troops || hero.getTroops());

/** What a march carries whose heroes carry `total` together. */
export const getArmyCarry = (total: number): number => Math.floor(total * (1 + buffOfCarry()));
