import type { Group } from '#engine/display/Group.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import type { FightHero } from '../actor/FightHero.ts';
import { skeletal } from '../effects/Clips.ts';
import { FightConfig } from '../FightConfig.ts';
import type { Battlefield } from './Battlefield.ts';

export const risingAnger = { model: 'buff_xl_nq_01', modeltype: skeletal };

/** Who stands still: everybody during a dialogue, and all but the caster during an anger skill. The two may overlap. */
export class Pauses {
  /** A dialogue or the reveal of a hero is showing. */
  isPause = false;
  /** Whose anger pause is on. */
  caster: FightHero | undefined;
  private angerTimeCd = 0;

  constructor(private readonly field: Battlefield) {}

  pauseAll(): void {
    this.isPause = true;
    this.freeze();
  }

  resumeAll(): void {
    this.isPause = false;
    this.freeze();
  }

  pauseAllByAngre(caster: FightHero, skill: number): void {
    const { layers, clips, floating } = this.field;
    this.resumeAllAnger();
    this.caster = caster;
    this.angerTimeCd = FightConfig.getInitNumber('angerTime');
    layers.blackRect.visible = true;
    this.lift(caster, layers.blackGroup, layers.blackGroup);
    for (const buff of caster.buffs.clips) buff.addScale(FightConfig.angerScaleAdd);
    this.freeze();
    const flames = clips.pop(risingAnger, layers.blackGroup, (clip) => {
      // Behind the caster.
      layers.blackGroup.add(clip, 0);
      clip.gotoAction('bf', 1, () => clips.push(clip));
      const { heroInfo, influence } = caster;
      const name = SkillConfig.getBase(skill)?.name;
      floating.angerTitle({ x: caster.x + 12, y: caster.y - 80 }, heroInfo.angerWorldId, influence, name);
    });
    flames.setPosition(caster.x, caster.y);
  }

  update(elapsed: number): void {
    this.angerTimeCd -= elapsed;
    if (this.angerTimeCd <= 0) this.resumeAllAnger();
  }

  resumeAllAnger(): void {
    const { caster, field } = this;
    if (!caster) return;
    this.caster = undefined;
    field.layers.blackRect.visible = false;
    this.lift(caster, field.layers.objGroup, field.layers.buffGroup);
    field.sort();
    this.freeze();
  }

  /** The skill may last longer than its pause. */
  playAngerSkillEffectOver(caster: FightHero): void {
    for (const buff of caster.buffs.clips) buff.addScale(0);
  }

  private lift({ mc, buffs }: FightHero, ofFigure: Group, ofEffects: Group): void {
    ofFigure.add(mc);
    for (const buff of buffs.clips) buff.changeParent(ofEffects);
  }

  private freeze(): void {
    const { armies, skills, subSkills } = this.field;
    const standsStill = (unit: FightHero) => this.isPause || (this.caster !== undefined && unit !== this.caster);
    for (const unit of armies.all) unit.setPaused(standsStill(unit));
    for (const effect of [...skills, ...subSkills]) effect.setPaused(standsStill(effect.owner));
  }
}
