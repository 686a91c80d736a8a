import { LoginUtil } from '#boot/LoginUtil.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { later } from '#framework/later.ts';
import { letDrag } from '../look/letDrag.ts';
import { WxKeFuIconSkin } from './WxKeFuIconSkin.ts';

/** Distance from the sides of the stage, and how far the icon stands to the right of the part on the right side. */
const margin = 20;
const iconRight = 163;
const resting = 0.5;

/** Floats over the screen: asks the customer service of the channel, or logs in anew when something hangs. */
class WxKeFuIcon extends withSkin(Component, WxKeFuIconSkin) {
  /** Only what it shows takes touches. */
  override touchEnabled = false;

  protected override childrenCreated(): void {
    this.currentState = 'lf';
    this.open(false);
    this.suo.on('tap', () => this.open(true));
    this.shen.on('tap', () => this.open(false));
    this.lxkefu.on('tap', () => void platform.fireEvent(FireEventType.CUSTOMERSERVICE));
    this.refresh.on('tap', restartLogin);
    letDrag(
      this,
      (x, y) => this.carried(x, y),
      () => this.dropped(),
    );
  }

  private open(open: boolean): void {
    for (const part of [this.bg, this.lxkefu, this.refresh, this.shen]) part.visible = open;
    assign(this.suo, { visible: !open, alpha: resting });
  }

  private carried(x: number, y: number): void {
    this.open(false);
    this.suo.alpha = 1;
    this.x = x;
    this.y = y;
  }

  /** Moves to the nearer side of the screen. */
  private dropped(): void {
    const width = App.StageUtils.getWidth();
    const left = this.x + (this.currentState === 'rt' ? iconRight : 0) <= width / 2;
    this.currentState = left ? 'lf' : 'rt';
    this.x = left ? margin : width - this.bg.width - margin;
    this.suo.alpha = resting;
  }
}

function restartLogin(): void {
  if (LoginUtil.accountData) LoginUtil.accountData.reconnect = false;
  LoginUtil.loginSDKReq();
}
later.WxKeFuIcon = WxKeFuIcon;
