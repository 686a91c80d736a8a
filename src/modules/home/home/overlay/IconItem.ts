import { StringUtils } from '#common/text/StringUtils.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { formatTime } from '#common/time/format.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { IconItemSkin } from './IconItemSkin.ts';

/** A picture that is pressed, with a line that says what it is or how long something takes. */
export class IconItem extends withSkin(Component, IconItemSkin) {
  private canFreeSpeedUp = false;
  private rest: Countdown | undefined;
  private readonly clock = new Ticker(
    this,
    (left) => this.tell(left),
    () => this.ended(),
  );

  /** Name of the picture behind the icon. */
  set bgStr(name: string) {
    this.make();
    this.bgImg.source = name;
  }
  /** Name of a picture. */
  set icon(name: string) {
    this.make();
    this.iconImg.source = name;
  }
  /** With markup. */
  set caption(text: string) {
    this.make();
    this.clock.stop();
    this.moreLb.textFlow = StringUtils.formatTextFlow(text);
  }

  setRedPoint(count: number): void {
    this.itemGrp.dot = count > 0;
  }

  /** From now on these seconds count, whatever was left before. */
  updateCd(seconds: number, isWhite = false): void {
    if (seconds <= 0) {
      this.stopUpdateHandler();
      return;
    }
    this.visible = true;
    this.moreLb.look = isWhite ? 'c lit x' : 'c lit x good';
    this.rest = new Countdown(seconds);
    this.clock.start(this.rest);
  }

  /** Shows one second. */
  protected tell(left: number): void {
    this.moreLb.text = formatTime(left);
  }

  /** The time has run out before the eyes of the player. The line stays until somebody knows what comes now. */
  protected ended(): void {}

  getLeftCd(): number {
    return this.rest?.left ?? 0;
  }

  /** The work can be shortened for nothing. */
  freeSpeedUp(): void {
    this.caption = App.tr(1315);
    this.moreLb.look = 'c lit x good';
    this.canFreeSpeedUp = true;
  }

  setIsFreeSpeedUp(can: boolean): void {
    this.canFreeSpeedUp = can;
  }
  getIsFreeSpeedUp(): boolean {
    return this.canFreeSpeedUp;
  }

  /** Nothing runs any more. */
  stopUpdateHandler(): void {
    this.rest = undefined;
    this.canFreeSpeedUp = false;
    this.moreLb.look = 'c lit x';
    this.caption = App.tr(1374);
  }
}
