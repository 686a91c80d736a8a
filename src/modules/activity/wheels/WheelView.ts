import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ActivityVo } from '../activity/ActivityVo.ts';
import { angleOf } from './angles.ts';
import { WheelSkin } from './WheelSkin.ts';

const fullTurn = 360;
/** Milliseconds of a whole turn. */
const turnTime = 540;
/** Milliseconds for each degree of the last one. */
const slowness = 3;
/** Between the end of the last turn and the prizes. */
const pause = 200;

/** The page of an event with a prize wheel. The server has drawn before the arrow starts: that only shows the first prize. */
export abstract class WheelView<Prize> extends viewOf(WheelSkin) {
  isRunning = false;
  private runNum = 0;
  private endPos = 0;
  /** Opens what the spin has won. */
  private reveal: () => void = () => {};

  protected override childrenCreated(): void {
    this.contGrp.on('tap', this.stopAction, this);
    this.oneBtn.onDraw = () => !this.isRunning && this.onLeftBtnClick();
    this.tenBtn.onDraw = () => !this.isRunning && this.onRightClick();
  }

  protected abstract onLeftBtnClick(): void;
  protected abstract onRightClick(): void;
  /** Shows the event as it is now. */
  protected abstract refresh(): void;
  /** The place on the wheel of what was won; the first if it lies nowhere. */
  protected abstract slotOf(prize: Prize): number;

  override open(): void {
    super.open();
    this.arrowImg.rotation = 0;
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  protected showWheel(event: ActivityVo, prizes: readonly Reward[], tip?: string, isNamed = true): void {
    this.head.show(event, tip);
    const { itemView0, itemView1, itemView2, itemView3, itemView4, itemView5, itemView6, itemView7 } = this;
    const views = [itemView0, itemView1, itemView2, itemView3, itemView4, itemView5, itemView6, itemView7];
    for (const [slot, view] of views.entries()) {
      const prize = prizes[slot];
      view.visible = !!prize;
      if (prize) view.update(prize.k, prize.v, false, true);
      view.showMore = isNamed;
    }
  }

  /** Spins until the arrow points at the first prize, and then calls `reveal`. */
  startChoujiang([first]: readonly Prize[], reveal: () => void): void {
    if (this.isRunning) return;
    this.setRunning(true);
    this.reveal = reveal;
    this.endPos = angleOf(first === undefined ? 0 : this.slotOf(first));
    this.runNum = 3 + Math.ceil(2 * Math.random());
    Tween.remove(this.arrowImg);
    this.playerAction();
  }

  /** Tells the rules only while it rests. */
  private setRunning(isRunning: boolean): void {
    this.isRunning = isRunning;
    this.head.touchChildren = !isRunning;
  }

  private playerAction(): void {
    const { arrowImg, endPos } = this;
    arrowImg.rotation %= fullTurn;
    if (this.runNum <= 0) {
      this.setRunning(false);
      // The lord may leave the page meanwhile, and sees his prizes all the same.
      App.TimerManager.doTimer(pause, 1, this.reveal, undefined);
      return;
    }
    this.runNum -= 1;
    const isLast = this.runNum === 0;
    const aim = isLast ? endPos + fullTurn : arrowImg.rotation + fullTurn;
    const time = isLast ? Math.ceil(slowness * (aim - arrowImg.rotation)) : turnTime;
    Tween.get(arrowImg).to({ rotation: aim }, time).call(this.playerAction, this);
  }

  /** The lord does not want to wait: a tap on the wheel, or he leaves the page. */
  stopAction(): void {
    if (!this.isRunning) return;
    this.setRunning(false);
    Tween.remove(this.arrowImg);
    Tween.get(this.arrowImg).wait(500).set({ rotation: this.endPos });
    this.reveal();
  }

  override close(): void {
    super.close();
    this.stopAction();
  }
}
