/*
 * Supplies the rules for placing an alliance building to the dragging done by `Placement`.
 * `initData` picks the building, then each new tile under the screen's middle runs `targetChanged`
 * and after it `isFree` for every tile of the footprint, and `submit` sends the choice.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { LeagueBuildType } from '#modules/league/league/LeagueEnums.ts';
import { buildingRowsOf } from '#modules/league/league/territory/buildingRows.ts';
import type { WorldModel } from '../../main/WorldModel.ts';
import { askWorld } from '../../world/askWorld.ts';
import { isMyLeague } from '../../world/neighbours.ts';
import { dotKeyOf } from '../../world/rules/WorldGrid.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { isOpenLand, Placement } from './Placement.ts';

/** Tiles that a fort at that start tile would win: all of its square but alliances' land and closed land. */
function freeTilesRound(world: WorldModel, { x, y }: Point, cover: number): number {
  // Starts from the whole square, 2 × `cover` tiles a side, and takes off what is taken: with
  // cover 3 and x = 10 the rows are 8 to 13, 36 tiles in all. A tile that is both owned and closed
  // is taken off once.
  let free = 4 * cover ** 2;
  for (let row = Math.max(1, x - cover + 1); row <= Math.min(WorldConfig.ROW, x + cover); row++)
    for (let col = Math.max(1, y - cover + 1); col <= Math.min(WorldConfig.COL, y + cover); col++)
      if (world.getLeagueDotMsg(dotKeyOf(row, col)) || WorldConfig.getDarkGridImg(row, col)) free--;
  return free;
}

/** Lets an officer choose the place of a new building: a fort on nobody's land, all others on the land of one own fort. */
export class LeaguePlaceView extends Placement {
  private kind: number = LeagueBuildType.fort;
  private tid = 0;
  /**
   * Set by `initData`, so that the surroundings are asked for once, at the first target, and not
   * at every tile dragged past.
   */
  private needsArea = false;

  initData(kind: number, tid: number): void {
    const row = buildingRowsOf(kind)[tid];
    if (!row) {
      this.close();
      return;
    }
    [this.kind, this.tid, this.needsArea] = [kind, tid, true];
    this.begin(row.icon, row, row.grid);
    this.submitBtn.label = App.tr(3118);
    // Has to follow `begin`, which hides this group.
    this.fortGroup.visible = kind === LeagueBuildType.fort;
  }

  protected override targetChanged(world: WorldModel): void {
    if (this.needsArea) {
      this.needsArea = false;
      askWorld(WorldConst.WORLD_ARROUNDDOT_REQ, this.target.x, this.target.y);
    }
    const cover = LeagueConfig.fort[this.tid]?.cover;
    // The kind is checked too, because another kind's `tid` could also be found among the forts.
    if (this.kind !== LeagueBuildType.fort || cover === undefined) return;
    const free = freeTilesRound(world, this.target, cover);
    // The first colour appears only for a full square: with cover 3 at 36, no longer at 35.
    this.placeLb.markup = App.tr(5182, free === 4 * cover ** 2 ? '0x2ba532' : '0xbf4949', free);
  }

  protected isFree(world: WorldModel, x: number, y: number): boolean {
    if (!isOpenLand(world, x, y) || world.getViewDotMsgByDotKey(dotKeyOf(x, y))) return false;
    const land = world.getLeagueDotMsg(dotKeyOf(x, y));
    if (this.kind === LeagueBuildType.fort) return !land;
    // Ties the footprint to the fort that owns the start tile's land, so a neighbour on another
    // own fort's land is blocked. If the start tile has no land, it fails itself and the button
    // stays disabled.
    const fort = world.getLeagueDotMsg(dotKeyOf(this.target.x, this.target.y))?.buildId;
    return !!land && isMyLeague(land.leagueId) && (fort === undefined || land.buildId === fort);
  }

  /**
   * Reached only through the enabled button, hence no second check of the tiles. The view closes
   * without waiting for an answer.
   */
  protected submit(): void {
    const { target, tid, kind } = this;
    const { LEAGUE_PLACE_BUILD_REQ } = LeagueConst;
    App.ControllerManager.applyFunc(ControllerConst.League, LEAGUE_PLACE_BUILD_REQ, target.x, target.y, tid, kind);
    this.close();
  }
}
