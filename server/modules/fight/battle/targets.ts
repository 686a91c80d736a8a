/*
 * Chooses the fighters on whom the parts of a skill act. `targetsOf` has `reachedBy` resolve the
 * aim of each part and adds a fallen friend to some healing. `reachedBy` picks from the caster's
 * enemies, his living friends and the target that the armies find for him. One aim draws from the
 * field's chance, so the number and order of calls affect the draws that follow.
 */
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { SkillKind } from '#framework/ids/SkillKind.ts';
import { columnOf, isFrontRow } from '#modules/fight/fight/field/slots.ts';
import { sample } from '../../../core/drops.ts';
import type { Field } from './Field.ts';
import type { Fighter } from './Fighter.ts';
import { Does, type Part, type Skill } from './skills.ts';

/** Whom a part of a skill reaches: the first field of its `value1`. */
export const Aim = {
  one: 1,
  weakest: 2,
  strongest: 3,
  front: 4,
  back: 5,
  column: 6,
  three: 7,
  all: 8,
  self: 11,
  friend: 12,
  frontFriends: 13,
  friends: 14,
} as const;

/**
 * Gives a list of one, or an empty one if there are no fighters. The sort is stable, so of equals
 * the first in the list is taken.
 */
const lowest = (fighters: readonly Fighter[], measure: (fighter: Fighter) => number) =>
  fighters.toSorted((a, b) => measure(a) - measure(b)).slice(0, 1);
/**
 * Measured by the share that is left: 300 of 1000 is weaker than 200 of 400.
 */
const weakest = (fighters: readonly Fighter[]) => lowest(fighters, ({ hp, unit }) => hp / unit.trp);

/** Where a row is empty, the other one stands for it. */
function rowOf(fighters: readonly Fighter[], isFront: boolean): readonly Fighter[] {
  const row = fighters.filter(({ pos }) => isFrontRow(pos) === isFront);
  return row.length > 0 ? row : fighters;
}

export function reachedBy(field: Field, caster: Fighter, aim: number): readonly Fighter[] {
  const enemies = field.enemiesOf(caster);
  // `friendsOf` also gives the fallen, whom `targetsOf` needs for revival, so they are taken out
  // here.
  const friends = field.friendsOf(caster).filter(({ alive }) => alive);
  const target = field.armies.findTarget(caster.influence, caster.pos);
  switch (aim) {
    case Aim.weakest:
      return weakest(enemies);
    case Aim.strongest:
      // The higher of the two attacks counts, negated so that `lowest` finds the greatest.
      return lowest(enemies, (enemy) => -Math.max(enemy.own(AttrIds.PHYATK), enemy.own(AttrIds.TACTATK)));
    case Aim.front:
    case Aim.back:
      return rowOf(enemies, aim === Aim.front);
    case Aim.column:
      return enemies.filter(({ pos }) => target && columnOf(pos) === columnOf(target.pos));
    case Aim.three:
      return sample(enemies, 3, field.chance);
    case Aim.all:
      return enemies;
    case Aim.self:
      return [caster];
    case Aim.friend:
      return weakest(friends);
    case Aim.frontFriends:
      return rowOf(friends, true);
    case Aim.friends:
      return friends;
    // `Aim.one` ends here, as does a number that `Aim` does not list.
    default:
      return target ? [target] : [];
  }
}

/** Parts with the same aim reach the same fighters. The healing of an anger skill also brings one fallen friend back. */
export function targetsOf(field: Field, caster: Fighter, { kind, parts }: Skill): Map<Part, readonly Fighter[]> {
  // The map keeps one result for each aim. If two parts draw three enemies, the later draw holds
  // for both, so they strike the same three.
  const byAim = new Map(parts.map(({ aim }) => [aim, reachedBy(field, caster, aim)]));
  const fallen = field.friendsOf(caster).filter(({ alive, wasRevived }) => !alive && !wasRevived);
  return new Map(
    parts.map((part) => {
      const reached = byAim.get(part.aim) ?? [];
      const revives = kind === SkillKind.anger && part.does === Does.heal && part.aim !== Aim.self;
      return [part, revives ? [...reached, ...fallen.slice(0, 1)] : reached];
    }),
  );
}
