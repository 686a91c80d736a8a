import { nameColour } from '#common/items/icons/nameColour.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { getQualityPlusStr, withPlus } from '#modules/hero/hero/HeroLookRules.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { EmBattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';
import { qualityOfHero } from '#modules/hero/widgets/heroName.ts';

/** A hero or monster as the sections read him: a `FighterVo`, or the record of another mode. */
export interface Fighter {
  readonly p: number;
  readonly mer?: number | undefined;
  getId(): number;
  getIsNpc(): boolean;
  getLv(): number;
  getStar(): number;
  getQuality(): number | undefined;
  getTroopsMax(): number;
  getcurPower(): number;
  getHurt(): number | undefined;
  getBear(): number | undefined;
  getCure(): number | undefined;
}

/** The attacker's fighters and the defender's. */
export interface Lineups {
  readonly offF?: readonly Fighter[] | undefined;
  readonly defeF?: readonly Fighter[] | undefined;
}

export const rowOfFighter = (fighter: Fighter) =>
  fighter.getIsNpc() ? NpcConfig.getMonster(fighter.getId()) : HeroConfig.getInfo(fighter.getId());

/** "Guan Yu +2" in the colour of his rarity. */
export const nameOfFighter = (fighter: Fighter, isOnSilk: boolean) => [
  {
    text: withPlus(rowOfFighter(fighter)?.name ?? '', getQualityPlusStr(fighter.getQuality() ?? 0)),
    colour: nameColour(undefined, qualityOfHero(fighter.getId()), isOnSilk),
  },
];

export function showFighter(icon: EmBattleHeroIcon, fighter: Fighter): void {
  const who = fighter.getIsNpc() ? { monsterId: fighter.getId() } : { heroId: fighter.getId() };
  icon.initData({ ...who, star: fighter.getStar(), level: fighter.getLv(), mer: fighter.mer ?? 0 });
}

export const sideGround = (isOwn: boolean): string => (isOwn ? 'zb_img_dzdblue_png' : 'zb_img_dzdred_png');
