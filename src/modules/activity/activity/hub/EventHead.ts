import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ActivityVo } from '../ActivityVo.ts';
import { EventHeadSkin } from './EventHeadSkin.ts';

/** Value of `ty` for events without an end. */
const permanent = 3;

/**
 * The head of an event's page: its banner and name, how long it runs, and a button that tells its rules. `eventHead('head')`
 * in the layout, `this.head.show(record)` at each change.
 */
export class EventHead extends withSkin(Component, EventHeadSkin) {
  /** A page that tells the rules itself has no button for them. */
  hasRules = true;
  private event: ActivityVo | undefined;
  private readonly clock = new Ticker(this, (left) => this.showTime(left));

  protected override childrenCreated(): void {
    this.detailBtn.on('tap', () => App.ViewManager.open(ViewConst.ActivityDetail, this.event));
  }

  /** `line`: what matters now, below the name. */
  show(event: ActivityVo, line = ''): void {
    this.make();
    this.event = event;
    this.bannerImg.source = event.banner;
    this.nameLb.text = event.name;
    this.lineLb.text = line;
    this.detailBtn.visible = this.hasRules && event.describe !== '';
    if (event.ty === permanent) {
      this.clock.stop();
      this.timeLb.text = App.tr(1402);
    } else {
      const isOver = event.actState === 2;
      this.clock.start(new Countdown(isOver ? event.getActivityRemoveLeftCD() : event.getActivityLeftCD()));
    }
  }

  private showTime(left: number): void {
    const text = this.event?.actState === 2 ? 1410 : 1409;
    this.timeLb.text = App.tr(text, DateUtils.getFormatBySecond5(left));
  }
}

registerClass('EventHead', EventHead);
