import { AttrIds } from '#framework/ids/AttrIds.ts';
import { SkillKind } from '#framework/ids/SkillKind.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import { FightAct, FightInfluence } from '#modules/fight/fight/FightConst.ts';
import { stepTowards } from '#modules/fight/fight/field/geometry.ts';
import { land, passTime } from './effects.ts';
import { Field } from './Field.ts';
import type { Fighter, WindUp } from './Fighter.ts';
import { Does, type Skill } from './skills.ts';
import { reachedBy, targetsOf } from './targets.ts';

/** The longest frame of the client: at any frame rate its figures walk at least as fast as the fighters here. */
const tick = FightConfig.baseFrameTime;
/** All in ms. The wind-up of an anger skill lies within the pause, during which the battle's clock stands. */
const windUpTime = 360;
const angerWindUpTime = 640;
const strikeTime = 420;
const flinchTime = 210;
/** From one attack to the next at an attack speed of 100. */
const usualInterval = 1700;
const angerOfBlow = 25;
/** Between two anger skills the viewer sees what the first one has done. */
const angerGap = 600;
const chanceOfSkill = 0.25;

/** Fights a battle to its end, tick by tick. */
export class Battle extends Field {
  /** From the start of an anger skill to its pause: in a scripted battle the caster speaks first. */
  angerDelay = 0;
  private nextAnger = 0;
  /** Skills that have been struck or shot, and when they arrive. */
  private underWay: { readonly caster: Fighter; readonly attack: WindUp; readonly at: number }[] = [];

  /** True if the attacker wins; when the time runs out, the defender does. */
  run(limit: number): boolean {
    const { all } = this.armies;
    const stands = (side: FightInfluence) => all.some(({ influence, alive }) => influence === side && alive);
    this.armies.updateFRelate();
    for (const fighter of all) this.prepare(fighter);
    while (stands(FightInfluence.LD) && stands(FightInfluence.RU) && this.now + tick < limit) {
      this.now += tick;
      for (const fighter of all) passTime(this, fighter, tick);
      for (const fighter of all) this.release(fighter);
      this.landSkills();
      for (const fighter of all) this.act(fighter);
    }
    const won = stands(FightInfluence.LD) && !stands(FightInfluence.RU);
    for (const fighter of all) if (fighter.alive) for (const { ends } of fighter.charms) ends?.(this, fighter);
    return won;
  }

  /** Heroes’ skills that always hold are not reported: their glow would lie on everybody, and hide what happens. */
  private prepare(from: Fighter): void {
    if (from.unit.anger) this.record(FightAct.ANGER, from, { n: this.addAnger(from, from.unit.anger) });
    for (const part of from.lastingParts) {
      for (const reached of reachedBy(this, from, part.aim)) {
        if (part.does === Does.rage) this.record(FightAct.ANGER, reached, { n: this.addAnger(reached, part.value) });
        else reached.states.push({ part: { ...part, id: -part.id }, from, until: Number.POSITIVE_INFINITY, amount: 0 });
      }
    }
    for (const { begins } of from.charms) begins?.(this, from);
  }

  private release(caster: Fighter): void {
    const attack = caster.windUp;
    if (!attack || attack.until > this.now) return;
    caster.windUp = undefined;
    const flight = attack.skill.kind === SkillKind.anger ? 0 : attack.skill.flight;
    this.underWay.push({ caster, attack, at: this.now + flight });
  }

  private landSkills(): void {
    const due = this.underWay.filter(({ at }) => at <= this.now);
    this.underWay = this.underWay.filter(({ at }) => at > this.now);
    for (const { caster, attack } of due) land(this, caster, attack);
  }

  private act(fighter: Fighter): void {
    if (!fighter.alive || fighter.isStunned || this.now < fighter.busyUntil) return;
    const destination = this.armies.destinationOf(fighter, fighter.speed);
    if (destination) {
      const next = stepTowards(fighter, destination, fighter.speed);
      fighter.x = next.x;
      fighter.y = next.y;
      if (next !== destination) return;
    }
    if (this.now < fighter.nextAttack || this.enemiesOf(fighter).length === 0) return;
    const skill = this.chooseSkill(fighter);
    if (skill) this.attack(fighter, skill);
  }

  private chooseSkill(fighter: Fighter): Skill | undefined {
    const isFurious = fighter.anger >= this.tables.setting('fight_init', 'angerTop') && this.now >= this.nextAnger;
    return (
      (isFurious ? fighter.skillOfKind(SkillKind.anger) : undefined) ??
      (this.chance() < chanceOfSkill ? fighter.skillOfKind(SkillKind.radom) : undefined) ??
      fighter.skillOfKind(SkillKind.normal)
    );
  }

  private attack(fighter: Fighter, skill: Skill): void {
    const isAnger = skill.kind === SkillKind.anger;
    const y = isAnger ? angerWindUpTime : windUpTime;
    const pace = ((fighter.own(AttrIds.ATKSPEED) || 100) / 100) * (1 + fighter.lift(AttrIds.ATKSPEED));
    const x = Math.round(Math.max(usualInterval / pace, y + strikeTime + flinchTime + 2 * tick));
    const targets = targetsOf(this, fighter, skill);
    const st = Object.fromEntries([...targets].map(([{ id }, reached]) => [id, reached.map(({ slot }) => slot)]));
    const n = this.addAnger(fighter, isAnger ? -fighter.anger : angerOfBlow);
    this.record(FightAct.SKILL, fighter, { s: skill.id, st, n, x, y });
    const until = this.now + (isAnger ? this.angerDelay : y);
    fighter.windUp = { skill, targets, until };
    fighter.busyUntil = until + strikeTime + flinchTime;
    if (isAnger) this.nextAnger = until + angerGap;
    // Not quite the same each time, or the units would strike in step.
    fighter.nextAttack = this.now + x + this.chance() * 300;
  }
}
