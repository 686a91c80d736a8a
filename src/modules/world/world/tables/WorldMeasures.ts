import { App } from '#framework/App.ts';
import { WorldGrid } from '../rules/WorldGrid.ts';

/** The sizes of the world map, in pixels unless they count tiles. `WorldConfig` adds its tables. */
export class WorldMeasures {
  /** Made anew when the tables come. */
  static grid = new WorldGrid(500, 50);

  static readonly START_ROW = 1;
  static readonly START_COL = 1;
  static readonly UNIT_WIDTH = 260;
  static readonly UNIT_HEIGHT = 130;
  /** Empty land round the diamond. */
  static readonly LEFT_MARGIN = 1040;
  static readonly RIGHT_MARGIN = 1040;
  static readonly TOP_MARGIN = 715;
  static readonly BOTTOM_MARGIN = 715;
  static readonly WORLD_SCALE = 0.75;
  /** Width of one picture of the ground. */
  static readonly GREEN_WIDTH = 1040;
  static readonly GREEN_HEIGHT = 520;
  /** An edge of a tile, and one picture of the world's border. */
  static readonly UNIT_HYPOTENUSE = Math.hypot(130, 65);
  static readonly SIDE_IMG_HYPOTENUSE = Math.hypot(1040, 520);
  /** Slopes of the border's pictures. */
  static readonly SIDE_LEFTTOP_RADIN = Math.atan2(520, -1040);
  static readonly SIDE_RIGHTTOP_RADIN = Math.atan2(520, 1040);
  /** Tiles along each side of a resource site's picture. */
  static readonly mineRangeNum = 2;
  /** The longest piece of a march's line that is drawn; 0 until the world's screen is built. */
  static LINE_LENGTH_MAX = 0;

  static get ROW(): number {
    return WorldMeasures.grid.side;
  }

  static get COL(): number {
    return WorldMeasures.grid.side;
  }

  static get DIAMOND_WIDTH(): number {
    return WorldMeasures.grid.width;
  }

  static get DIAMOND_HEIGHT(): number {
    return WorldMeasures.grid.height;
  }

  /** Upper left, upper right, lower left, lower right. */
  static get DIAMOND_SIDE() {
    return WorldMeasures.grid.edges;
  }

  static get blockRange(): number {
    return WorldMeasures.grid.blockRange;
  }

  /** Blocks in a row; the last one may be a part of one. */
  static get blockRowIndexMax(): number {
    return WorldMeasures.ROW / WorldMeasures.blockRange;
  }

  static getBlockIndex = (x: number, y: number): number => WorldMeasures.grid.blockOf(x, y);

  static initLineLengthMax(): void {
    const diagonal = Math.hypot(App.StageUtils.getWidth(), App.StageUtils.getHeight());
    WorldMeasures.LINE_LENGTH_MAX = (diagonal + 100) / WorldMeasures.WORLD_SCALE;
  }
}
