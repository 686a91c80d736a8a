import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import type { BuildCDType } from '#modules/build/build/BuildCDType.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { workOf } from '#modules/build/build/signs/countdowns.ts';
import { BuildWorkingCdSkin } from './BuildWorkingCdSkin.ts';

/** Over a building: something that it works on, and how long that still takes. */
export class BuildWorkingCdView extends withSkin(Component, BuildWorkingCdSkin) {
  override touchEnabled = false;
  override touchChildren = false;
  private type: BuildCDType | undefined;
  private readonly ticker = new Ticker(this, (left) => this.updateCd(left));

  setCurData(kind: BuildCDType, building: BuildVo): void {
    this.make();
    this.type = kind;
    const { icon, left, total } = workOf(building, kind);
    this.typeImg.source = icon;
    this.cdBar.maximum = total(building);
    this.visible = true;
    this.ticker.start(new Countdown(left(building)));
  }

  getCDType(): BuildCDType | undefined {
    return this.type;
  }

  private updateCd(left: number): void {
    this.cdLabel.text = DateUtils.formatByType(1000 * left, 1);
    this.cdBar.value = this.cdBar.maximum - left;
  }

  /** Hides the countdown until it is used again. Meanwhile it counts nothing. */
  hide(): void {
    this.ticker.stop();
    this.visible = false;
  }
}
