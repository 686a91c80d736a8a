/*
 * Fills the small plate over a fighter and keeps its troop number and troop bar in step as the
 * troops change.
 */
import { formatStock } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { getBackImgByNature } from '#modules/hero/hero/HeroLookRules.ts';
import type { FightInfluence } from '../FightConst.ts';
import { sideFill } from './bars.ts';
import { EmbattleHeroInfoSkin } from './EmbattleHeroInfoSkin.ts';

/** Level, nature and troops over a figure in a battle. */
export class EmbattleHeroInfo extends withSkin(Component, EmbattleHeroInfoSkin) {
  /**
   * Kept because the badge only holds a picture, from which the nature cannot be read back.
   */
  private nature = 0;

  constructor() {
    super();
    this.make();
  }

  initData(level: number, troops: number, troopsMax: number, side: FightInfluence, nature: number): void {
    this.nature = nature;
    this.lvLb.text = level;
    this.lvImg.source = getBackImgByNature(nature);
    this.troopsBar.fill = sideFill(side);
    this.troopsBar.maximum = troopsMax;
    this.setTroops(troops);
  }

  setTroops(troops: number): void {
    this.troopsLb.text = formatStock(troops);
    this.troopsBar.value = troops;
  }

  /**
   * Empties the bar alone: the number keeps its last text, unlike after `setTroops(0)`, which
   * rewrites both.
   */
  setTroopsBarZero(): void {
    this.troopsBar.value = 0;
  }

  getNature(): number {
    return this.nature;
  }
}
