import { AttrIds } from '#framework/ids/AttrIds.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { FightAct } from '#modules/fight/fight/FightConst.ts';
import { isFrontRow } from '#modules/fight/fight/field/slots.ts';
import { chanceOf } from '../../hero/chances.ts';
import type { Edge } from './Charm.ts';
import type { Field } from './Field.ts';
import type { Fighter } from './Fighter.ts';
import { Does, type Part } from './skills.ts';
import { type Details, endStates, takeTroops } from './troops.ts';

const natureEdge = 0.2;
/** Of a blow that is blocked, half lands, and this share of that goes back to who struck from near. */
const thrownBack = 0.3;
const angerWhenStruck = 5;
/** How often blows are dodged, blocked or critical among equals. */
const usually = 0.05;
/** Shares that add up leave one blow in five to luck, or a hero could never be hit. Only a single share of 1 is certain. */
const mostOften = 0.8;

const arms = [AttrIds.PHYDEF, AttrIds.ATKPHYDEF, AttrIds.ATKADD, AttrIds.IGNORATK] as const;
const tactics = [AttrIds.TACTDEF, AttrIds.IGNORTACTDEF, AttrIds.TACTADD, AttrIds.IGNORTACT] as const;
const weaponOf = (caster: Fighter) => (caster.own(AttrIds.TACTATK) > caster.own(AttrIds.PHYATK) ? tactics : arms);

/** The lower attack counts half, as for the power that is shown. Without gear both together come to the higher one. */
function attackOf(caster: Fighter): number {
  const [arm, tactic] = [caster.now(AttrIds.PHYATK), caster.now(AttrIds.TACTATK)];
  // Few strategists can fence.
  const usual = caster.unit.otherAttack ?? (caster.kind === HeroKind.Adviser ? 0.4 : 0.6);
  return (Math.max(arm, tactic) + Math.min(arm, tactic) / 2) / (1 + usual / 2);
}

/** What a fighter's damage, healing and shields are shares of. */
export const mightOf = (caster: Fighter): number => attackOf(caster) * Math.max(0.1, caster.vigour);

/** What the other's points take away counts whole for the first half of the usual chance, then less and less: some is always left. */
function chanceBy(points: number): number {
  const chance = usually + chanceOf(points);
  return chance > usually / 2 ? Math.min(0.6, chance) : usually ** 2 / (4 * -chanceOf(points));
}

/** Shares count whole, whatever the points come to. */
function happens(field: Field, who: Fighter, attribute: number, against: Fighter, counter: number): boolean {
  const share = who.lift(attribute);
  const chance = chanceBy(who.own(attribute) - against.own(counter)) + share - against.lift(counter);
  return field.chance() < (share < 1 ? Math.min(mostOften, chance) : chance);
}

export const isTactician = (fighter: Fighter): boolean => weaponOf(fighter) === tactics;

/** What the states of both sides make of all damage that one does to the other. */
export function bias(caster: Fighter, target: Fighter): number {
  const [, , bonus, guard] = weaponOf(caster);
  return (1 + caster.lift(bonus)) * (1 - target.lift(guard));
}

function damageOf(field: Field, caster: Fighter, target: Fighter, { does, value }: Part): number {
  const [defence, pierce, bonus, guard] = weaponOf(caster);
  const beats = (a: Fighter, b: Fighter) =>
    Number(field.tables.number('fight_nature', a.nature, 'restrain') === b.nature);
  const armour = does === Does.trueDamage ? 0 : Math.max(0, target.now(defence) - caster.own(pierce));
  const attack = attackOf(caster);
  const through = attack / (attack + armour || 1);
  const share =
    1 + caster.own(bonus) - target.own(guard) + natureEdge * (beats(caster, target) || -beats(target, caster));
  const luck = 0.9 + field.chance() * 0.2;
  const onTop = caster.own(AttrIds.ABSATK) - target.own(AttrIds.ABSDEF);
  return (mightOf(caster) * value * through * Math.max(0.2, share) * luck + onTop) * bias(caster, target);
}

/** Damage that a shield may catch. Gives what has got through. */
export function wound(field: Field, caster: Fighter, target: Fighter, damage: number, details: Details): number {
  const shield = target.states.find((state) => state.part.does === Does.shield);
  const caught = Math.min(damage, shield?.amount ?? 0);
  takeTroops(field, shield ? FightAct.SHIELD_HIT : FightAct.EFFECT, caster, target, damage - caught, details);
  if (shield) shield.amount -= caught;
  if (shield?.amount === 0 && target.states.includes(shield)) endStates(field, target, [shield]);
  return damage - caught;
}

export const throwBack = (field: Field, from: Fighter, to: Fighter, damage: number, details?: Details): void => {
  if (to.alive) takeTroops(field, FightAct.REFLEX, from, to, Math.ceil(damage), details);
};

/** Gives the damage that landed; nothing if the blow was dodged. */
export function strike(
  field: Field,
  caster: Fighter,
  target: Fighter,
  part: Part,
  edges: readonly Edge[] = [],
): number | undefined {
  if (!edges.some(({ isSure }) => isSure) && happens(field, target, AttrIds.DUCK, caster, AttrIds.HITRATE)) {
    field.record(FightAct.EFFECT, target, { dod: 1 });
    return undefined;
  }
  const isCritical =
    edges.some((edge) => edge.isCritical) || happens(field, caster, AttrIds.VIOLENT, target, AttrIds.TENACITY);
  const isBlocked = !isCritical && happens(field, target, AttrIds.PARRY, caster, AttrIds.SUNDER);
  const critical = 1 + (caster.own(AttrIds.VIOLENTTRA) || field.tables.setting('fight_init', 'crtIncRto'));
  const times = isCritical ? critical : isBlocked ? 0.5 : 1;
  const more = edges.reduce((sum, edge) => sum + (edge.more?.(target) ?? 0), 1);
  const damage = Math.max(1, Math.round(damageOf(field, caster, target, part) * times * more));
  const landed = wound(field, caster, target, damage, {
    e: part.id,
    per: part.per,
    es: 1,
    n: field.addAnger(target, angerWhenStruck),
    ...(isCritical && { crt: 1 }),
    ...(isBlocked && { bok: 1 }),
  });
  if (isBlocked && target.alive && isFrontRow(caster.pos)) throwBack(field, target, caster, damage * thrownBack);
  return landed;
}
