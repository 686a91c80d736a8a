import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addMapObjects } from '#modules/world/world/mapObjects.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { DotOfRow } from '#modules/world/world/sprites/DotOfRow.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { BuildingRow } from '../tables/rows.ts';

abstract class DotLeagueBuilding extends DotOfRow<BuildingRow> {
  protected abstract readonly table: 'fort' | 'mine' | 'bartizan' | 'depot';

  protected rowOf(dot: ViewDotMsg): BuildingRow | undefined {
    return LeagueConfig[this.table][dot.getTid()];
  }

  protected drawPieces(dot: ViewDotMsg, { grid, uiy }: BuildingRow, x: number, y: number): void {
    this.setDotNameData(dot, x, y + WorldUtils.getDotNameOffsetY(grid) + uiy);
    // The scaffold is drawn for one tile, and runs along the building's two near sides.
    this.setJiaoShouJia(dot, x, y + 14 * grid, 1.25 * grid);
  }
}

class DotFort extends DotLeagueBuilding {
  protected readonly table = 'fort';

  protected override drawPieces(dot: ViewDotMsg, row: BuildingRow, x: number, y: number): void {
    super.drawPieces(dot, row, x, y);
    this.setTownShield(dot.getProtectCd(), x, y);
  }
}

class DotLeagueMine extends DotLeagueBuilding {
  protected readonly table = 'mine';
}

/** A watchtower. */
class DotBartizan extends DotLeagueBuilding {
  protected readonly table = 'bartizan';
}

class DotDepot extends DotLeagueBuilding {
  protected readonly table = 'depot';
}

const isLeagueBuilding = true;

addMapObjects({
  [ViewDotType.fort]: {
    attack: EmbattleType.LEAGUE_BUILD_ATTACK,
    rowOf: (id) => LeagueConfig.fort[id],
    sprite: { DotFort },
    isLeagueBuilding,
  },
  [ViewDotType.leagueMine]: {
    attack: EmbattleType.LEAGUE_MINE,
    rowOf: (id) => LeagueConfig.mine[id],
    sprite: { DotLeagueMine },
    isLeagueBuilding,
  },
  [ViewDotType.bartizan]: { rowOf: (id) => LeagueConfig.bartizan[id], sprite: { DotBartizan }, isLeagueBuilding },
  [ViewDotType.depot]: { rowOf: (id) => LeagueConfig.depot[id], sprite: { DotDepot }, isLeagueBuilding },
});
