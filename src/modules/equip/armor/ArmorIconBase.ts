/*
 * Draws a chart as an icon on top of `ThingIcon`. `update` keeps the chart that it draws, and both
 * the tap and the colouring of a replaced name read it later.
 */
import type { NameColour } from '#common/items/icons/nameColour.ts';
import { showDetail } from '#common/items/icons/showDetail.ts';
import { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import { registerClass } from '#engine/classes.ts';
import type { ArmorVo } from './ArmorVo.ts';

/** A formation chart. A tap shows its kind, as it comes. */
export class ArmorIconBase extends ThingIcon {
  private chart: ArmorVo | undefined;

  /**
   * No chart leaves the icon as it was; it isn't emptied.
   */
  setData(chart: ArmorVo | undefined): void {
    if (chart) this.update(chart);
  }

  update(chart: ArmorVo, hidesGlow = false, colour?: NameColour): void {
    this.chart = chart;
    // `quality` stands after the spread, so the chart's own quality wins over the one in its table
    // row.
    this.showThing({ ...chart.row, quality: chart.qua }, colour, hidesGlow);
    this.write('level', chart.sl > 0 ? `+${chart.sl}` : '');
  }

  /** Shows other words in the place of the chart's name. */
  setChargeName(text: string): void {
    this.foot.show(text, this.chart?.qua, undefined);
    this.showNormal();
  }

  showNormal(isNamed = true): void {
    this.foot.visible = isNamed;
  }

  showNum(isShown = false, count = 0): void {
    // A count of 1 stays blank even when numbers are shown; 5 is written as 5.
    this.write('count', isShown && count > 1 ? count : '');
  }

  hideLv(isHidden = false): void {
    this.setWordsVisible('level', !isHidden);
  }

  selected(isSelected = false): void {
    this.show('chosen', isSelected);
  }

  protected override tapped(): void {
    this.playTap();
    if (this.chart) showDetail(this.chart.i);
  }
}

registerClass('ArmorIconBase', ArmorIconBase);
