/*
 * Shows one fighter's portrait with health and anger bars, or an empty place. The two bars
 * together decide whether the glow burns, so each change to either value checks it again. Fill in
 * the hero before the health, since showing a hero clears the grey that zero health sets.
 */
import { Component, withSkin } from '#engine/layout/Component.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { getBackImgByNature, getHeroHeadBg, getHeroMarkByKind } from '#modules/hero/hero/HeroLookRules.ts';
import { type FightHeroInfo, fighterRow } from '../report/FightHeroInfo.ts';
import { FightHeroHeadSkin } from './FightHeroHeadSkin.ts';

/** One of the viewer's six positions, at the foot of the battle: who stands there, his troops and his anger. */
export class FightHeroHead extends withSkin(Component, FightHeroHeadSkin) {
  /** Burns while the anger is full. */
  private glow: SkeletonEx | undefined;

  setHeroData({ hid, npc, lvl, star, merd, kind, nature }: FightHeroInfo): void {
    const row = fighterRow(hid, npc);
    this.showHero(true);
    this.iconImg.face = true;
    this.iconImg.source = row?.icon;
    this.kuangImg.source = getHeroHeadBg(hid);
    this.markImg.source = getHeroMarkByKind(kind);
    this.natureImg.source = getBackImgByNature(nature);
    this.lvLb.text = lvl || '';
    // The fighter's own star count wins; if it is 0 the row's is used, and 0 if there is no row.
    this.stars.showHero({ star: star || row?.star || 0, meridiansNum: merd });
  }

  initHpData(hp: number, most: number): void {
    this.hpBar.maximum = most;
    this.setHp(hp);
  }

  /**
   * The maximum must be in place first, because `setAnger` compares the new value with it to
   * decide on the glow.
   */
  initAngerData(anger: number, most: number): void {
    this.angerBar.maximum = most;
    this.setAnger(anger);
  }

  setHp(hp: number): void {
    this.hpBar.value = hp;
    this.grey = hp === 0;
    this.showGlow();
  }

  setAnger(anger: number): void {
    this.angerBar.value = anger;
    this.showGlow();
  }

  private showGlow(): void {
    const isFull = this.angerBar.value >= this.angerBar.maximum && this.hpBar.value > 0;
    this.glowGrp.visible = isFull;
    // The skeleton is made at the first full bar and then kept; later only its group is shown or
    // hidden.
    if (!isFull || this.glow) return;
    const glow = new SkeletonEx(this.glowGrp);
    this.glow = glow;
    glow.setPosition(40, 43);
    glow.initData('plix_nuqitxk_001', () => glow.gotoAction('bf'));
  }

  /** Shows an empty place: nobody stands here, or the position is not open yet. */
  setNull(): void {
    this.showHero(false);
    // Set directly, as `setHp(0)` would turn the empty place grey. It precedes `setAnger`, whose
    // check then finds no health and puts the glow out even if the anger maximum is 0.
    this.hpBar.value = 0;
    this.setAnger(0);
  }

  private showHero(isThere: boolean): void {
    this.grey = false;
    this.heroGrp.visible = isThere;
    this.nullBgImg.visible = !isThere;
    this.nullLb.visible = !isThere;
  }

  /**
   * Dropping the reference as well lets a later full bar build a new glow.
   */
  close(): void {
    this.glow?.destroy();
    this.glow = undefined;
  }
}
