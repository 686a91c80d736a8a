/*
 * Turns donations into sections, levels and stages of an alliance's studies. `receiveDonations`
 * collects the gifts of made-up members since `league.donatedUntil` and hands them in order of
 * time to `advance`, which fills the study, writes the log and opens the next stage. The studies
 * are changed in place, so later gifts of the same run see what earlier ones did.
 */
import { LeagueScienceVo } from '#modules/league/league/records/LeagueScienceVo.ts';
import type { ScienceRecord } from '#modules/league/league/records/wire.ts';
import { contributionFor } from '#modules/league/league/science/donationRules.ts';
import type { ScienceRow } from '#modules/league/league/tables/rows.ts';
import type { Lord } from '../../core/Lord.ts';
import { perkOf } from './activity.ts';
import { donationsBetween, giftAt } from './donors.ts';
import { addDonation, LogLine } from './League.ts';
import { checkMember, leagueOf } from './membership.ts';
import { perLeague } from './perLeague.ts';
import { noteDeed } from './presence.ts';

/** Studies of the stages that are done are complete, those of the open stage at various levels, one of them just before its next. */
export const studiesOf = perLeague((league, lord) => {
  const studies = lord.tables
    .rows('league_science')
    .map((row) => new LeagueScienceVo().initData(row as unknown as ScienceRow));
  for (const [at, study] of studies.entries()) {
    if (league.activity === 0 || study.stage > league.stage) continue;
    const last = study.exps[study.maxLevel].length - 1;
    if (study.stage < league.stage) study.refreshLeagueScienceVo({ l: study.maxLevel, s: last });
    else study.refreshLeagueScienceVo({ l: 1 + (at % 3), s: at % 3, r: at % 4 === 1 ? 1 : 0 });
    // Comes after level and section are set, since the experience needed depends on them. A need
    // of 100 gives 75; one below 25 gives 0.
    if (at % 4 === 0 && study.stage === league.stage)
      study.refreshLeagueScienceVo({ e: Math.max(0, study.getNextLvNeedExp() - 25) });
  }
  return new Map(studies.map((study) => [study.id, study]));
});

export const told = ({ id: i, level: l, section: s, exp: e, recommend: r }: LeagueScienceVo): ScienceRecord => ({
  i,
  l,
  s,
  e,
  r,
});
const lastStage = (studies: ReadonlyMap<number, LeagueScienceVo>) =>
  Math.max(...[...studies.values()].map(({ stage }) => stage));

/** A donation fills its sections, one after the other, and may open the next stage. `date` is when, in milliseconds. */
export function advance(lord: Lord, study: LeagueScienceVo, experience: number, date = lord.date): void {
  const { league } = checkMember(lord);
  let e = study.exp + experience;
  // One gift can fill several sections: with 90 in hand, 130 more and needs of 100 each, two are
  // filled and 20 remain. At the highest level the rest is dropped.
  while (!study.getIsMaxLevel() && e >= study.getNextLvNeedExp()) {
    e -= study.getNextLvNeedExp();
    const isLast = study.section + 1 >= study.exps[study.level].length;
    study.refreshLeagueScienceVo(isLast ? { l: study.level + 1, s: 0 } : { s: study.section + 1 });
    if (isLast) league.writeAt(date, LogLine.study, study.name, study.level);
  }
  study.refreshLeagueScienceVo({ e: study.getIsMaxLevel() ? 0 : e });
  const studies = studiesOf(lord);
  // A stage opens only when no study of the present one is left, and at most one stage for each
  // gift.
  const isOpen = [...studies.values()].some((each) => each.stage === league.stage && !each.getIsMaxLevel());
  if (isOpen || league.stage >= lastStage(studies)) return;
  league.stage += 1;
  league.writeAt(date, LogLine.stage, league.stage);
  league.announce({ ts: league.stage });
}

export const stageOf = (lord: Lord): number => {
  const league = leagueOf(lord);
  return league ? Math.min(league.stage, lastStage(studiesOf(lord))) : 0;
};

/** What made-up members have donated since somebody last asked reaches the studies, the recommended ones twice as often. */
export function receiveDonations(lord: Lord): void {
  const { league } = checkMember(lord);
  const [from, to] = [league.donatedUntil, lord.now];
  // Returning before `donatedUntil` moves loses nothing: the short span is counted next time.
  if (to - from < 60) return;
  league.donatedUntil = to;
  const donors = league.madeUp().filter(({ goneSince }) => !goneSince);
  const donations = donors.flatMap((member) => {
    const moments = donationsBetween(lord.tables, member.person(), Math.max(from, member.joinedAt), to);
    return moments.map((at) => ({ at, member }));
  });
  const changed = new Set<LeagueScienceVo>();
  // Sorted across members, so that levels and stages are reached, and logged, at the right gift.
  for (const { at, member } of donations.sort((a, b) => a.at - b.at)) {
    // Worked out anew for each gift, as the one before may have completed a study or opened a
    // stage.
    const open = [...studiesOf(lord).values()].filter((each) => each.stage <= league.stage && !each.getIsMaxLevel());
    const wanted = [...open, ...open.filter(({ isRecommend }) => isRecommend)];
    if (wanted.length === 0) break;
    // With four open studies, one of them recommended, `wanted` has five places, two of them for
    // that one. Second 1003 picks place 3.
    const study = wanted[Math.floor(at) % wanted.length];
    const { contribution: usual, experience } = giftAt(lord.tables, member.person().level);
    const contribution = contributionFor(usual, perkOf(lord, 'donation'));
    addDonation(member, contribution, at);
    noteDeed(member.person(), at);
    member.contribution += contribution;
    advance(lord, study, experience, 1000 * at);
    changed.add(study);
  }
  if (changed.size > 0) league.push('LEAGUE_SCIENCE_UPDATE_PUSH', { us: [...changed].map(told), s: stageOf(lord) });
}
