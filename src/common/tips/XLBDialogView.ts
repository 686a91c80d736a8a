import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { edgeOfMap } from '../bars/isWide.ts';
import { TipsConfig } from './TipsConfig.ts';
import { XLBDialogSkin } from './XLBDialogSkin.ts';

/** From its left edge to the end of its tail, which lies on its lower one. */
const tail = 26;
/** What the bars cover at the top and at the foot of the screen. */
const bars = { head: 183, foot: 298 };

/** The bubble in which a soldier says something. */
export class XLBDialogView extends withSkin(Component, XLBDialogSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  constructor(private readonly soldierType: number) {
    super();
    this.inLayout = false;
    this.visible = false;
    this.anchorX = tail;
    this.anchorY = '100%';
  }

  set opensLeft(opensLeft: boolean) {
    this.bubbleImg.source = opensLeft ? 'guide/bubble-light-right' : 'guide/bubble-light-left';
    this.anchorX = opensLeft ? this.width - tail : tail;
  }

  /** Near the right edge, or the signs there, it opens to the left. Where it fits neither way it is not seen, rather than cut. */
  keepOnScreen(): void {
    const { parent, x, y, width, height } = this;
    if (!parent) return;
    const tip = toStage(parent, x, y);
    this.opensLeft = toStage(parent, x + width - tail, y).x > edgeOfMap();
    const isClear = tip.y - height >= bars.head && tip.y <= stage.height - bars.foot;
    this.alpha = isClear && tip.x >= tail && tip.x <= edgeOfMap() - tail ? 1 : 0;
  }

  /** Draws a line. False: he has nothing to say. */
  updateTip(): boolean {
    const tip = TipsConfig.getRandomSoliderTip(this.soldierType);
    if (tip) this.tipLb.markup = tip;
    else this.visible = false;
    return tip !== undefined;
  }
}
