/*
 * Turns a worn charm and its level into the hooks through which it takes part in a battle.
 * `readCharm` fetches the values and the rule's name from the tables, and the rule builds a
 * `Charm` from them. Lasting effects become states on fighters, while others answer single
 * moments: `land` asks `attacks`, `misleads` and `hits`, and `passTime` calls `recurs`. Some rules
 * remember in a closure what has happened, so a `Charm` must not be shared between bearers or
 * battles.
 */
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { SkillType } from '#framework/ids/SkillType.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import { FightAct } from '#modules/fight/fight/FightConst.ts';
import { columnOf, isFrontRow } from '#modules/fight/fight/field/slots.ts';
import type { RelicSkill, WingSkill } from '#resource/tables/src/tables/gear/skills.ts';
import { sample } from '../../../core/drops.ts';
import type { CharmLevel } from '../../../core/GameModule.ts';
import type { Tables } from '../../../core/Tables.ts';
import { isTactician, mightOf, strike, wound } from './blows.ts';
import type { Charm } from './Charm.ts';
import {
  attack,
  defence,
  dodge,
  flash,
  force,
  give,
  gives,
  guard,
  holds,
  partOf,
  self,
  shown,
  speed,
  throwsBack,
} from './charmParts.ts';
import { heal } from './effects.ts';
import type { Fighter } from './Fighter.ts';
import { Does, valuesAt } from './skills.ts';
import { Aim, reachedBy } from './targets.ts';
import { endStates, giveTroops } from './troops.ts';

/** Less than half of its troops are left. */
const isThin = ({ hp, unit }: Fighter) => hp < unit.trp / 2;
const fallenOf = ({ hp, unit }: Fighter) => unit.trp - hp;
/**
 * Same row and neighbouring columns, so neither diagonals nor the fighter himself count.
 */
const isBeside = (a: Fighter, b: Fighter) =>
  isFrontRow(a.pos) === isFrontRow(b.pos) && Math.abs(columnOf(a.pos) - columnOf(b.pos)) === 1;

/** Strikes by itself every so many seconds. */
const strikes = (id: number, every: number, aim: number, strength: number): Charm => ({
  every,
  // No edges are passed to `strike`, and the bearer's `attacks` is not raised, so these blows
  // don't bring the fourth attack of `ring` any nearer.
  recurs(field, bearer) {
    const part = partOf(id, Does.damage, strength);
    for (const target of reachedBy(field, bearer, aim)) strike(field, bearer, target, part);
  },
});

/** What each skill does; `a` and `b` are the values in its words, at its level. */
const rules: Record<RelicSkill | WingSkill, (id: number, a: number, b: number) => Charm> = {
  drum: (id, a) => gives(id, self, [[attack, a]], 10),
  mirror: (id, a) => throwsBack(id, a, isTactician),
  bell: (id, a) => ({
    counts(field, bearer) {
      // `give` adds a state without replacing an older one, so without this look each count below
      // half would pile up another. With 2000 troops the guard comes at 999 and goes again at
      // 1000.
      const lying = bearer.states.filter(({ part }) => part.id === id);
      if (isThin(bearer) && lying.length === 0) give(field, bearer, bearer, id, [[guard, a]]);
      if (!isThin(bearer) && lying.length > 0) endStates(field, bearer, lying);
    },
  }),
  whip: (id, a) => gives(id, self, [[speed, a]]),
  ring: (id, a) => ({
    attacks(field, bearer) {
      // `land` has already counted this attack, so the fourth, eighth and so on are stronger.
      if (bearer.attacks % 4 > 0) return undefined;
      flash(field, bearer, id);
      return { more: () => a };
    },
  }),
  flute: (id, a) => holds(id, a, Does.silence, 3, [SkillType.PHYSICAL, SkillType.TRICKS, SkillType.GAIN]),
  wine(id, a) {
    let isFull = true;
    return {
      counts(field, bearer) {
        if (!isFull || !isThin(bearer)) return;
        // Cleared before the troops are given, so that a count caused by them can't heal again. A
        // unit of 2000 that drops to 900 with a share of 0.2 gets back 220, once in the battle.
        isFull = false;
        bearer.healed += giveTroops(field, FightAct.EFFECT, bearer, fallenOf(bearer) * a, shown(id));
      },
    };
  },
  oath(id, a) {
    let isSworn = false;
    return {
      falls(field, bearer, fallen) {
        if (isSworn || fallen.influence !== bearer.influence) return;
        isSworn = true;
        give(field, bearer, bearer, id, [[force, a]]);
      },
    };
  },
  tally(id, a) {
    const isMeant = (bearer: Fighter) => (other: Fighter) =>
      other.kind === HeroKind.Infantry && isBeside(other, bearer);
    return gives(id, (field, bearer) => field.friendsOf(bearer).filter(isMeant(bearer)), [[defence, a]]);
  },
  bells: (id, a) => ({
    attacks(field, bearer) {
      if (bearer.attacks > 1) return undefined;
      flash(field, bearer, id);
      return { more: () => a, isSure: true };
    },
  }),
  saddle: (id, a, b) =>
    gives(id, self, [
      [dodge, a],
      [speed, b],
    ]),
  gate: (id, a) => holds(id, a, Does.charmStun, 2),
  straw: (id, a) => throwsBack(id, a, ({ kind }) => kind === HeroKind.Archer),
  zither(id, a) {
    // The row doesn't matter: enemies further back in the bearer's column are weakened too.
    const isInFront = (bearer: Fighter) => (enemy: Fighter) => columnOf(enemy.pos) === columnOf(bearer.pos);
    return gives(id, (field, bearer) => field.enemiesOf(bearer).filter(isInFront(bearer)), [[force, -a]]);
  },
  lamps: (id, share) => ({ revives: { id, share } }),
  seal: (id, a, b) =>
    gives(id, (field, bearer) => field.friendsOf(bearer), [
      [attack, a],
      [defence, b],
    ]),
  satchel: (id, a) => ({
    every: 6,
    recurs(field, bearer) {
      for (const friend of reachedBy(field, bearer, Aim.friend))
        heal(field, bearer, friend, mightOf(bearer) * a, shown(id));
    },
  }),
  dagger: (id, a) => ({
    begins: (field, bearer) => flash(field, bearer, id),
    // The share is decided from the fighter handed to `more`, when it is called. Exactly half of
    // the troops adds nothing.
    attacks: () => ({ more: ({ hp, unit }) => (hp > unit.trp / 2 ? a : 0) }),
  }),
  bridle(id, a) {
    /** With how many attacks he had beaten an enemy. */
    let victory = Number.NEGATIVE_INFINITY;
    return {
      falls(field, bearer, fallen, by) {
        if (by !== bearer || fallen.influence === bearer.influence) return;
        // If the fifth attack beats an enemy and `a` is 2, the sixth and seventh are critical.
        // Another victory starts the count anew.
        victory = bearer.attacks;
        flash(field, bearer, id);
      },
      attacks: (_, bearer) => (bearer.attacks <= victory + a ? { isCritical: true } : undefined),
    };
  },
  sparrow: (id, a) => ({
    hits(field, bearer, { influence, pos }, damage) {
      // One row further back in the same column. The slot may be empty or its hero fallen, and
      // then nothing is passed on.
      const behind = field.armies.getHero(influence, pos + FightConfig.matrixCol);
      if (behind?.alive) wound(field, bearer, behind, Math.round(damage * a), shown(id));
    },
  }),
  peace: (id, a) => strikes(id, 10, Aim.three, a),
  gates: (id, a) => ({
    misleads(field, _, by) {
      // `by` is the attacker, so the blow goes to one of his own living comrades. If he has none,
      // no luck is drawn and the blow stays with its target.
      const others = field.friendsOf(by).filter((friend) => friend !== by && friend.alive);
      if (others.length === 0 || field.chance() >= a) return undefined;
      flash(field, by, id);
      return sample(others, 1, field.chance)[0];
    },
  }),
  lift: (id, a) => gives(id, self, [[dodge, 1]], a),
  wind: (id, a) => gives(id, self, [[speed, a]]),
  gust: (id, a) => holds(id, a, Does.charmStun, 1),
  feathers: (id, a) => strikes(id, 8, Aim.one, a),
  shade: (id, a) => gives(id, self, [[[AttrIds.IGNORTACT], a]]),
  warmth: (id, a) => ({
    ends(field, bearer) {
      const fallen = fallenOf(bearer);
      // Without losses nothing is given and no sign is shown.
      if (fallen > 0) bearer.healed += giveTroops(field, FightAct.EFFECT, bearer, fallen * a, shown(id));
    },
  }),
  ashes: (id, share) => ({ revives: { id, share } }),
};

/**
 * Values missing from the table count as 0. The cast is unchecked: a rule's name that `rules`
 * lacks throws here, when the charm is read.
 */
export function readCharm(tables: Tables, { id, level }: CharmLevel): Charm {
  const [a = 0, b = 0] = valuesAt(tables.text('skill_artifact', id, 'descvalue'), level);
  return rules[tables.text('skill_effect', id, 'rule') as keyof typeof rules](id, a, b);
}
