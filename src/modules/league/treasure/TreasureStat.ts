import { LeagueTreasureTab } from '#framework/ids/LeagueTreasureTab.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { LeagueConfig } from '../league/LeagueConfig.ts';
import type { LeagueTreasureVo } from './LeagueTreasureVo.ts';
import type { TreasureVo } from './TreasureVo.ts';

/** What the player can do with a treasure. */
export const TreasureStat = {
  none: 0,
  freeDig: 1,
  costDig: 2,
  askHelp: 3,
  /** The alliance knows, but nobody has helped yet. */
  alradyAskHelp: 4,
  notTake: 5,
  canTake: 6,
  speedUp: 7,
  canHelp: 8,
} as const;
export type TreasureStat = (typeof TreasureStat)[keyof typeof TreasureStat];

const Stat = TreasureStat;

export function statOf(treasure: TreasureVo, tab: LeagueTreasureTab, all: LeagueTreasureVo): TreasureStat {
  if (tab === LeagueTreasureTab.lists) return all.freeDigCd <= 0 && all.digCount > 0 ? Stat.freeDig : Stat.costDig;
  const isReady = treasure.takeCd <= 0;
  if (tab === LeagueTreasureTab.helps) {
    if (!treasure.isMyHelp) return Stat.canHelp;
    return isReady ? Stat.canTake : Stat.speedUp;
  }
  if (treasure.helpName) return isReady ? Stat.canTake : Stat.notTake;
  return treasure.forHelp ? Stat.askHelp : Stat.alradyAskHelp;
}

const setting = (key: Setting<'league_init'>): number => Number(LeagueConfig.getInitValue(key));

/** Price of a dig in coins. */
export const digCost = ({ digNum }: LeagueTreasureVo): number => Math.max(digNum, 1) * setting('goldDig');
export const speedUpCost = ({ takeCd }: TreasureVo): number => Math.ceil(takeCd / setting('goldOpenTime'));
export const refreshCost = ({ costRefresh }: LeagueTreasureVo): number => (costRefresh + 1) * setting('goldReNum');
