import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { weekOf } from '../../core/days.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import { callTrial, needsTrial, whyNoTrial } from './invasion.ts';
import { donatedThisWeek, type League, LogLine, type Member } from './League.ts';
import { writeRole } from './letters.ts';
import { appoint, leagueOf } from './membership.ts';
import { noteDeed } from './presence.ts';
import { receiveDonations } from './studies.ts';
import { inStore, listed, shareOut } from './welfare.ts';

/** How many who have donated most in a week are rewarded. */
const mostRewarded = 10;
/** How many of them get a Recruit Token; the others get a Treatise of War. */
const tokensAWeek = 5;
/** Seconds that a player has been there before a trial is called for him: some look in for five minutes a day. */
const arrival = 60;

/** The last week that a leader has closed. */
const dutiesOf = once((_: League) => ({ week: 0 }));

/** The leader, if he is made up and looks after his alliance. Players decide for themselves. */
function keeperOf({ leader }: League): Member | undefined {
  return leader && !leader.goneSince && !leader.person().lord ? leader : undefined;
}

/** Who calls its trials, if he is made up: one of the Deputies where the leader has been away for good. */
const callerOf = (league: League): Member | undefined =>
  league.leader?.goneSince ? league.holding(LeagueJobId.level3).find(({ person }) => !person().lord) : keeperOf(league);

/** What made-up leaders do for their alliances. */
export const leading: GameModule = {
  dayEnds(lord) {
    const [league, last] = [leagueOf(lord), lord.now - 1];
    const week = weekOf(last);
    if (!league || week === weekOf(lord.now) || dutiesOf(league).week === week) return;
    dutiesOf(league).week = week;
    // For all that counts by weeks it is still Sunday.
    clock.asOf(1000 * last, () => closeWeek(lord, league));
  },

  settle(lord) {
    const league = leagueOf(lord);
    const caller = league && callerOf(league);
    if (!caller || !lord.send || lord.now < (lord.visit.since ?? lord.now) + arrival) return;
    if (!needsTrial(lord) || whyNoTrial(lord, league)) return;
    const person = caller.person();
    noteDeed(person);
    callTrial(lord, league, person.name);
  },
};

/**
 * Whoever has done most for the studies is rewarded from Welfare, also with half of what is left there; a player among them rises,
 * if need be in a made-up member's place.
 */
function closeWeek(lord: Lord, league: League): void {
  const keeper = keeperOf(league);
  if (!keeper) return;
  receiveDonations(lord);
  const leader = keeper.person();
  noteDeed(leader);
  const best = [...league.members.values()]
    .filter((member) => donatedThisWeek(member) > 0)
    .sort((a, b) => donatedThisWeek(b) - donatedThisWeek(a))
    .slice(0, mostRewarded);
  const tokens = Math.min(tokensAWeek, inStore(league, Items.recruitToken));
  for (const [k, to] of [
    [Items.recruitToken, best.slice(0, tokens)],
    [Items.heroBook2, best.slice(tokens)],
  ] as const) {
    const rewarded = to.slice(0, inStore(league, k));
    if (rewarded.length > 0) shareOut(lord.tables, league, leader.name, rewarded, { k, v: 1 });
  }
  // Who has lent him the lead shares out himself what has been saved.
  const rest = league.next('lent') ? [] : listed(league);
  // Where half of it is fewer things than there are members, the best of these get one each.
  for (const { k, v: left } of rest) {
    const half = Math.floor(left / 2);
    const v = Math.max(1, Math.floor(half / best.length));
    const rewarded = best.slice(0, Math.floor(half / v));
    if (rewarded.length > 0) shareOut(lord.tables, league, leader.name, rewarded, { k, v });
  }
  const give = (member: Member, job: LeagueJobId) => {
    const { lord: player, name } = member.person();
    appoint(league, member, job);
    league.write(LogLine.appointed + job, leader.name, name);
    writeRole(player, leader.name, job);
  };
  for (const member of best) {
    if (!member.person().lord || member.job !== LeagueJobId.level1) continue;
    const elites = league.holding(LeagueJobId.level2);
    if (elites.length >= league.seats.elites) {
      const madeUp = elites.filter(({ person }) => !person().lord);
      if (madeUp.length === 0) return;
      give(sortedBy(madeUp, donatedThisWeek)[0], LeagueJobId.level1);
    }
    give(member, LeagueJobId.level2);
  }
}
