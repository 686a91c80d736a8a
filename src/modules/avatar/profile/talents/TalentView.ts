import { fingerAt } from '#common/guide.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { TalentShowRow } from '../config/rows.ts';
import type { TalentStatus } from '../PlayerTalents.ts';
import { showTalent } from './showTalent.ts';
import { TalentSkin } from './TalentSkin.ts';

/** The talent to which the tutorial points: the first of the tree with which the screen opens. */
const taught = 1001;

/** One talent of a tree. */
export class TalentView extends withSkin(Component, TalentSkin) {
  private talent: TalentShowRow | undefined;

  constructor(tapped?: (talent: TalentShowRow) => unknown) {
    super();
    if (!tapped) return;
    this.on('tap', () => {
      if (!this.talent) return;
      App.SoundManager?.playEffect(SoundConst.button_effect);
      tapped(this.talent);
    });
  }

  setData(talent: TalentShowRow, status: TalentStatus): void {
    this.make();
    this.talent = talent;
    showTalent(this, talent, status);
    this.levelLb.text = `${status.level}/${talent.maxlv}`;
    this.levelLb.look = `c night x ${status.fullLv ? 'good' : 'muted'}`;
    fingerAt(this, talent.talentid === taught && this.hears('tap') && 'talent_one');
  }

  /** Shows name and level below it. */
  set showMore(isShown: boolean) {
    this.make();
    this.nameGrp.visible = isShown;
  }

  /** Shows the talent locked, without its level. */
  set locked(isLocked: boolean) {
    this.make();
    this.levelGrp.visible = !isLocked;
  }
}
