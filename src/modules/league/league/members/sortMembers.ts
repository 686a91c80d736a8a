import { LeagueAttrType } from '../LeagueEnums.ts';
import type { LeagueMemberVo } from '../records/LeagueMemberVo.ts';

type Compare = (a: LeagueMemberVo, b: LeagueMemberVo) => number;

const byJob: Compare = (a, b) => a.jobType - b.jobType;
const byPower: Compare = (a, b) => b.score - a.score;

/** Who is online by his job, the others by when they were. */
const bySight: Compare = (a, b) => b.ol - a.ol || (a.ol === 1 ? byJob(a, b) : b.lastLoadGapTime - a.lastLoadGapTime);

const orders: Readonly<Record<LeagueAttrType, Compare>> = {
  [LeagueAttrType.Job]: (a, b) => byJob(a, b) || byPower(a, b),
  [LeagueAttrType.Lv]: (a, b) => b.lv - a.lv || byPower(a, b),
  [LeagueAttrType.Strength]: (a, b) => byPower(a, b) || byJob(a, b),
  [LeagueAttrType.Dedicate]: (a, b) => b.allDedicate - a.allDedicate || byJob(a, b),
  [LeagueAttrType.State]: bySight,
};

export const sortMembers = <Member extends LeagueMemberVo>(members: readonly Member[], by: LeagueAttrType): Member[] =>
  members.toSorted(orders[by]);
