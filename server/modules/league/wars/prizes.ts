import type { Reward } from '#framework/net/Messages.ts';
import { LeagueHReward, LeagueHRewardState } from '#modules/league/hegemony/LeagueHConst.ts';
import type { WarState } from '#modules/league/hegemony/messages.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { type Amount, pairs } from '../../../core/Tables.ts';
import { leaguesOf } from '../leagues.ts';
import { leagueOf } from '../membership.ts';
import { honour } from '../welfare.ts';
import type { Round } from './Round.ts';
import type { Team } from './teams.ts';

/** Members of the best alliance bear its title and have its buff. */
export function honours({ realm, rules }: Round, place: number): Amount[] {
  return place === 1
    ? (['titleId', 'buffIcon'] as const).map((key) => [realm.tables.setting(rules.table, key), 1])
    : [];
}

/** The things of a range of places, as tables write them. */
export function tierOf({ realm, rules }: Round, rewards: 'winReward' | 'legReward', place: number): string | undefined {
  const tiers = realm.tables.text(rules.table, rewards, 'value').split('|');
  const found = tiers
    .map((tier) => tier.split(','))
    .find(([range]) => {
      const [from, to = from] = range.split('-').map(Number);
      return from <= place && place <= to;
    });
  return found?.[1];
}

/** The best alliance. Now that it is known, all have what their places bring. */
export function winnerOf(round: Round): Team {
  const [{ of: best }] = round.alliances(round.bouts.length);
  round.rules.won?.(round.realm, best);
  honourAll(round);
  return best;
}

/** Each alliance that has signed up has its place among its honours, once somebody knows it. */
function honourAll(round: Round): void {
  if (!round.endedAt || round.isHonoured) return;
  round.isHonoured = true;
  for (const [at, { team }] of round.alliances(round.bouts.length).entries()) {
    const league = team.isLocal ? leaguesOf(round.realm).get(team.id) : undefined;
    const prize = pairs(tierOf(round, 'legReward', at + 1));
    if (league) honour(league, round.rules.letter, at + 1, prize, round.endedAt);
  }
}

/** The best lord and the best alliance. */
export function champions(round: Round): WarState & { f1sn?: string; l1sn?: string } {
  const [{ of: lord, team: home, wins }] = round.lords(round.bouts.length);
  const best = winnerOf(round);
  return {
    mn: lord.name,
    mw: wins,
    mv: lord.vip,
    mic: lord.head,
    ma: lord.id,
    f1sn: home.server,
    ln: best.name,
    lf: best.flag,
    lt: best.totem,
    llid: best.id,
    l1sn: best.server,
  };
}

function placeOf(round: Round, lord: Lord): number {
  if (!round.hasPlayer(lord.record.id)) return 0;
  return round.lords(round.bouts.length).findIndex(({ of }) => of.id === lord.record.id) + 1;
}

/** What the war has brought the lord, and what of it he can still claim. */
export function outcome(round: Round, lord: Lord): WarState & { sa?: LeagueHRewardState | 0 } {
  const { claimed, bouts } = round;
  const [id, league] = [lord.record.id, leagueOf(lord)?.id];
  const stateOf = (claims: Set<number>) => (claims.has(id) ? LeagueHRewardState.Get : LeagueHRewardState.Can);
  const hasPart = round.hasPlayer(id);
  return {
    or: placeOf(round, lord),
    lr: round.alliances(bouts.length).findIndex(({ of }) => of.id === league) + 1,
    wa: hasPart ? stateOf(claimed.place) : 0,
    sa: hasPart ? stateOf(claimed.part) : 0,
  };
}

export function claimPrize(round: Round, lord: Lord, type: LeagueHReward): Reward[] {
  const isForPlace = type === LeagueHReward.Win;
  const place = placeOf(round, lord);
  if (place === 0) refuse(Reason.notReached);
  const claims = round.claimed[isForPlace ? 'place' : 'part'];
  if (claims.has(lord.record.id)) refuse(Reason.alreadyClaimed);
  const things =
    tierOf(round, isForPlace ? 'winReward' : 'legReward', isForPlace ? place : 0) ?? refuse(Reason.unknown);
  claims.add(lord.record.id);
  return lord.gain(things);
}
