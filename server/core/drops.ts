import type { Amount, Tables } from './Tables.ts';

/** Gives a fraction of 1. */
export type Chance = () => number;

/** A repeatable row of chances: the same seed gives the same game. */
export function chanceFrom(seed: number): Chance {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export const oneOf = <Thing>(things: readonly Thing[], chance: Chance): Thing | undefined =>
  things[Math.floor(chance() * things.length)];

export function byWeight<Thing extends { weight: number }>(
  things: readonly Thing[],
  chance: Chance,
): Thing | undefined {
  let left = chance() * things.reduce((sum, { weight }) => sum + weight, 0);
  return things.find(({ weight }) => {
    left -= weight;
    return left < 0;
  });
}

/**
 * What a drop lets out. Where some entries always come (weight 100), the weight of the others is their chance in per
 * cent; else the drop is a chest, out of which one entry is drawn by weight. Of a group comes one thing.
 */
export function drawDrop(tables: Tables, drop: number, chance: Chance): Amount[] {
  const row = tables.row('drop_base', drop);
  if (!row) return [];
  const slots = Array.from({ length: 12 }, (_, i) => i + 1)
    .map((slot) => ({
      id: row[`id${slot}`] ?? 0,
      amount: row[`num${slot}`] ?? 0,
      weight: row[`weig${slot}`] ?? 0,
      isGroup: row[`isg${slot}`] !== 0,
    }))
    .filter(({ id }) => id);
  const drawn = slots.some(({ weight }) => weight >= 100)
    ? slots.filter(({ weight }) => chance() * 100 < weight)
    : [byWeight(slots, chance)];
  return drawn.flatMap((slot) => {
    if (!slot) return [];
    const { id, amount, isGroup } = slot;
    if (!isGroup) return [[id, amount]];
    const group = tables.rows('drop_group').filter(({ gid }) => gid === id);
    const one = oneOf(group, chance);
    return one ? [[one.id, one.num]] : [];
  });
}

/** Draws `count` different things; they keep their order. */
export function sample<Thing>(things: readonly Thing[], count: number, chance: Chance): Thing[] {
  const left = [...things];
  while (left.length > count) left.splice(Math.floor(chance() * left.length), 1);
  return left;
}
