import { SectorProgress } from '#common/grids/SectorProgress.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import type { BloodData } from '../bloodAt.ts';

const centred = { centerX: 0, centerY: 0 } as const;

const StageSignSkin = skin(
  { width: 100, height: 100 },
  image({ source: 'ui/medal-red', ...centred, width: 84 }),
  group('pieGrp', { left: 0, top: 0, width: 100, height: 100 }),
  image('effect02', { source: 'ui/medal-glow', ...centred, width: 84, anchorX: '50%', anchorY: '50%', alpha: 0 }),
  image('effect03', { source: 'ui/medal-glow', ...centred, width: 84, alpha: 0 }),
  label('bloodLab', { ...centred, width: 84, height: 50, anchorX: '50%', anchorY: '50%', look: 'lit c', size: 36 }),
);

/** Milliseconds between two looks of the pie. */
const step = 100;

/** How many bars the boss still has. Between two of them a pie runs out, and the number falls. */
class StageSign extends withSkin(Component, StageSignSkin) {
  private pie: SectorProgress | undefined;
  /** The change that is shown now: the sign follows no other until it has ended. */
  private change: { readonly stage: number; readonly sum: number; left: number } | undefined;

  update({ stage, isD, now, sum }: BloodData): void {
    this.make();
    if (this.change) return;
    // Dead: no bar is left.
    this.bloodLab.text = sum > 0 ? stage : 0;
    if (!isD) return;
    this.change = { stage, sum, left: Math.floor(now / step) };
    if (this.change.left > 0) App.TimerManager.doTimer(step, 0, this.shrink, this);
    this.drawPie();
  }

  private shrink(): void {
    if (this.change) this.change.left -= 1;
    this.drawPie();
  }

  private drawPie(): void {
    const { left = 0, sum = 0 } = this.change ?? {};
    this.pie ??= this.pieGrp.add(new SectorProgress({ r: 40, c: '#ffdf8a', a: 0.75 }));
    this.pie.visible = left > 0;
    if (left > 0) this.pie.setProgress(100 - (100 * left * step) / sum);
    else this.fall();
  }

  private fall(): void {
    App.TimerManager.remove(this.shrink, this);
    App.MCUtils?.addUIEffect(this.pieGrp, 'bloodMC', -100, -100, 1);
    this.bloodLab.text = (this.change?.stage ?? 1) - 1;
    tweenOf(assign(this.bloodLab, { scale: 3, alpha: 0 }))
      .wait(500)
      .to({ scale: 0.95, alpha: 1 }, 280)
      .to({ scale: 1.05 }, 110)
      .to({ scale: 1 }, 110);
    tweenOf(assign(this.effect02, { scale: 1, alpha: 0 }))
      .wait(770)
      .to({ alpha: 1 }, 10)
      .to({ scale: 1.43, alpha: 0 }, 350);
    tweenOf(assign(this.effect03, { alpha: 1 }))
      .to({ alpha: 0 }, 500)
      .wait(270)
      .to({ alpha: 1 }, 10)
      .to({ alpha: 0.5 }, 110)
      .to({ alpha: 0 }, 440)
      .call(() => {
        this.change = undefined;
      });
  }

  /** Called when the screen closes. */
  stop(): void {
    App.TimerManager.remove(this.shrink, this);
    this.change = undefined;
    if (this.pie) this.pie.visible = false;
    assign(this.bloodLab, { scale: 1, alpha: 1 });
    this.effect02.alpha = this.effect03.alpha = 0;
  }
}

export const stageSign = leaf(StageSign);
