import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Scroller } from '#engine/scroll/Scroller.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { emptyRect } from './geometry.ts';

const {
  WORLD_SCALE: scale,
  UNIT_WIDTH,
  UNIT_HEIGHT,
  LEFT_MARGIN,
  RIGHT_MARGIN,
  TOP_MARGIN,
  BOTTOM_MARGIN,
} = WorldConfig;

/** Milliseconds between two tips that the world ends here. */
const tipPause = 1000;

/** Part of the map: the scroller, and where it looks. Its middle never leaves the diamond. */
export abstract class MapCamera extends Scroller {
  readonly totalWidth = LEFT_MARGIN + WorldConfig.DIAMOND_WIDTH + RIGHT_MARGIN;
  readonly totalHeight = TOP_MARGIN + WorldConfig.DIAMOND_HEIGHT + BOTTOM_MARGIN;
  /** The middle of the screen, as a map position and as a tile. */
  readonly center = { x: 0, y: 0 };
  protected centerDotPos = { row: 0, col: 0 };
  /** What the screen shows, and the same cut at the diamond's box on the left and above. */
  protected readonly screenRect = emptyRect();
  protected readonly diamondViewRect = emptyRect();
  /**
   * What is drawn. It is brought up to date only when the middle enters another tile, so it reaches a tile beyond the
   * screen; below by two, since pictures rise above their tiles.
   */
  protected readonly darkGridViewRect = emptyRect();
  private sideTipTimer = clock.now();
  private isJumping = false;

  constructor(width: number, height: number) {
    super();
    this.direction = 'both';
    this.bounces = false;
    this.bars = 'never';
    this.cuts = false;
    this.width = width;
    this.height = height;
    assign(this.contents, { width: this.totalWidth * scale, height: this.totalHeight * scale });
    this.screenRect.width = width / scale;
    this.screenRect.height = height / scale;
    this.on('scroll', this.onScrollerChange, this).on('scrollEnd', this.cameToRest, this);
  }

  /** The camera looks elsewhere; called in every frame of a drag. */
  protected abstract viewChanged(): void;

  /** A scroll or a jump has ended. */
  protected abstract cameToRest(): void;

  /** The camera stays where it is until the next jump. */
  initWidthAndHeight(width: number, height: number): void {
    this.isJumping = true;
    this.width = width;
    this.height = height;
    this.settle();
    this.isJumping = false;
    this.screenRect.width = width / scale;
    this.screenRect.height = height / scale;
  }

  jumpToMapPos(x: number, y: number): void {
    this.centerOn(x, y);
    this.onScrollerChange();
    this.cameToRest();
  }

  jumpToDotPos(row: number, col: number): void {
    const { x, y } = WorldConfig.grid.mapPosOf(row, col);
    this.jumpToMapPos(x, y);
  }

  private centerOn(x: number, y: number): void {
    const { width, height } = this.screenRect;
    this.isJumping = true;
    this.jumpTo((x + LEFT_MARGIN - width / 2) * scale, (y + TOP_MARGIN - height / 2) * scale);
    this.isJumping = false;
    this.stopThrow();
  }

  private onScrollerChange(): void {
    if (this.isJumping) return;
    this.measureView();
    const border = WorldConfig.grid.borderTowards(this.center.x, this.center.y);
    if (border) {
      this.centerOn(...border);
      this.measureView();
      this.showSideTip();
    }
    this.centerDotPos = WorldConfig.grid.tileAt(this.center.x, this.center.y);
    this.viewChanged();
  }

  private measureView(): void {
    const { screenRect: screen, diamondViewRect: cut, darkGridViewRect: drawn, center } = this;
    screen.x = this.scrollX / scale - LEFT_MARGIN;
    screen.y = this.scrollY / scale - TOP_MARGIN;
    center.x = screen.x + screen.width / 2;
    center.y = screen.y + screen.height / 2;
    cut.x = Math.max(0, screen.x);
    cut.y = Math.max(0, screen.y);
    cut.width = screen.x + screen.width - cut.x;
    cut.height = screen.y + screen.height - cut.y;
    drawn.x = screen.x - UNIT_WIDTH;
    drawn.y = screen.y - UNIT_HEIGHT;
    drawn.width = screen.width + 2 * UNIT_WIDTH;
    drawn.height = screen.height + 3 * UNIT_HEIGHT;
  }

  private showSideTip(): void {
    if (clock.now() - this.sideTipTimer <= tipPause) return;
    this.sideTipTimer = clock.now();
    say(3131);
  }
}
