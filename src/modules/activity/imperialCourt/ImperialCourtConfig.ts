import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Tables } from '#framework/start/content.ts';
import { type RankBand, rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** How much a wanted man is worth: rare, epic, legendary. */
export const wantedTypes = [1, 2, 3] as const;
export type WantedType = (typeof wantedTypes)[number];

/** The tables of the bounties. */
export class ImperialCourtConfig {
  static init: Settings<'wanted_init'> = {};
  static npc: Rows<FoeRow & { readonly type: WantedType }> = {};

  static initConfig(tables: Tables): void {
    ImperialCourtConfig.init = settingsOf(tables, 'wanted_init');
    ImperialCourtConfig.npc = rowsOf(tables, 'wanted_npc');
  }

  static getInitValue = (key: Setting<'wanted_init'>): string | undefined => ImperialCourtConfig.init[key]?.value;
  static getNpc = (id: number) => ImperialCourtConfig.npc[id];

  /** What the places of a week bring. */
  static initAwards = (): RankBand[] => rankBandsOf(ImperialCourtConfig.getInitValue('pointRankAwards'));

  /** How it stands with the reward of a tier for who had that place, if he had one. */
  static getState(rank: number | undefined, { rank1, rank2 }: RankBand, isTaken: boolean): AwardState {
    if (rank === undefined || rank < rank1 || rank > rank2) return AwardState.NO_SHOW;
    return isTaken ? AwardState.HAVE_GOT : AwardState.CAN_GET;
  }
}
