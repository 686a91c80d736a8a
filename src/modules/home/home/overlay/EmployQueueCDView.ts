import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { EmployQueueCDSkin } from './EmployQueueCDSkin.ts';

/** Milliseconds for which the player is told. */
const shownFor = 5000;

/** How long the second builder is still hired. */
export class EmployQueueCDView extends withSkin(Component, EmployQueueCDSkin) {
  private readonly clock = new Ticker(
    this,
    (left) => {
      this.leftCDLb.text = App.tr(1373, DateUtils.formatByType(1000 * left, 1));
    },
    () => this.hide(),
  );

  show(): void {
    this.visible = true;
    this.clock.start(new Countdown(modelOfCity().getRentQueueCD()));
    App.TimerManager.doTimer(shownFor, 1, this.hide, this);
  }

  hide(): void {
    this.visible = false;
    this.clock.stop();
    App.TimerManager.remove(this.hide, this);
  }

  override destroy(): void {
    this.hide();
    super.destroy();
  }
}
