import { AttrIds } from '#framework/ids/AttrIds.ts';
import { FightAct, SkillEffectType } from '#modules/fight/fight/FightConst.ts';
import { throwBack } from './blows.ts';
import type { Charm } from './Charm.ts';
import { addState } from './effects.ts';
import type { Field } from './Field.ts';
import type { Fighter } from './Fighter.ts';
import { Does, type Part } from './skills.ts';
import { Aim } from './targets.ts';

// What several skills of relics and wings are made of. `id` is their row of `skill_effect`, which says how each is shown.

export const attack = [AttrIds.PHYATK, AttrIds.TACTATK];
export const defence = [AttrIds.PHYDEF, AttrIds.TACTDEF];
export const speed = [AttrIds.ATKSPEED];
export const dodge = [AttrIds.DUCK];
/** The damage that one deals, and what one is spared of it. */
export const force = [AttrIds.ATKADD, AttrIds.TACTADD];
export const guard = [AttrIds.IGNORATK, AttrIds.IGNORTACT];

export const shown = (id: number) => ({ e: id, per: SkillEffectType.Artifact, es: 1 });
export const flash = (field: Field, on: Fighter, id: number): void => field.record(FightAct.EFFECT, on, shown(id));

export function partOf(id: number, does: number, value: number, about: readonly number[] = []): Part {
  const isGood = does !== Does.charmStun && does !== Does.silence;
  return { id, per: SkillEffectType.Artifact, does, aim: Aim.one, about, value, seconds: 0, isGood };
}

type Gift = readonly [attributes: readonly number[], share: number];

/** Raises attributes of a fighter, for the whole battle unless seconds are given. */
export function give(field: Field, from: Fighter, to: Fighter, id: number, gifts: readonly Gift[], seconds = Infinity) {
  const until = field.now + seconds * 1000;
  const parts = gifts.map(([about, share]) => partOf(id, Does.raise, share, about));
  to.states.push(...parts.map((part) => ({ part, from, until, amount: 0 })));
  flash(field, to, id);
}

type Whom = (field: Field, bearer: Fighter) => readonly Fighter[];
export const self: Whom = (_, bearer) => [bearer];

/** From the beginning of the battle. */
export const gives = (id: number, whom: Whom, gifts: readonly Gift[], seconds?: number): Charm => ({
  begins(field, bearer) {
    for (const each of whom(field, bearer)) give(field, bearer, each, id, gifts, seconds);
  },
});

export const throwsBack = (id: number, share: number, isMeant: (by: Fighter) => boolean): Charm => ({
  hurt(field, bearer, by, damage) {
    if (isMeant(by)) throwBack(field, bearer, by, damage * share, shown(id));
  },
});

/** Stuns, or silences skills of these types. */
export const holds = (id: number, chance: number, does: number, seconds: number, types?: readonly number[]): Charm => ({
  hits(field, bearer, target) {
    if (target.alive && field.chance() < chance) addState(field, bearer, target, partOf(id, does, seconds, types));
  },
});
