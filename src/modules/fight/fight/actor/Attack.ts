import { toNumbers } from '#common/cells/pairs.ts';
import { Log } from '#engine/Log.ts';
import { SkillKind } from '#framework/ids/SkillKind.ts';
import { SubSkillType } from '#framework/ids/SubSkillType.ts';
import type { SkillRow } from '#modules/hero/hero/skills/rows.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import type { Clip } from '../effects/Clips.ts';
import { effectRow } from '../effects/effectRow.ts';
import { FightSkill } from '../effects/FightSkill.ts';
import { Action, type FightDir, FightInfluence } from '../FightConst.ts';
import { FightUtils } from '../FightUtils.ts';
import type { RptAct } from '../report/RptAct.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import type { FightHero } from './FightHero.ts';
import { type Leap, leapAt } from './Leap.ts';

type Actions = readonly [figure: Action, soldiers: Action];
const both = (action: Action): Actions => [action, action];

function actionsOf(kind: SkillKind, facing: FightDir): { windUp: Actions; strike: Actions } {
  if (kind === SkillKind.anger) return { windUp: both(Action.AngerA), strike: both(Action.AngerB) };
  if (kind === SkillKind.round) {
    return { windUp: [Action.RoundA, Action.AttackAM], strike: [Action.RoundB, Action.AttackBM] };
  }
  return { windUp: both(FightUtils.getMcDirAttackA(facing)), strike: both(FightUtils.getMcDirAttackB(facing)) };
}

const shownKinds: readonly number[] = [SkillKind.normal, SkillKind.anger, SkillKind.radom, SkillKind.round];

/** A unit's attacks: the wind-up, the strike, and the shots that follow it. */
export class Attack {
  /** How long a wind-up takes, as the last act has said. */
  atkBefore = 0;
  /** The strike is playing, or the flinch that has taken its place. */
  bAtking = false;
  private running: { readonly act: RptAct; readonly row: SkillRow; readonly kind: SkillKind } | undefined;
  private atkBeforeCd = 0;
  private atkAEffect: Clip | undefined;
  private leap: Leap | undefined;
  private laterShots: { delay: number; readonly shoot: () => void }[] = [];

  constructor(
    private readonly field: Battlefield,
    private readonly hero: FightHero,
  ) {}

  get isRunning(): boolean {
    return this.running !== undefined;
  }

  doAtk(act: RptAct): void {
    const { field, hero } = this;
    const row = SkillConfig.getBase(act.getSkillId());
    const kind = SkillConfig.getSkillKind(act.getSkillId());
    if (!row || !shownKinds.includes(kind)) return;
    this.running = { act, row, kind };
    hero.faceTarget();
    if (kind === SkillKind.anger) field.playAngerSkillEffect(hero, row.id);
    this.perform(actionsOf(kind, hero.faceDir).windUp);
    field.shake.createShake(row.shake);
    this.showAtkAEffect(row);
    this.atkBeforeCd = this.atkBefore;
    if (this.atkBeforeCd <= 0) this.doAtkB();
  }

  update(elapsed: number): void {
    if (this.atkBeforeCd > 0) {
      this.atkBeforeCd -= elapsed;
      if (this.atkBeforeCd <= 0) this.doAtkB();
    }
    this.leap?.update(elapsed);
    if (this.laterShots.length === 0) return;
    for (const shot of this.laterShots) {
      shot.delay -= elapsed;
      if (shot.delay <= 0) shot.shoot();
    }
    this.laterShots = this.laterShots.filter(({ delay }) => delay > 0);
  }

  private doAtkB(): void {
    if (!this.running) return;
    const { field, hero } = this;
    const { act, row, kind } = this.running;
    const { model } = row;
    this.bAtking = true;
    const targets = act.getSkillSeats().flatMap(({ influence, pos }) => field.armies.getHero(influence, pos) ?? []);
    if (kind === SkillKind.anger) this.leap = leapAt(hero, targets);
    this.perform(actionsOf(kind, hero.faceDir).strike, () => this.doAtkOver());
    if (!model) return;
    const delays = toNumbers(row.bullets).filter(Boolean);
    for (const target of targets) {
      const shoot = () => field.skills.add(new FightSkill(field, hero, target, { ...row, model }));
      shoot();
      this.laterShots.push(...delays.map((delay) => ({ delay, shoot })));
    }
  }

  private perform([ofFigure, ofSoldiers]: Actions, done?: () => void): void {
    for (const soldier of this.hero.soldiers.values()) soldier.doAtk(ofSoldiers);
    this.hero.play(ofFigure, done);
  }

  doAtkOver(): void {
    if (this.running?.kind === SkillKind.anger) this.field.pauses.playAngerSkillEffectOver(this.hero);
    // Who dies in mid-leap falls back to his place.
    if (this.hero.alive) this.leap?.end();
    this.running = undefined;
    this.bAtking = false;
    this.atkBeforeCd = 0;
    this.hero.recover();
  }

  /** After an effect has landed: a stun cuts the wind-up short, and so does a silence that forbids this type of skill. */
  checkInterruption(act: RptAct): void {
    const { buffs } = this.hero;
    if (this.atkBeforeCd <= 0 || !(buffs.isFainting || (buffs.isSilenceing && this.isForbiddenBy(act)))) return;
    this.cancel();
    this.field.floating.picture(this.hero.breast, 'daduan_png');
  }

  private isForbiddenBy(act: RptAct): boolean {
    const id = act.getEffectId();
    if (id === undefined) {
      // A dodge has no effect.
      if (!act.getIsDod()) Log.warn('An act on a silenced unit has no effect id:', act);
      return false;
    }
    const row = effectRow(id, act.per);
    const [, forbidden] = String(row?.value1).split(',');
    return row?.type === SubSkillType.SILENT && toNumbers(forbidden, ';').includes(Number(this.running?.row.type));
  }

  cancel(): void {
    this.removeAtkAEffect();
    this.doAtkOver();
  }

  /** What glows on the caster during the wind-up. */
  private showAtkAEffect(row: SkillRow): void {
    const isLeft = this.hero.influence === FightInfluence.LD;
    const [model, anchorx, anchory] = isLeft
      ? [row.leftmodel, row.leftmodelax, row.leftmodelay]
      : [row.rightmodel, row.rightmodelax, row.rightmodelay];
    if (!model) return;
    this.removeAtkAEffect();
    this.atkAEffect = this.field.clips.pop({ model, anchorx, anchory, scale: row.scale }, this.hero.mc, (clip) =>
      clip.gotoAction('act', 1, this.removeAtkAEffect, this),
    );
    this.atkAEffect.setPosition(0, 0);
    if (!isLeft) this.atkAEffect.scaleX *= -1;
  }

  removeAtkAEffect(): void {
    if (this.atkAEffect) this.field.clips.push(this.atkAEffect);
    this.atkAEffect = undefined;
  }

  setPaused(paused: boolean): void {
    if (this.atkAEffect) this.atkAEffect.paused = paused;
  }
}
