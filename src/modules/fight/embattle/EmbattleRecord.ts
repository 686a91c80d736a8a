import type { CityWarMsg } from '#modules/world/world/records/CityWarMsg.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import type { EmbattleType } from './EmbattleConst.ts';

export interface MonsterGroup {
  /** The group of monsters. */
  readonly mod: number;
  /** Wings by position. */
  readonly windMap?: Readonly<Record<number, number | undefined>>;
}

/** Modes whose monsters are not simply a whole group add here how they tell of them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the modes
export interface MonsterGroups {}

/**
 * What a formation is opened with: its battle type, and the fields that this type reads. The modes add theirs in their
 * `formation.ts`.
 */
export interface EmbattleRecord {
  readonly battleType: EmbattleType;
  /** Where a march goes. */
  readonly viewDotMsg?: ViewDotMsg | undefined;
  /** Attacks of one march, 1 or 10. */
  readonly rebelAskTime?: number | undefined;
  /** Seconds for which a rally gathers. */
  readonly teamAtkTime?: number | undefined;
  readonly cityWar?: CityWarMsg;
  readonly pirateData?: MonsterGroups[keyof MonsterGroups];
  /** A stage that a group of monsters holds. */
  readonly prewar?: { readonly id: number; readonly monsters: number; readonly name: string };
}
