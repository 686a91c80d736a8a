import { unbroken } from '#common/text/unbroken.ts';
import { App } from '#framework/App.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';

export const heroNameOf = (hero: number): string => HeroConfig.getInfo(hero)?.name ?? '';

/** "Worn by Guan Yu"; empty for a free piece. Gear and relics have a text each. */
export const wornText = (hero: number, text: 10532 | 4006 = 10532): string =>
  hero ? App.tr(text, unbroken(heroNameOf(hero))) : '';
