/*
 * Draws the buildings of a league: name plate, scaffold and, for a fort, a shield. The subclasses
 * differ mainly in `table`, which picks the part of `LeagueConfig` where `rowOf` looks up the
 * record's id.
 */
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import type { BuildingRow } from '#modules/league/league/tables/rows.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { DotOfRow } from './DotOfRow.ts';

abstract class DotLeagueBuilding extends DotOfRow<BuildingRow> {
  /**
   * Subclass fields are set only after the base constructors have run, so no constructor above may
   * read this.
   */
  protected abstract readonly table: 'fort' | 'mine' | 'bartizan' | 'depot';

  protected rowOf(dot: ViewDotMsg): BuildingRow | undefined {
    // An unknown id gives undefined, and then `DotOfRow` draws nothing.
    return LeagueConfig[this.table][dot.getTid()];
  }

  /**
   * With `grid` 2 the scaffold stands 28 below the middle at scale 2.5.
   */
  protected drawPieces(dot: ViewDotMsg, { grid, uiy }: BuildingRow, x: number, y: number): void {
    this.setDotNameData(dot, x, y + WorldUtils.getDotNameOffsetY(grid) + uiy);
    // The scaffold is drawn for one tile, and runs along the building's two near sides.
    this.setJiaoShouJia(dot, x, y + 14 * grid, 1.25 * grid);
  }
}

export class DotFort extends DotLeagueBuilding {
  protected readonly table = 'fort';

  protected override drawPieces(dot: ViewDotMsg, row: BuildingRow, x: number, y: number): void {
    super.drawPieces(dot, row, x, y);
    this.setTownShield(dot.getProtectCd(), x, y);
  }
}

export class DotLeagueMine extends DotLeagueBuilding {
  protected readonly table = 'mine';
}

/** A watchtower. */
export class DotBartizan extends DotLeagueBuilding {
  protected readonly table = 'bartizan';
}

export class DotDepot extends DotLeagueBuilding {
  protected readonly table = 'depot';
}
