import { SkillKind } from '#framework/ids/SkillKind.ts';
import { SkillEffectType } from '#modules/fight/fight/FightConst.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import type { Tables } from '../../../core/Tables.ts';

/** What a part of a skill does: the `type` of its row. */
export const Does = {
  damage: 1,
  heal: 2,
  raise: 3,
  stun: 4,
  silence: 5,
  lower: 6,
  burn: 7,
  shield: 8,
  steal: 9,
  free: 11,
  charmStun: 17,
  trueDamage: 19,
  rage: 21,
} as const;

export interface Part {
  readonly id: number;
  readonly per: SkillEffectType;
  readonly does: number;
  /** Whom it reaches: see `Aim`. */
  readonly aim: number;
  /** The attributes that it raises or lowers, or the types of skills that it silences. */
  readonly about: readonly number[];
  /** A share of the attack or of an attribute, seconds of a stun or silence, or points of anger. */
  readonly value: number;
  /** How long it lasts; 0: for the whole battle. */
  readonly seconds: number;
  readonly isGood: boolean;
}

export interface Skill {
  readonly id: number;
  /** `SkillKind` and `SkillType`. */
  readonly kind: number;
  readonly type: number;
  readonly parts: readonly Part[];
  /** It does damage: the hero attacks with it. */
  readonly strikes: boolean;
  /** Time of a shot's flight in ms; 0 for a blow. */
  readonly flight: number;
}

const numbers = (text: string, separator: string) => text.split(separator).filter(Boolean).map(Number);

/** A skill's values at a level, of a cell like `0.04,2;0.05,3`. Levels beyond the last are like it. */
export function valuesAt(descvalue: string, level: number): number[] {
  const levels = descvalue.split(';');
  return numbers(levels[Math.min(Math.max(1, level), levels.length) - 1], ',');
}

export const isBlow = ({ does }: Part): boolean => does === Does.damage || does === Does.trueDamage;

export function readSkill(tables: Tables, id: number, level: number): Skill {
  const cell = (column: Column<'skill_base'>) => tables.text('skill_base', id, column);
  const values = valuesAt(cell('descvalue'), level);
  const parts = numbers(cell('skillid'), ';').map((part): Part => {
    const [aim, about = '', place, seconds = 0] = tables.text('skill_subskill', part, 'value1').split(',');
    return {
      id: part,
      per: SkillEffectType.Hero,
      does: tables.number('skill_subskill', part, 'type'),
      aim: Number(aim),
      about: numbers(about, ';'),
      value: values[Number(place)] ?? 0,
      seconds: Number(seconds),
      isGood: tables.number('skill_subskill', part, 'buffparm') === 1,
    };
  });
  const [kind = SkillKind.default] = numbers(cell('kind'), ',');
  const flight = cell('remote') ? Number(cell('hittime')) : 0;
  return { id, kind, type: Number(cell('type')), parts, strikes: parts.some(isBlow), flight };
}
