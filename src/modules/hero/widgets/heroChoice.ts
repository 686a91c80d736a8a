import { formatCount, formatLevel } from '#common/text/numbers.ts';
import { withPlus } from '../hero/HeroLookRules.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import type { HeroIconBase } from './HeroIconBase.ts';

/** What a row shows of any hero who could be chosen. */
export function heroChoice(icon: HeroIconBase, hero: HeroData) {
  const { id, name, icon: head, kind, nature, quality, star, meridiansNum } = hero;
  icon.showName(false);
  // His level stands in words beside it.
  icon.update({ id, name, icon: head, kind, nature, quality, star, meridiansNum });
  return {
    name: withPlus(name, hero.getQualityPlusStr()),
    values: [
      [HeroUtils.getHeroMarkByKind(kind), formatLevel(hero.level)],
      ['icon/attack', formatCount(hero.getSc())],
    ],
  } as const;
}
