import { RankIds } from '#framework/ids/RankIds.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Tables } from '../../core/Tables.ts';
import type { Person } from '../chat/people.ts';
import { rankingOf, scoreOfCitizen } from '../chat/rank.ts';

/** Military ranks, of which the highest have few places. */

const ranking = RankIds.MILITARYEXPLOIT;
/** What a rank without a limit has instead of a number of places. */
const unlimited = -1;

/** The ranks for which somebody has merit and level enough, the highest last. */
const reached = (tables: Tables, merit: number, level: number) =>
  tables
    .rows('avatar_rank')
    .filter(({ mexp, limitlv }) => mexp <= merit && limitlv <= level)
    .map(({ ranklv, limitnum }) => ({ rank: ranklv, places: limitnum }));

/** Who has most merit chooses first. */
function holders(lord: Lord): Map<number, number> {
  const held = new Map<number, number>();
  const taken = new Map<number, number>();
  for (const { i = 0, l = 0, t } of rankingOf(lord, ranking).placed) {
    const isFree = ({ rank, places }: { rank: number; places: number }) => taken.get(rank) !== places;
    const { rank = 0 } = reached(lord.tables, Number(t), l).findLast(isFree) ?? {};
    held.set(i, rank);
    taken.set(rank, (taken.get(rank) ?? 0) + 1);
  }
  return held;
}

/** The rank that somebody holds now; 0 for none. Who is in no ranking of merit holds none of those with few places. */
export function militaryRankOf(lord: Lord, person: Person): number {
  const merit = person.lord?.record.mExpl ?? scoreOfCitizen(lord, person, ranking);
  const ranks = reached(lord.tables, merit, person.level);
  const open = ranks.findLast(({ places }) => places === unlimited)?.rank ?? 0;
  return ranks.at(-1)?.rank === open ? open : (holders(lord).get(person.id) ?? open);
}
