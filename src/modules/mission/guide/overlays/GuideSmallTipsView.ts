import { Component, withSkin } from '#engine/layout/Component.ts';
import { GuideConfig } from '../GuideConfig.ts';
import { GuideSmallTipsSkin } from './GuideSmallTipsSkin.ts';

/** A few words beside the finger. */
export class GuideSmallTipsView extends withSkin(Component, GuideSmallTipsSkin) {
  override touchEnabled = false;
  /** From the control of a free finger to the bubble. */
  offX = 0;
  offY = 0;

  protected override childrenCreated(): void {
    this.inLayout = false;
    this.anchorX = '50%';
    this.anchorY = '50%';
  }

  setData(step: number): void {
    this.setText(GuideConfig.getGuideData(step)?.tip ?? '');
  }

  setText(text: string): void {
    this.tipsLabel.markup = text;
  }

  setOffPos(x = 0, y = 0): void {
    this.offX = x;
    this.offY = y;
  }

  /** Moves the middle of the tip to that point of its layer, or as near as the layer's edges let it. */
  moveTo(x: number, y: number): void {
    const half = this.width / 2 + 8;
    this.x = Math.max(half, Math.min(x, (this.parent?.width ?? 0) - half));
    this.y = Math.max(this.height / 2, y);
  }

  takeOff(): void {
    this.removeFromParent();
    this.setOffPos();
  }
}
