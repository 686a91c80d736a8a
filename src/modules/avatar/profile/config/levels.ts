/*
 * Answers what a level, rank or grade brings by reading its row in the player's tables. Where a
 * level may be left out, the lord's current one is read at the time of the call, and row 0 stands
 * in while there is no lord. Sums over several levels or attributes are worked out here from the
 * single rows.
 */
import { toPairList } from '#common/cells/pairs.ts';
import { stepsTo } from '#common/records/stepsTo.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { roomFor } from '../LevelRules.ts';
import type { LevelRow, PrestigeRow, ProsperityRow, RankRow } from './rows.ts';
import { getInitValue, lord, player } from './tables.ts';

/** What the levels, ranks and grades of a lord bring. Without a number his own is meant. */

export const getLevelupInfoByLevel = (level = lord()?.lv): LevelRow | undefined => player.levelup[level ?? 0];

/**
 * A level without a row costs 0. `getRoomFor` hands this function on as the step from one level to
 * the next.
 */
export const getLevelUpExpByLevel = (level: number): number => player.levelup[level]?.exp ?? 0;

/** Stamina for the levels after the first one, up to the second. */
export const getVitGain = (from: number, to: number): number =>
  stepsTo(to, from + 1).reduce((gain, level) => gain + (player.levelup[level]?.getpower ?? 0), 0);

/** How much more of a resource brings the lord anything. */
export function getRoomFor(resource: number): number {
  // The lord is needed for what he has already; without him there is no room, so the answer is 0
  // before any limit is read.
  const [record, vip] = [lord(), Object.values(player.vip)];
  if (!record) return 0;
  return roomFor(resource, record, {
    highest: Number(getInitValue('teamlvMax')),
    stepFrom: getLevelUpExpByLevel,
    vipPoints: Math.max(...vip.map(({ exp }) => exp)),
  });
}

export const getDetectSpy = (level: number): string | undefined => player.levelup[level]?.spy;

export const getRankByLv = (level: number): RankRow | undefined => player.rank[level];
export const getRoleRankName = (level: number): string | undefined => player.rank[level]?.name;
export const getPrestigeByLv = (level: number): PrestigeRow | undefined => player.prestige[level];
export const getProsperityByLv = (level: number): ProsperityRow | undefined => player.prosperity[level];

/**
 * Adds up the pairs whose key is the troops attribute and skips the others: two such pairs of 48
 * and 8 give 56. A missing cell counts as the empty text.
 */
const troopsIn = (attributes = ''): number =>
  toPairList(attributes).reduce((sum, { k, v }) => (k === AttrIds.TROOPS ? sum + v : sum), 0);

export const getTroopsByRank = (level = lord()?.mlv): number => troopsIn(player.rank[level ?? 0]?.rankattrs);
export const getTroopsByPrestige = (level = lord()?.pre): number => troopsIn(player.prestige[level ?? 0]?.presattrs);
export const getTroopsByProsperity = (level = lord()?.plv): number => player.prosperity[level ?? 0]?.troops ?? 0;
