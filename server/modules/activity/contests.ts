import type { RankIds } from '#framework/ids/RankIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { TierRecord } from '#modules/activity/ranks/tiers.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { endedRankings, leastScores, type Ranking, rankingOf, rankScores, rankTerms, type Term } from '../chat/rank.ts';
import { leagueOf, membership, ownMember } from '../league/membership.ts';
import { type AnyEvent, type EventModule, isFirstRun, nthRun, spanOf } from './events.ts';
import { day } from './runs.ts';
import { amountsOf, rewardsOf } from './stages.ts';

/** What contests with a ranking have in common. */

/** How it has ended for a lord. */
export interface Standing {
  readonly score: number;
  readonly place: number;
  /** All places: they are shown so from then on. */
  readonly ranking?: Ranking;
  /** He has come too late to get anything for it. */
  readonly isLate?: boolean;
}

/** A contest's part of a lord: the prize is for the place that he has when it ends. */
export interface Prize {
  hasPrize: boolean;
  end: Standing | undefined;
}

export const noPrize = (): Prize => ({ hasPrize: false, end: undefined });

/** The rewards by places of a cell such as `1-1,2:1350;30002:8|2-3,…`. */
export const tiersIn = (cell: string): TierRecord[] =>
  cell.split('|').map((tier) => {
    const [places = '', rewards] = tier.split(',');
    const [k = '', v = k] = places.split('-');
    return { r: { k, v }, items: rewardsOf(rewards) };
  });

export const tiersOf = (lord: Lord, table: TableWith<'ranks'>): TierRecord[] =>
  tiersIn(lord.tables.text(table, 1, 'ranks'));

export function settle(lord: Lord, type: RankIds): Standing {
  const ranking = rankingOf(lord, type);
  return { score: rankScores[type]?.(lord) ?? 0, place: ranking.me?.r ?? 0, ranking };
}

/** An event shows a ranking as it has ended. `key`: its type, or the event where that is a ranking of the game. */
export function keepRanking(event: EventModule<Prize>, key: number): void {
  endedRankings[key] = (lord) => lord.of(event).end?.ranking;
}

/** Gives the reward for a place, or refuses if there is none. */
export function claimPlace(lord: Lord, tiers: readonly TierRecord[], place = 0): Reward[] {
  const tier = tiers.find(({ r }) => Number(r.k) <= place && place <= Number(r.v)) ?? refuse(Reason.notReached);
  return lord.gain(amountsOf(tier.items));
}

/** The same at the end of a contest, once. */
export function claimPrize(lord: Lord, prize: Prize, tiers: readonly TierRecord[]): Reward[] {
  const { place } = checkOver(prize.end);
  if (prize.hasPrize) refuse(Reason.alreadyClaimed);
  const won = claimPlace(lord, tiers, place);
  prize.hasPrize = true;
  return won;
}

/** Who has joined his alliance after the start has not helped it to win its place, unless it began with him. */
export function hasJoinedLate(lord: Lord, event: AnyEvent): boolean {
  const { joinedAt = 0, isFounder = false } = ownMember(lord) ?? {};
  return !isFounder && joinedAt > spanOf(lord, event).start && !hasJustBegun(lord, event);
}

/** A new lord can't have joined before: it is the first run that he finds, and his first alliance. */
const hasJustBegun = (lord: Lord, event: AnyEvent): boolean =>
  isFirstRun(lord, event) && leagueOf(lord)?.id === lord.of(membership).first;

/** Refuses what can only be claimed when the event is over. */
export function checkOver<Settled>(standing: Settled | undefined): Settled {
  return standing ?? refuse(Reason.tooEarly);
}

/** When others begin in an event: with the lord's own run. In the first one that he finds they have a head start. */
export function termIn(lord: Lord, event: AnyEvent): Term {
  const { start, end } = spanOf(lord, event);
  const first = isFirstRun(lord, event) ? start - (end - start) / 2 : start;
  // Friends begin at other times, and yet find the same lords and alliances ahead.
  // `fortuneOf` adds the round to a lord's id: days apart, nobody has next time what his neighbour has now.
  return { start: first, end, before: [], variesBy: event.event.id, round: day * nthRun(lord, event) };
}

/** Gives an event its ranking, which begins at nothing with each run. With less than the `least` score nobody has a place. */
export function rankIn(event: AnyEvent, type: RankIds, score: (lord: Lord) => number, least?: number): void {
  rankScores[type] = score;
  leastScores[type] = least;
  rankTerms[type] = (lord) => termIn(lord, event);
}
