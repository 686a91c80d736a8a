import { AttrIds } from '#framework/ids/AttrIds.ts';
import { SkillKind } from '#framework/ids/SkillKind.ts';
import { FightAct } from '#modules/fight/fight/FightConst.ts';
import { mightOf, strike } from './blows.ts';
import type { Field } from './Field.ts';
import type { Fighter, WindUp } from './Fighter.ts';
import { Does, type Part } from './skills.ts';
import { endStates, giveTroops, takeTroops } from './troops.ts';

/** Healing, shields and fire meet no defence: so much of the attack counts, as it does for a blow among equals. */
const unopposed = 0.55;
const charmChance = 0.15;

const shown = ({ id, per }: Part) => ({ e: id, per, es: 1 });

function addState(field: Field, from: Fighter, target: Fighter, part: Part): void {
  const holds = part.does === Does.stun || part.does === Does.charmStun || part.does === Does.silence;
  const seconds = (holds ? part.value : part.seconds) || Number.POSITIVE_INFINITY;
  const worth = mightOf(from) * part.value * unopposed;
  const amount = Math.ceil(part.does === Does.burn ? worth / seconds : worth);
  // One that lies on him already begins anew.
  target.states = target.states.filter((state) => state.part.id !== part.id);
  target.states.push({ part, from, until: field.now + seconds * 1000, amount });
  field.record(part.does === Does.shield ? FightAct.SHIELD_CURE : FightAct.EFFECT, target, shown(part));
  if (target.windUp && (target.isStunned || target.isSilencedFor(target.windUp.skill))) target.windUp = undefined;
}

/** What is no blow. `dealt` is the damage that the skill has done so far. */
function affect(field: Field, caster: Fighter, target: Fighter, part: Part, dealt: number): void {
  if (part.does === Does.heal) {
    const given = mightOf(caster) * part.value * unopposed + caster.own(AttrIds.CURE);
    const taken = 1 + target.own(AttrIds.CUREADD) + target.lift(AttrIds.CUREADD);
    caster.healed += giveTroops(field, FightAct.EFFECT, target, given * taken, shown(part));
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

/** The client counts how often a charm lies on a unit, so none is laid on twice. */
function tryCharms(field: Field, caster: Fighter): void {
  const enemy = field.armies.findTarget(caster.influence, caster.pos);
  for (const charm of caster.charms) {
    const target = charm.isGood ? caster : enemy;
    if (charm.does === Does.heal || !target?.alive || field.chance() >= charmChance) continue;
    if (charm.does === Does.damage) strike(field, caster, target, charm);
    else if (!target.states.some(({ part }) => part.id === charm.id)) addState(field, caster, target, charm);
  }
}

/** A skill arrives. Who dodges its blow escapes what comes with it. */
export function land(field: Field, caster: Fighter, { skill, targets }: WindUp): void {
  const dodged = new Set<Fighter>();
  let dealt = 0;
  for (const [part, reached] of targets) {
    for (const target of reached) {
      const isRaised = part.does === Does.heal && skill.kind === SkillKind.anger && !target.wasRevived;
      if (dodged.has(target) || !(target.alive || isRaised)) continue;
      if (part.does !== Does.damage && part.does !== Does.trueDamage) {
        affect(field, caster, target, part, dealt);
        continue;
      }
      const damage = strike(field, caster, target, part);
      if (damage === undefined) dodged.add(target);
      dealt += damage ?? 0;
    }
  }
  tryCharms(field, caster);
}

const secondsLeft = (until: number, now: number) => Math.ceil((until - now) / 1000);

/** Fires burn once a second; states whose time is over end. */
export function passTime(field: Field, fighter: Fighter, step: number): void {
  for (const { part, from, until, amount } of fighter.states) {
    const isDue = part.does === Does.burn && secondsLeft(until, field.now) < secondsLeft(until, field.now - step);
    if (isDue && fighter.alive) takeTroops(field, FightAct.TAKE_DAMAGE, from, fighter, amount);
  }
  const over = fighter.states.filter(({ until }) => until <= field.now);
  if (over.length > 0) endStates(field, fighter, over);
}
