import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { XLBDialogSkin } from './XLBDialogSkin.ts';

/** From its left edge to the end of its tail, which lies on its lower one. */
const tail = 26;

/** The bubble in which a soldier says something. */
export class XLBDialogView extends withSkin(Component, XLBDialogSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  constructor(private readonly soldierType: number) {
    super();
    Object.assign(this, { inLayout: false, visible: false, anchorX: tail, anchorY: '100%' });
  }

  /** Draws a line. False: he has nothing to say. */
  updateTip(): boolean {
    const tip = TipsConfig.getRandomSoliderTip(this.soldierType);
    if (tip) this.tipLb.markup = tip;
    else this.visible = false;
    return tip !== undefined;
  }
}
