import { type Pair, toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Tables } from '#framework/start/content.ts';
import { type RankBand, rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** A goal of a hunt: how many rebels to beat, and the reward. */
interface MissionRow {
  readonly id: number;
  readonly num: number;
  readonly reward: string;
  /** Markup. */
  readonly describe: string;
  /** Step of the tutorial that shows the way. */
  readonly step?: number;
}

export interface KillMission {
  readonly itemData: MissionRow & { readonly rewards: readonly Pair[]; awdState: AwardState };
}

type Hunt = 'dongzhuo' | 'zhangjiao' | 'tribes';

/** The tables of one hunt on the world map. All hunts have the same. */
export class HuntTables<Name extends Hunt> {
  init: Settings<`${Name}_init`> = {};
  npc: Rows<FoeRow> = {};
  boss: Rows<FoeRow> = {};
  private mission: Rows<MissionRow> = {};
  /** What the places of the ranking bring. */
  pointRankAwards: readonly RankBand[] = [];

  constructor(private readonly name: Name) {}

  initConfig(tables: Tables): void {
    this.init = settingsOf(tables, `${this.name}_init`);
    this.npc = rowsOf(tables, `${this.name}_npc`);
    this.boss = rowsOf(tables, `${this.name}_boss`);
    this.mission = rowsOf(tables, `${this.name}_mission`);
    this.pointRankAwards = rankBandsOf(this.getInitValue('pointRankAwards'));
  }

  /** The last place of the last tier. */
  get pointRank(): number {
    return this.pointRankAwards.at(-1)?.rank2 ?? 0;
  }

  readonly getInitValue = (key: Setting<`${Name}_init`>): string | undefined => this.init[key]?.value;
  readonly getNpc = (id: number): FoeRow | undefined => this.npc[id];
  readonly getBoss = (id: number): FoeRow | undefined => this.boss[id];

  /** New ones, none of which is reached yet. */
  getMissionConf(): KillMission[] {
    return Object.values(this.mission).map((row) => ({
      itemData: { ...row, rewards: toPairList(row.reward), awdState: AwardState.CANNOT_GET },
    }));
  }
}
