import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { type RankAward, StringUtils } from '#common/text/StringUtils.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** A goal of the trial: both scores are needed. */
interface GoalRow {
  readonly id: number;
  readonly personal: number;
  readonly league: number;
  /** Its drop. */
  readonly drop: number;
}

const tiersOf = (key: Setting<'invade_init'>): RankAward[] => {
  const cell = InvadeConfig.getInitValue(key);
  return cell ? StringUtils.initAwards(cell) : [];
};

/** The tables of the invasion trial. */
export class InvadeConfig {
  static init: Settings<'invade_init'> = {};
  static base: Rows<{ readonly name: string }> = {};
  /** The waves, each a group of monsters. */
  static npc: Rows<{ readonly groups: number }> = {};
  static reward: Rows<GoalRow> = {};
  static personalRankAwards: readonly RankAward[] = [];
  static leagueRankAwards: readonly RankAward[] = [];

  static initConfig(tables: Tables): void {
    InvadeConfig.init = settingsOf(tables, 'invade_init');
    InvadeConfig.base = rowsOf(tables, 'invade_base');
    InvadeConfig.npc = rowsOf(tables, 'invade_npc');
    InvadeConfig.reward = rowsOf(tables, 'invade_reward');
    InvadeConfig.personalRankAwards = tiersOf('personalRankAwards');
    InvadeConfig.leagueRankAwards = tiersOf('leagueRankAwards');
  }

  static getInitValue = (key: Setting<'invade_init'>): string | undefined => InvadeConfig.init[key]?.value;
}
