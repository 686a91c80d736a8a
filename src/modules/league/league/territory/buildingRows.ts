import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueBuildType } from '../LeagueEnums.ts';
import type { BuildingRow } from '../tables/rows.ts';

/** The table of each kind of building; a `LeagueBuildType` is the `ViewDotType` of its objects on the map. */
export const buildingRowsOf = (kind: number): Readonly<Record<number, BuildingRow>> =>
  ({
    [LeagueBuildType.fort]: LeagueConfig.fort,
    [LeagueBuildType.bartizan]: LeagueConfig.bartizan,
    [LeagueBuildType.mine]: LeagueConfig.mine,
    [LeagueBuildType.depot]: LeagueConfig.depot,
  })[kind] ?? {};

/** The help text that describes each kind on its own screen. */
export const buildingHelp: Readonly<Record<number, number>> = {
  [ViewDotType.fort]: 12,
  [ViewDotType.bartizan]: 13,
  [ViewDotType.leagueMine]: 14,
  [ViewDotType.depot]: 15,
};
