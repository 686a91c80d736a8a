import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { getBackImgByNature } from '#modules/hero/hero/HeroLookRules.ts';
import type { FightInfluence } from '../FightConst.ts';
import { sideFill } from './bars.ts';
import { EmbattleHeroInfoSkin } from './EmbattleHeroInfoSkin.ts';

/** 1: its nature beats that of the one opposite; 2: it is beaten; 0: neither. */
export type KeZhiState = 0 | 1 | 2;

/** Level, nature and troops over a figure, in formations and in battles. */
export class EmbattleHeroInfo extends withSkin(Component, EmbattleHeroInfoSkin) {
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
    this.troopsLb.text = troops;
    this.troopsBar.value = troops;
  }

  setTroopsBarZero(): void {
    this.troopsBar.value = 0;
  }

  getNature(): number {
    return this.nature;
  }

  setKeZhiState(state: KeZhiState): void {
    this.kezhiImg.visible = state !== 0;
    this.kezhiLb.visible = state !== 0;
    if (state !== 0) this.kezhiLb.markup = App.tr(state === 1 ? 3238 : 3239);
  }
}
