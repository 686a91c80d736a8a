import { assign } from '#engine/assign.ts';
import { Backdrop } from '#engine/controls/Backdrop.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { night } from './cover.ts';

/**
 * Lies under a screen without a frame and fills the stage. On a desktop, where the stage is wider than the screen, the
 * screen's own scene shows beside it, large and dim.
 */
class SideGround extends Group {
  private readonly scene = new Backdrop();

  constructor() {
    super();
    // What lies below never gets its touches.
    this.touchEnabled = true;
    for (const part of [new Fill(night), this.scene]) this.add(assign(part, whole));
    this.scene.alpha = 0.3;
    const { StageUtils } = App;
    this.on('added', () => StageUtils.getStage().on('resize', this.invalidate, this));
    this.on('removed', () => StageUtils.getStage().off('resize', this.invalidate, this));
  }

  set source(name: string) {
    this.scene.source = App.StageUtils.isOverIpa ? name : '';
  }

  override arrange(left = 0, top: number | undefined, width: number, height: number): void {
    const wide = App.StageUtils.getWidth();
    super.arrange(left + (width - wide) / 2, top, wide, height);
  }
}

export const sideGround = leaf<SideGround, { source?: string }>(SideGround);
