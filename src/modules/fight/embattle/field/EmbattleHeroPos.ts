/*
 * Draws one position of a formation and answers taps on it. Its state is held in the visibility of
 * its parts: a lock, a bar, or neither, which makes it usable. The two methods that set the state
 * each switch the other's signs off, so the last call decides. Taps and drags both go by that same
 * test of usability.
 */
import { say } from '#common/tips/say.ts';
import { toLocal } from '#engine/input/touch.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { FightInfluence } from '../../fight/FightConst.ts';
import { EmbattleHeroPosSkin } from './EmbattleHeroPosSkin.ts';

/** The panel on which a hero stands. */
export class EmbattleHeroPos extends withSkin(Component, EmbattleHeroPosSkin) {
  /** Called for a tap on a position that can be used. */
  onTap: (() => void) | undefined;
  private needLv: number | undefined;

  constructor(private readonly side: FightInfluence) {
    super();
    this.make();
    this.bgImg.on('tap', this.tapped, this);
    // Panels of the other side let no touch through to `bgImg`, so they never report a tap.
    this.touchChildren = side === FightInfluence.LD;
    this.mark(false);
    this.setOpen(false);
  }

  /** Open, and not barred by the battle. */
  get isUsable(): boolean {
    return !this.lockImg.visible && !this.bwLock.visible;
  }

  setOpen(isTaken: boolean, isBarred = false): void {
    // Also undoes an earlier `setLock`, as a position may be unlocked while the panel lives on.
    this.lockImg.visible = this.unlockLb.visible = false;
    this.bwLock.visible = this.barredLb.visible = isBarred;
    this.bgImg.grey = isBarred;
    this.addImg.visible = this.freeLb.visible = !isTaken && !isBarred && this.side === FightInfluence.LD;
  }

  /** Somebody may wait there, and nobody has scouted him. */
  set isUnknown(isUnknown: boolean) {
    this.unknownLb.visible = isUnknown;
    this.bgImg.tint = isUnknown ? 0x5c5c66 : 0xffffff;
  }

  /**
   * Without a level the lock shows no text, and a tap on it stays silent.
   */
  setLock(level: number | undefined): void {
    this.needLv = level;
    this.lockImg.visible = true;
    this.unlockLb.visible = level !== undefined;
    this.unlockLb.text = App.tr(3222, level);
    this.bgImg.grey = true;
    for (const part of [this.bwLock, this.barredLb, this.addImg, this.freeLb]) part.visible = false;
  }

  /** Lit while a dragged hero is over it. */
  mark(isTarget: boolean): void {
    const plain = this.side === FightInfluence.LD ? 'v1_img_lankuang_png' : 'v1_img_hongkuang_png';
    this.bgImg.source = isTarget ? 'plix_dkfl_ts_001_png' : plain;
  }

  /**
   * Takes stage coordinates and counts the edges as inside: with a width of 156, both x = 0 and x
   * = 156 hit.
   */
  getIsHitGroup(stageX: number, stageY: number): boolean {
    const { x, y } = toLocal(this, stageX, stageY);
    return x >= 0 && x <= this.width && y >= 0 && y <= this.height;
  }

  private tapped(): void {
    if (this.isUsable) this.onTap?.();
    else if (this.unlockLb.visible) say(3244, this.needLv);
  }
}
