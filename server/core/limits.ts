import type { Reward } from '#framework/net/Messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances } from './balances.ts';
import type { Lord } from './Lord.ts';

const { stamina, order, soulPearl } = Resources;

/** The settings that say how much of each a lord can hold. */
const limits = {
  [stamina]: ['avatar_init', 'powerLimit'],
  [order]: ['avatar_init', 'ordersLimit'],
  [soulPearl]: ['build_init', 'reliveLimit'],
} as const;

/**
 * For what the client asks about before it brings more than the lord can hold: he loses what he has just gained beyond that.
 * All else comes whole: a new level's stamina, rewards, letters.
 */
export function loseExcess(lord: Lord, gained: readonly Reward[], ...of: readonly (keyof typeof limits)[]): Reward[] {
  return gained.map(({ k, v }) => {
    const id = of.find((each) => each === k);
    if (id === undefined) return { k, v };
    const [table, name] = limits[id];
    const lost = Math.min(v, Math.max(0, lord.count(id) - lord.tables.setting(table, name)));
    lord.record[balances[id]] -= lost;
    return { k, v: v - lost };
  });
}
