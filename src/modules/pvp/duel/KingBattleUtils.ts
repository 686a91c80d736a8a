import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { FetterVo } from '#modules/hero/hero/records/FetterVo.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { getHeroDataByDB, initHeroData } from '#modules/hero/hero/rules/attributes.ts';
import { KingBattleConfig } from './KingBattleConfig.ts';

export const KingBattleUtils = {
  /** A hero as he fights in the duel: always the same, whoever sends him. */
  getBattleHero(id: number): HeroData | undefined {
    const hero = getHeroDataByDB(id);
    if (!hero) return undefined;
    hero.star = KingBattleConfig.getNumber('matchStar');
    hero.quality = KingBattleConfig.getNumber('matchQuality');
    hero.level = KingBattleConfig.getNumber('matchLevel');
    initHeroData(hero, KingBattleUtils.getHeroFetters(hero.fetterid));
    return hero;
  },

  getHeroFetters: (fetters = ''): FetterVo[] =>
    String(fetters)
      .split(';')
      .flatMap((id) => {
        const row = HeroConfig.getFetterByFetterId(Number.parseInt(id, 10), KingBattleConfig.getNumber('fetterLV'));
        return row ? [new FetterVo(row)] : [];
      }),
};
