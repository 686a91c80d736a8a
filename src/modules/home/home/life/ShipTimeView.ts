import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';

const ShipTimeSkin = skin(
  { width: 130, height: 34 },
  frame('ui/plate'),
  iconLabel('timeLb', { at: [4, 0, 122, 32], icon: 'icon/hourglass', iconSize: 22, align: 'center', look: 'lit s' }),
);

/** The time until the next ship docks. Shortly before, the city shows how it comes in. */
export class ShipTimeView extends withSkin(Component, ShipTimeSkin) {
  override touchEnabled = false;
  private readonly shipTime = Math.trunc(Number(BuildConfig.getInitValue('shipTime')));
  private readonly clock = new Ticker(
    this,
    (left) => {
      this.timeLb.text = DateUtils.formatByType(1000 * left, 1);
      if (left === this.shipTime) this.comeIn();
    },
    () => this.stopUpdateHandler(),
  );

  updateCd(seconds: number): void {
    this.make();
    if (seconds <= 0) {
      this.stopUpdateHandler();
      return;
    }
    this.visible = true;
    this.clock.start(new Countdown(seconds));
  }

  stopUpdateHandler(): void {
    this.visible = false;
    this.clock.stop();
  }

  private comeIn(): void {
    const type = modelOf(ControllerConst.Ship)?.ty ?? 0;
    App.ViewManager.getOpenView(ViewConst.HomeBase)?.playShipInAnimation(type);
  }
}
