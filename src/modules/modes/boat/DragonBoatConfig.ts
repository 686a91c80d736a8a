import { toNumbers, toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, settingsOf } from '#common/cells/tables.ts';
import type { RankAward } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { Spot } from './messages.ts';

interface SkillRow {
  readonly id: number;
  readonly icon: string;
  readonly explain: string;
}
interface PlaceRow {
  readonly rank: string | number;
  readonly award: string;
}

const centreOf = (box: readonly number[]): Spot => {
  const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = box;
  return { x: x1 + (x2 - x1) / 2, y: y1 + (y2 - y1) / 2 };
};

const tiersOf = (rows: Rows<PlaceRow>): RankAward[] =>
  Object.values(rows).map(({ rank, award }) => {
    const [rank1 = 0, rank2 = rank1] = toNumbers(String(rank), ',');
    return { rank1, rank2, items: toPairList(award) };
  });

/** The tables of the boat race. */
export class DragonBoatConfig {
  /** Ids of the pieces of river: below, in the middle and above. */
  static mapA: readonly number[] = [];
  static mapB: readonly number[] = [];
  static mapC: readonly number[] = [];
  /** Seconds for which the rudder and the skills rest. */
  static directionCD = 15;
  static skillCD = 15;
  /** Minutes for which nobody may come back who has left his boat on the river. */
  static returnTime = 10;
  /** The place on the river that the screen shows first. */
  static angleCoor: readonly number[] = [0, 0];
  /** Width and length of a boat. */
  static boatVolume: readonly number[] = [0, 0];
  static startPoint: Spot = { x: 0, y: 0 };
  static finishPoint: Spot = { x: 0, y: 0 };
  static skill: Rows<SkillRow> = {};
  private static singleRank: readonly RankAward[] = [];
  private static serverRank: readonly RankAward[] = [];

  static initConfig(tables: Tables): void {
    const settings = settingsOf(tables, 'dragonboat_init');
    const numbers = (key: Setting<'dragonboat_init'>) =>
      toNumbers(String(settings[key]?.value ?? '').replaceAll(':', ','), ',');
    assign(DragonBoatConfig, {
      mapA: numbers('mapA'),
      mapB: numbers('mapB'),
      mapC: numbers('mapC'),
      directionCD: numbers('directionCD')[0],
      skillCD: numbers('skillCD')[0],
      returnTime: numbers('returnTime')[0],
      angleCoor: numbers('angleCoor'),
      boatVolume: numbers('boatVolume'),
      startPoint: centreOf(numbers('starCoo')),
      finishPoint: centreOf(numbers('finishCoo')),
      skill: rowsOf(tables, 'dragonboat_skill'),
    });
    DragonBoatConfig.singleRank = tiersOf(rowsOf(tables, 'dragonboat_rank1'));
    DragonBoatConfig.serverRank = tiersOf(rowsOf(tables, 'dragonboat_rank2'));
  }

  static getSingleRankReward = (): readonly RankAward[] => DragonBoatConfig.singleRank;
  static getServerRankReward = (): readonly RankAward[] => DragonBoatConfig.serverRank;
}
