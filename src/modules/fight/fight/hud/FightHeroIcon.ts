import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { getCircleNatureBg, getSmallKindImg } from '#modules/hero/hero/HeroLookRules.ts';
import type { FightInfluence } from '../FightConst.ts';
import { fighterRow } from '../report/FightHeroInfo.ts';
import { sideFill } from './bars.ts';
import { FightHeroIconSkin } from './FightHeroIconSkin.ts';

/** 1: its nature beats that of the one opposite; 2: it is beaten; 0: neither. */
export type KeZhiState = 0 | 1 | 2;

/** A small head with a bar. On channels with the lighter figures it stands over them, in place of bar and plate. */
export class FightHeroIcon extends withSkin(Component, FightHeroIconSkin) {
  private nature = 0;

  constructor() {
    super();
    this.make();
    this.headImg.face = true;
  }

  initData(id: number, isMonster: boolean, hp: number, hpMax: number, side: FightInfluence): void {
    const { h5icon, kind, nature = 0 } = fighterRow(id, isMonster) ?? {};
    this.nature = nature;
    this.bgImg.source = h5icon && getCircleNatureBg(nature);
    this.headImg.source = h5icon;
    this.kindImg.source = getSmallKindImg(kind);
    this.hpBar.fill = sideFill(side);
    this.hpBar.maximum = hpMax;
    this.setHp(hp);
  }

  setHp(hp: number): void {
    this.hpBar.value = hp;
  }

  getNature(): number {
    return this.nature;
  }

  setKeZhiState(state: KeZhiState): void {
    this.kezhiImg.visible = state !== 0;
    this.kezhiLb.visible = state !== 0;
    if (state === 0) return;
    this.kezhiLb.markup = App.tr(state === 1 ? 3952 : 3953);
    this.kezhiImg.width = state === 1 ? 75 : 59;
  }
}
