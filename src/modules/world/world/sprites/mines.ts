/*
 * Draws resource sites with two sprites: `DotMine` sets the flag on a single place, `DotMineShow`
 * the picture and name of the whole site. Only the second takes its look from a table row, so the
 * first extends `DotBase` directly and has its own `updateView`.
 */
import type { Point } from '#framework/kit/MathUtils.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import type { MineRow } from '../tables/rows.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { OwnerType } from '../WorldEnums.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { DotBase } from './DotBase.ts';
import { DotOfRow } from './DotOfRow.ts';

/**
 * Other owners have no entry, so `setFlagImg` gets undefined as their picture.
 */
const flags: Partial<Record<number, string>> = {
  [OwnerType.Me]: 'v1_btn_zhanling2_png',
  [OwnerType.Alliance]: 'v1_btn_zhanling_png',
  [OwnerType.OtherAlliance]: 'v1_btn_zhanling1_png',
};

/** One of the four places of a resource site: only the flag of who gathers there. */
export class DotMine extends DotBase {
  override updateView(): void {
    const dot = this.getViewDotMsg();
    // Places count from 1 and the array from 0; a place outside the array ends the drawing here.
    const flag = dot && WorldConfig.MINE_FLAG_POS[dot.getPi() - 1];
    if (!flag) return;
    const { x, y } = dot.getMapPos();
    // Flag positions count from the corner half a unit left of and above the tile's map position.
    const [left, top] = [x - WorldConfig.UNIT_WIDTH / 2, y - WorldConfig.UNIT_HEIGHT / 2];
    this.setFlagImg(
      flags[WorldUtils.getDotOwnerType(dot) ?? 0],
      left + flag.x,
      top + flag.y,
      flag.anchorX,
      flag.anchorY,
    );
  }
}

/** The picture and the name of a whole resource site. */
export class DotMineShow extends DotOfRow<MineRow> {
  /** The tiles of its four places. */
  mineDotKeys: readonly number[] = [];

  setMineShowDotKeys(keys: readonly number[]): void {
    this.mineDotKeys = keys;
  }

  /**
   * The site has its own point, apart from that of the tile in the record.
   */
  protected override placeOf(dot: ViewDotMsg): Point {
    return dot.getMineShowPos();
  }

  protected rowOf(dot: ViewDotMsg): MineRow | undefined {
    return WorldConfig.getMine(dot.getTid());
  }

  protected drawPieces(dot: ViewDotMsg, { uiy }: MineRow, x: number, y: number): void {
    this.setDotNameData(dot, x, y + WorldUtils.getDotLvOffsetY(2) + uiy);
  }

  override release(): void {
    super.release();
    // A sprite used again must not keep the tiles of its former site.
    this.mineDotKeys = [];
  }
}
