import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { chanceFrom } from '../../core/drops.ts';
import type { Realm } from '../../core/Realm.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { greatestPower, type Person } from './people.ts';
import type { Term } from './rank.ts';

/** What those score in rankings whom the server has made up. */

/** The feature that a ranking is about. */
const features: Readonly<Record<number, number>> = {
  [RankIds.theWorldMerit]: SystemId.cityWar,
  [RankIds.theWorldLeague]: SystemId.cityWar,
  [RankIds.Maze]: SystemId.maze,
  [RankIds.WarRank]: SystemId.bloodWar,
  [RankIds.KingBattle]: SystemId.kingsDuel,
  [RankIds.ImperialCourtWeekRank]: SystemId.bounty,
  [RankIds.ImperialCourtAllRank]: SystemId.bounty,
  [RankIds.Teamwar]: SystemId.teamWar,
  [RankIds.CrossAnswerRank]: SystemId.quiz,
};

/** Whether one of them has come to the level from which on he can have a place. */
export const mayScore = (realm: Realm, { level }: Person, type: number): boolean =>
  level >= levelToOpen(realm, features[type] ?? 0);

/** The strongest of them at the end, by the type of ranking or else by the column; the others follow their power. */
const bestOfType: Readonly<Record<number, number>> = {
  [RankIds.ArmyExploreActRank]: 6000,
  [RankIds.InvadePersonl]: 1000,
  [RankIds.DongZhuo]: 1200,
  [RankIds.ZhangJiao]: 9000,
  [RankIds.NanmanPersonRank]: 9000,
  [RankIds.NanmanLeagueRank]: 1200,
  [RankIds.ImperialCourtWeekRank]: 900,
  [RankIds.ImperialCourtAllRank]: 9000,
  [RankIds.SnowmanRank]: 6000,
  [RankIds.FeatRank]: 400_000,
  [RankIds.GatherRank]: 25_000_000,
  [RankIds.CampBattleRank]: 6000,
  [RankIds.CampAlliances]: 6000,
  [RankIds.UNIONACT]: 2000,
  // Some stars are left to win.
  [RankIds.BattleRank]: 960,
};
const bestScores: Readonly<Record<string, number>> = {
  t: 7_000_000,
  s: 3200,
  w: 40,
  c: 50,
  tw: 90,
  xx: 4000,
  lg: 900,
};

export function scoreByPower(power: number, type: number, key = ''): number {
  const share = power / greatestPower;
  return Math.ceil((bestOfType[type] ?? bestScores[key] ?? 90_000) * (key === 't' ? share : share ** 0.4));
}

/** How much one of them makes of what a lord of his level can earn. None does all without a fault. */
export const zealOf = (id: number): number => 0.7 + ((7 * id) % 11) / 40;

/** How much one of them makes of what he can score in the term of a ranking: he has better and worse ones. */
export const fortuneOf = (id: number, { variesBy, start, round = start }: Omit<Term, 'end'>): number =>
  variesBy ? 0.7 + 0.3 * chanceFrom(id + 1000 * variesBy + round)() : 1;

/** Wanted men whom one of them has caught, by what they are worth. */
export const killsFor = (score: number) => ({
  1: Math.floor(score / 40),
  2: Math.floor(score / 90),
  3: Math.floor(score / 300),
});
