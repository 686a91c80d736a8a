import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import type { BuildingRow } from '#modules/league/league/tables/rows.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { DotOfRow } from './DotOfRow.ts';

abstract class DotLeagueBuilding extends DotOfRow<BuildingRow> {
  protected abstract readonly table: 'fort' | 'mine' | 'bartizan' | 'depot';

  protected rowOf(dot: ViewDotMsg): BuildingRow | undefined {
    return LeagueConfig[this.table][dot.getTid()];
  }

  protected drawPieces(dot: ViewDotMsg, { grid, uiy }: BuildingRow, x: number, y: number): void {
    this.setDotNameData(dot, x, y + WorldUtils.getDotNameOffsetY(grid) + uiy);
    this.setJiaoShouJia(dot, x, y + 49);
  }
}

export class DotFort extends DotLeagueBuilding {
  protected readonly table = 'fort';

  protected override drawPieces(dot: ViewDotMsg, row: BuildingRow, x: number, y: number): void {
    super.drawPieces(dot, row, x, y);
    this.setProtectData(dot.getProtectCd(), x, y, 0.9);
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
