import { formatCount } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { getBackImgByNature } from '#modules/hero/hero/HeroLookRules.ts';
import { FightInfluence } from '../../fight/FightConst.ts';
import type { KeZhiState } from '../../fight/hud/FightHeroIcon.ts';
import { HeroPlateSkin } from './HeroPlateSkin.ts';

/** Level, nature and troops at the feet of a hero in a formation. */
export class HeroPlate extends withSkin(Component, HeroPlateSkin) {
  constructor() {
    super();
    this.make();
  }

  initData(level: number, troops: number, most: number, side: FightInfluence, nature: number): void {
    this.levelLb.text = level;
    this.natureImg.source = getBackImgByNature(nature);
    this.troopsLb.text = formatCount(troops);
    this.troopsBar.colour = side === FightInfluence.LD ? 'lake' : 'red';
    this.troopsBar.maximum = most;
    this.troopsBar.value = troops;
  }

  /** Whether his nature beats that of the enemy whom he faces. */
  setKeZhiState(state: KeZhiState): void {
    this.counterImg.visible = state !== 0;
    this.counterImg.source = state === 1 ? 'battle/beats' : 'battle/beaten';
  }
}
