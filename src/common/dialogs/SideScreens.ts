import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { App } from '#framework/App.ts';
import { night } from './cover.ts';

/** Width of the pages’ column. */
const column = 640;
/** How wide a stage must at least be to show more than a line beside it. */
const least = 660;
/** Width of a half for a height of 1. */
const shape = 690 / 1138;

/** Beside a page in a wide window: a folding screen whose halves touch the column. Elsewhere it has no pictures to load. */
class SideScreens extends Group {
  constructor() {
    super();
    const { StageUtils } = App;
    this.on('added', () => {
      StageUtils.getStage().on('resize', this.adapt, this);
      this.adapt();
    });
    this.on('removed', () => StageUtils.getStage().off('resize', this.adapt, this));
  }

  private adapt(): void {
    this.visible = App.StageUtils.getWidth() > least;
    if (this.visible && this.children.length === 0) {
      this.add(assign(new Fill(night), whole));
      for (const half of ['left', 'right']) this.add(new Image(`screen/${half}`));
    }
    this.invalidate();
  }

  override arrange(left = 0, top: number | undefined, width: number, height: number): void {
    const wide = App.StageUtils.getWidth();
    super.arrange(left + (width - wide) / 2, top, wide, height);
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    const [, left, right] = this.children;
    const margin = (width - column) / 2;
    const half = height * shape;
    left?.arrange(margin - half, 0, half, height);
    right?.arrange(margin + column, 0, half, height);
  }
}

registerClass('SideScreens', SideScreens);
