import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../WorldController.ts';
import { WorldRedBorderViewSkin } from './WorldRedBorderViewSkin.ts';

/** The red frame that pulses for a while when an attack has come into sight. Taps go through it. */
export class WorldRedBorderView extends viewOf(WorldRedBorderViewSkin)<WorldController> {
  override touchEnabled = false;
  override touchChildren = false;

  override open(): void {
    if (!this.isShow()) Tween.get(this.redImg, { loop: true }).to({ alpha: 0.47 }, 1000).to({ alpha: 1 }, 1000);
    super.open();
    const left = this.controller.model.getRedCd();
    if (left > 0) App.TimerManager.doTimer(left, 1, this.closeSelf, this);
    else this.closeSelf();
  }

  override close(): void {
    Tween.remove(this.redImg);
    super.close();
  }

  private closeSelf(): void {
    App.ViewManager.closeView(this);
  }
}
