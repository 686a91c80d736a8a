import { nameColour } from '#common/items/icons/nameColour.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { App } from '#framework/App.ts';
import { SoundEffType } from '#framework/sound/SoundEffType.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';
import { withPlus } from '../hero/HeroLookRules.ts';
import type { HeroData } from '../hero/records/HeroData.ts';

/** The quality in whose colour a hero's rarity is shown. */
export const qualityOfHero = (id: number): number => HeroConfig.starQuality[HeroConfig.getInfo(id)?.star ?? 0] ?? 0;

/** "Guan Yu +3" in the colour of his rarity, in its shade for pictures and dark ground or in that for silk. */
export const heroName = (hero: HeroData, ground: 'night' | 'silk' = 'night'): readonly TextRun[] => [
  {
    text: withPlus(hero.name, hero.getQualityPlusStr()),
    colour: nameColour(undefined, qualityOfHero(hero.id), ground === 'silk'),
  },
];

/** The sound of a hero who is picked; it ends that of the one before. */
export const playVoice = (hero: HeroData | undefined): void =>
  App.SoundManager?.playEffect(hero?.openeff, SoundEffType.heroOpen);
