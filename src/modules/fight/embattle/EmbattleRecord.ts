import type { Pair } from '#common/cells/pairs.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import type { PostVo } from '#modules/modes/campaign/records/PostVo.ts';
import type { CityWarMsg } from '#modules/world/world/records/CityWarMsg.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import type { Positions } from './data/lineUps.ts';
import type { EmbattleType } from './EmbattleConst.ts';

/** The wings that a fighter wears. */
interface Addon {
  readonly fea?: number | undefined;
}

interface MonsterGroup {
  /** The group of monsters. */
  readonly mod: number;
  /** Wings by position. */
  readonly windMap?: Readonly<Record<number, number | undefined>>;
}

export interface Pirates extends MonsterGroup {
  readonly id: number;
  readonly mst: readonly { readonly bid: number; readonly pos: number }[];
  /** Those that still stand. */
  readonly mstID: readonly number[];
  readonly bType?: undefined;
}

export interface BloodWarStage extends MonsterGroup {
  readonly bType: number;
  /** Positions and their monsters. */
  readonly mst: readonly Pair[];
  /** The own positions that may be used, as keys. */
  readonly heromap: Readonly<Record<number, number>>;
  /** The share of troops that each hero leads beyond his most. */
  readonly trPercent: number;
}

export interface ExpeditionFoe {
  readonly id: number;
  readonly isNpc: number;
  readonly lv: number;
  /** Troops that are left, and those at the start. */
  readonly b: number;
  readonly mb: number;
  /** Score. */
  readonly s: number;
  readonly addon?: Addon | undefined;
}

export interface ArenaRival {
  readonly rank: number;
  readonly aid: number;
  readonly name: string;
  readonly level: number;
  readonly score: number;
  isNpc(): boolean;
  getFightHeroByPos(position: number): (ArenaFighter & ({ readonly troop: number } | HeroData)) | undefined;
}

interface ArenaFighter {
  readonly id: number;
  readonly level: number;
  readonly addon?: Addon | undefined;
}

export interface LeagueFighter {
  readonly hid: number;
  readonly lv: number;
  /** Troops and score. */
  readonly so: number;
  readonly sc: number;
  getFeatId(): number | undefined;
}

/** What a formation is opened with: its battle type, and the fields that this type reads. */
export interface EmbattleRecord {
  readonly battleType: EmbattleType;
  /** Where a march goes. */
  readonly viewDotMsg?: ViewDotMsg | undefined;
  /** Attacks of one march, 1 or 10. */
  readonly rebelAskTime?: number | undefined;
  /** Seconds for which a rally gathers. */
  readonly teamAtkTime?: number | undefined;
  readonly cityWar?: CityWarMsg;
  readonly postData?: PostVo;
  readonly pirateData?: Pirates | BloodWarStage;
  /** The stage's enemies by position, and the player's last line-up. */
  readonly passGeneralData?: {
    readonly enemyMap: Readonly<Record<number, ExpeditionFoe | undefined>>;
    readonly myWJMap: Positions;
  };
  /** The player's arena line-up, and whom he challenges. */
  readonly arenaData?: { readonly myba: Positions; readonly target?: ArenaRival | undefined };
  /** The challenged team from position 1 on, and its name with its level. */
  readonly leagueArenaData?: readonly (LeagueFighter | undefined)[];
  readonly leagueArenaTarget?: string;
  /** Heroes from position 1 on; 0 for an empty one. */
  readonly leagueArenaDefenceHids?: readonly (number | undefined)[];
  /** The same, and their troops: "20001:300;20002:500". */
  readonly cityWallDefendData?: { readonly hids: readonly number[]; readonly trps?: string };
  readonly kingBattleData?: Positions;
  /** A stage of the drill, or an altar. */
  readonly prewar?: { readonly id: number; readonly monsters: number; readonly name: string };
  /** Which of the player's armies in that mode, from 1. */
  readonly crossLeagueType?: number;
  readonly CentralPlainsType?: number;
}
