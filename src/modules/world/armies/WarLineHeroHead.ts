import { StringUtils } from '#common/text/StringUtils.ts';
import { type Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { WarLineHeroHeadSkin } from './WarLineHeroHeadSkin.ts';

export interface HeadBadge {
  readonly icon?: string;
  /** With markup. */
  readonly lab?: string;
}

/** Milliseconds for which each lord of a rally shows. */
const turn = 3000;

/** The portrait over a marching army. */
export class WarLineHeroHead extends withSkin(Component, WarLineHeroHeadSkin) {
  override touchChildren = false;
  private headList: readonly string[] | undefined;
  private headIndex = 0;
  private countdown: Countdown | undefined;
  private readonly clock = new Ticker(this, (left) => {
    this.lab.text = DateUtils.formatByType(1000 * left, 1);
  });

  protected override childrenCreated(): void {
    this.headImg.face = true;
  }

  /** Shows the portraits in turn. The list that it has already goes on, so this may be called every frame. */
  initData(headList: readonly string[]): void {
    if (headList === this.headList) return;
    this.headList = headList;
    this.headIndex = 0;
    this.updateView();
    if (headList.length > 1) App.TimerManager.doTimer(turn, 0, this.changeHead, this);
  }

  /** Shows above the portrait how long an own army still takes. The countdown that it has already goes on. */
  countTo(countdown: Countdown | undefined): void {
    if (countdown === this.countdown) return;
    this.countdown = countdown;
    this.lab.visible = !!countdown;
    this.clock.start(countdown);
  }

  private changeHead(): void {
    this.headIndex = (this.headIndex + 1) % (this.headList?.length || 1);
    this.updateView();
  }

  private updateView(): void {
    this.make();
    this.headImg.source = this.headList?.[this.headIndex] ?? '';
    this.lab.visible = !!this.countdown;
  }

  release(): void {
    this.headList = undefined;
    this.countTo(undefined);
    App.TimerManager.remove(this.changeHead, this);
  }

  updateUI({ icon = '', lab = '' }: HeadBadge): void {
    this.make();
    this.headImg.source = icon;
    this.headImg.visible = icon !== '';
    this.lab.textFlow = StringUtils.formatTextFlow(lab);
    this.lab.visible = lab !== '';
  }
}
