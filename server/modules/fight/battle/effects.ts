import { AttrIds } from '#framework/ids/AttrIds.ts';
import { SkillKind } from '#framework/ids/SkillKind.ts';
import { FightAct, SkillEffectType } from '#modules/fight/fight/FightConst.ts';
import { bias, mightOf, strike } from './blows.ts';
import type { Field } from './Field.ts';
import type { Fighter, WindUp } from './Fighter.ts';
import { Does, isBlow, type Part } from './skills.ts';
import { type Details, endStates, giveTroops, takeTroops } from './troops.ts';

/** Share of the attack that counts for healing, shields and fire, which meet no defence: as for a blow among equals. */
const unopposed = 0.55;

const shown = ({ id, per }: Part) => ({ e: id, per, es: 1 });

export function addState(field: Field, from: Fighter, target: Fighter, part: Part): void {
  const holds = part.does === Does.stun || part.does === Does.charmStun || part.does === Does.silence;
  const seconds = (holds ? part.value : part.seconds) || Number.POSITIVE_INFINITY;
  const worth = mightOf(from) * part.value * unopposed;
  const amount = Math.ceil(part.does === Does.burn ? worth / seconds : worth);
  // One that lies on him already begins anew. The client counts how often a charm lies on a unit, so it hears of it once.
  const others = target.states.filter((state) => state.part.id !== part.id);
  const isKnown = part.per === SkillEffectType.Artifact && others.length < target.states.length;
  target.states = [...others, { part, from, until: field.now + seconds * 1000, amount }];
  if (!isKnown) field.record(part.does === Does.shield ? FightAct.SHIELD_CURE : FightAct.EFFECT, target, shown(part));
  // The client breaks off no attack when a charm silences.
  const { windUp, isStunned } = target;
  const isSilenced = windUp && part.per === SkillEffectType.Hero && target.isSilencedFor(windUp.skill);
  if (isStunned || isSilenced) target.windUp = undefined;
}

export function heal(field: Field, from: Fighter, target: Fighter, amount: number, details: Details): void {
  const taken = 1 + target.own(AttrIds.CUREADD) + target.lift(AttrIds.CUREADD);
  from.healed += giveTroops(field, FightAct.EFFECT, target, amount * taken, details);
}

/** What is no blow. `dealt` is the damage that the skill has done so far. */
function affect(field: Field, caster: Fighter, target: Fighter, part: Part, dealt: number): void {
  if (part.does === Does.heal) {
    heal(field, caster, target, mightOf(caster) * part.value * unopposed + caster.own(AttrIds.CURE), shown(part));
  } else if (part.does === Does.steal) {
    if (dealt > 0) caster.healed += giveTroops(field, FightAct.SUCK_BLOOD, target, dealt * part.value, shown(part));
  } else if (part.does === Does.free) {
    const curses = target.states.filter((state) => !state.part.isGood);
    endStates(field, target, curses, { e: part.id, per: part.per });
  } else if (part.does === Does.rage) {
    field.record(FightAct.EFFECT, target, shown(part));
    field.record(FightAct.ANGER, target, { n: field.addAnger(target, part.isGood ? part.value : -part.value) });
  } else {
    addState(field, caster, target, part);
  }
}

/** A skill arrives. Who dodges its blow escapes what comes with it. */
export function land(field: Field, caster: Fighter, { skill, targets }: WindUp): void {
  if (skill.strikes) caster.attacks++;
  const edges = skill.strikes ? caster.charms.flatMap(({ attacks }) => attacks?.(field, caster) ?? []) : [];
  const dodged = new Set<Fighter>();
  let dealt = 0;
  for (const [part, reached] of targets) {
    for (const target of reached) {
      const isRaised = part.does === Does.heal && skill.kind === SkillKind.anger && !target.wasRevived;
      if (dodged.has(target) || !(target.alive || isRaised)) continue;
      if (!isBlow(part)) {
        affect(field, caster, target, part, dealt);
        continue;
      }
      const [victim] = target.charms.flatMap(({ misleads }) => misleads?.(field, target, caster) ?? []);
      const damage = strike(field, caster, victim ?? target, part, edges);
      if (damage === undefined || victim) dodged.add(target);
      if (!damage || victim) continue;
      dealt += damage;
      for (const { hits } of caster.charms) hits?.(field, caster, target, damage);
    }
  }
}

const secondsLeft = (until: number, now: number) => Math.ceil((until - now) / 1000);

/** Fires burn once a second; states whose time is over end; some charms come again and again. */
export function passTime(field: Field, fighter: Fighter, step: number): void {
  for (const { part, from, until, amount } of fighter.states) {
    const isDue = part.does === Does.burn && secondsLeft(until, field.now) < secondsLeft(until, field.now - step);
    if (isDue && fighter.alive)
      takeTroops(field, FightAct.TAKE_DAMAGE, from, fighter, Math.ceil(amount * bias(from, fighter)));
  }
  const over = fighter.states.filter(({ until }) => until <= field.now);
  if (over.length > 0) endStates(field, fighter, over);
  for (const { every = 0, recurs } of fighter.charms) {
    if (fighter.alive && field.now % (every * 1000) < step) recurs?.(field, fighter);
  }
}
