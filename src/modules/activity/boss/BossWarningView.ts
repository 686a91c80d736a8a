import { assign } from '#engine/assign.ts';
import { wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BossController } from './BossController.ts';

const BossWarningSkin = skin(
  { width: '100%', height: '100%' },
  image('redImg', { source: 'world_warning_png', ...wholeStage }),
  group(
    'signGrp',
    { centerX: 0, top: 90, width: 640, height: 200, anchorX: '50%' },
    group('effGroup1', { x: 320, y: 100 }),
    image('titleImg', { source: 'v1_font_boss_jinggao_png', x: 320, y: 66, anchorX: '50%', height: 64, alpha: 0 }),
    group('effGroup2', { x: 320, y: 100 }),
  ),
);

/** Stages wider than this get a larger sign. */
const usualWidth = 768;
const effect = 'plix_boss_jinggao1_001';

/** The boss is about to come. Taps go through it. */
export class BossWarningView extends viewOf(BossWarningSkin)<BossController> {
  override touchEnabled = false;
  override touchChildren = false;
  private effects: readonly SkeletonEx[] = [];

  override open(): void {
    if (this.isShow()) return;
    super.open();
    this.signGrp.scale = Math.max(1, App.StageUtils.getWidth() / usualWidth);
    this.effects = [this.effGroup1, this.effGroup2].map((group, at) => {
      const each = new SkeletonEx(group);
      each.initData(effect, () => each.gotoAction(`bf_${at + 1}`));
      return each;
    });
    Tween.get(this.redImg, { loop: true }).to({ alpha: 0.47 }, 1000).to({ alpha: 1 }, 1000);
    assign(this.titleImg, { y: 56, alpha: 0 });
    Tween.get(this.titleImg, { loop: true }).wait(120).to({ y: 66, alpha: 1 }, 255).wait(1705).to({ alpha: 0 }, 402);
    App.TimerManager.doTimer(500, 0, this.check, this);
    this.check();
  }

  private check(): void {
    if (this.controller.model.getCdLeft() <= 0) App.ViewManager.closeView(this);
  }

  override close(): void {
    for (const part of [this.redImg, this.titleImg]) Tween.remove(part);
    for (const each of this.effects) each.destroy();
    this.effects = [];
    super.close();
  }
}
