/*
 * The box of one toast: setting its text makes the parts first, then fits the width, 339 at the
 * least.
 */
import { Component, withSkin } from '#engine/layout/Component.ts';
import { ToastTipSkin } from './ToastTipSkin.ts';

const room = 80;
const leastWidth = 339;

export class ToastTipView extends withSkin(Component, ToastTipSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  setTipStr(text = ''): void {
    this.make();
    this.txtLb.text = text;
    this.width = Math.max(leastWidth, this.txtLb.width + room);
  }
}
