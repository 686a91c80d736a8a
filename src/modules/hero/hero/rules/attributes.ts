import { toPairList } from '#common/cells/pairs.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { mainAttributes } from '../HeroRules.ts';
import { buffOfHeroes } from '../neighbours.ts';
import type { FetterVo } from '../records/FetterVo.ts';
import { HeroData } from '../records/HeroData.ts';

const valuesOf = (hero: HeroData) => (attribute: number) => hero.getAttrValById(attribute);

/** A new record without attributes, ready for what the server says. */
export function getHeroDataByDB(id: number): HeroData | undefined {
  const row = HeroConfig.getInfo(id);
  return row && new HeroData(row);
}

/** A new record of a hero as he joins, with attributes and score. */
export function getHeroBase(id: number): HeroData | undefined {
  const hero = getHeroDataByDB(id);
  if (hero) initHeroData(hero);
  return hero;
}

export const getAllHeroInfo = (): HeroData[] =>
  Object.values(HeroConfig.getHerosInfo()).flatMap(({ id }) => getHeroBase(id) ?? []);

/** Reckons attributes and score from level, star and quality. The king's duel passes the bonds that it grants. */
export function initHeroData(hero: HeroData, fetters: readonly FetterVo[] = []): void {
  const { rules } = HeroConfig;
  hero.updateBaseAttr(mainAttributes.map((k) => ({ k, v: calcHeroBaseAttr(hero, hero.star, k) })));
  hero.updateAttachAttr(rules.startingAttributes(hero.figures));
  const ofBonds = fetters.flatMap(({ fetattrs }) => toPairList(fetattrs)).map(({ k, v }) => ({ k, v: Math.trunc(v) }));
  for (const bonus of [...rules.passedBonuses(hero), ...ofBonds]) hero.addAttachAttr(bonus);
  calcHeroAttachAttr(hero);
  calculatHeroBaseSc(hero);
}

export const calcHeroBaseAttr = (hero: HeroData, star: number, attribute: number): number =>
  HeroConfig.rules.mainAttribute(hero.figures, star, attribute);

/** Adds what his levels and stars bring. */
export function calcHeroAttachAttr(hero: HeroData): void {
  for (const attribute of hero.attrAttach) {
    attribute.value += HeroConfig.rules.growth(
      hero.figures,
      valuesOf(hero),
      attribute.id,
      hero.level - 1,
      hero.star - 1,
    );
  }
}

export function calculatHeroBaseSc(hero: HeroData): void {
  const { rules } = HeroConfig;
  hero.sc = rules.heroScore(hero.figures, valuesOf(hero), rules.openSkills(hero.quality, hero.getSkills().length));
}

/** By how much the figure shown for an attribute would rise with the new level and the lord's buffs. */
export function calcAttrChange(hero: HeroData, level: number, attribute: number): number {
  const gain = HeroConfig.rules.growth(hero.figures, valuesOf(hero), attribute, level - hero.level);
  const value = hero.getAttrValById(attribute);
  return Math.floor(value + gain * (1 + buffOfHeroes(hero.kind, attribute))) - Math.floor(value);
}
