import { fingerAt } from '#common/guide.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { Condition } from '../build/records/Condition.ts';
import { ConditionItemSkin } from './ConditionItemSkin.ts';
import { follow, looksOf, timeLeft } from './conditionForms.ts';
import { hintAt } from './hintAt.ts';

/** One thing that the next level of a building, a study ... asks for, with the way to what fulfils it. */
export class ConditionItemView extends rowOf(ConditionItemSkin)<Condition> {
  /** What it waits for runs down before the eyes of the player. */
  private readonly ticker = new Ticker(this, (left) => this.show(left));

  protected override childrenCreated(): void {
    this.clickBtn.on('tap', this.onBtnClick, this);
  }

  protected override dataChanged(): void {
    const left = timeLeft(this.data);
    this.ticker.start(left > 0 ? new Countdown(left) : undefined);
    if (left <= 0) this.show(0);
    fingerAt(this.clickBtn, this.data.newguide);
    hintAt(this.clickBtn, this.data);
  }

  private show(left: number): void {
    const { icon, text, isMet, stand = '', way, colour } = looksOf(this.data, left);
    this.stateImg.source = isMet ? 'ui/met' : 'ui/unmet';
    this.iconImg.source = icon;
    this.textLb.textFlow = StringUtils.formatTextFlow(text);
    this.textLb.look = isMet ? 'b' : 'b bad';
    this.standLb.text = stand;
    this.clickBtn.visible = !isMet && way !== '';
    this.clickBtn.label = way;
    this.clickBtn.colour = colour ?? 'blue';
  }

  private onBtnClick(): void {
    follow(this.data);
  }
}
