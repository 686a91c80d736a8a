import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { formatTime } from '#common/time/format.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { parseMarkup } from '#engine/text/markup.ts';
import { removeLight, showLight } from '../bars/light.ts';
import { HomeActIconItemSkin } from './HomeActIconItemSkin.ts';
import type { Sign } from './signs.ts';

/** The sign of one event. */
export class EffectIconItem extends withSkin(Component, HomeActIconItemSkin) {
  event = 0;
  private readonly clock: Ticker;

  /** @param over the time has run out before the eyes of the player */
  constructor(over: () => void) {
    super();
    this.clock = new Ticker(this, (left) => this.setLab(formatTime(left), 'c lit x'), over);
  }

  show(event: number, { icon = '', showEffect, cd, lab }: Sign): void {
    this.event = event;
    this.icon.source = icon;
    if (showEffect) showLight(this.effectGp, 62);
    else removeLight(this.effectGp);
    this.timeLb.visible = false;
    this.clock.start(cd === undefined ? undefined : new Countdown(cd));
    if (lab) this.setLab(lab, 'c lit gilt x');
  }

  /** In a colour of its own: those of markup are for silk, and can't be read over the city. */
  private setLab(markup: string, look: string): void {
    const text = parseMarkup(markup).map((run) => run.text);
    assign(this.timeLb, { visible: true, look, text: text.join('') });
  }
}
