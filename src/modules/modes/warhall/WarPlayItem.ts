import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import type { Countdown } from '#common/time/Countdown.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { playOf } from './plays.ts';
import type { PlayInfo } from './WarHallConfig.ts';
import { WarPlayItemSkin } from './WarPlayItemSkin.ts';

/** A play as the hall lists it, with all texts that depend on other modules. */
export interface PlayEntry {
  readonly id: number;
  readonly unlock: boolean;
  readonly info: PlayInfo;
  readonly dot: boolean;
  /** Markup. */
  readonly time: string;
  readonly description: string;
  readonly lockTip: string;
  /** Countdown until there are new tries. */
  readonly rest?: Countdown | undefined;
}

export class WarPlayItem extends rowOf(WarPlayItemSkin)<PlayEntry> {
  private readonly clock = new Ticker(this, (left) => {
    this.cdLb.visible = left > 0;
    this.cdLb.text = App.tr(11100, DateUtils.formatByType(1000 * left, 1));
  });

  protected override childrenCreated(): void {
    this.bgImg.touchEnabled = true;
    for (const part of [this.bgImg, this.entryBtn]) part.on('tap', this.onClickEntry, this);
  }

  protected override dataChanged(): void {
    const { id, unlock, info, dot, time, description, lockTip, rest } = this.data;
    const play = playOf(id);
    fingerWaitsAt(this.entryBtn, play?.finger);
    this.iconSlot.icon = info.icon;
    this.iconSlot.grey = !unlock;
    this.nameLb.text = info.name;
    this.timeLb.visible = time !== '';
    this.timeLb.markup = time;
    this.descLb.markup = description;
    this.entryBtn.visible = unlock;
    this.entryBtn.dot = dot;
    this.unlockLb.visible = !unlock;
    this.unlockLb.markup = lockTip;
    this.cdLb.visible = false;
    this.clock.start(rest);
    WxUtils.removeWxSubscribe(this.wxNoticeGp);
    if (play?.notice) WxUtils.createWxSubscribe(this.wxNoticeGp, play.notice);
  }

  private onClickEntry(): void {
    const { id, unlock } = this.data;
    const play = playOf(id);
    if (!play || !unlock) return;
    if (play.finger) fingerTapped(play.finger);
    play.enter();
    this.entryBtn.dot = !!play.dot?.() && this.data.dot;
  }
}
