import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { formatTime } from '#common/time/format.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

const leave = () => controllerOf(ControllerConst.Ship)?.leave();

const ShipIconSkin = skin(
  { width: 78, height: 84 },
  image('shipImg', { at: [6, 0, 66, 66] }),
  group({ at: [-4, 58, 86, 24] }, frame('ui/plate'), label('timeLb', { at: [0, 0, 86, 23], look: 'lit x c' })),
);

/** The docked ship, with the time until it leaves. */
export class ShipIconView extends withSkin(Component, ShipIconSkin) {
  override touchEnabled = true;
  private callback: (() => unknown) | undefined;
  private readonly clock = new Ticker(
    this,
    (left) => {
      this.timeLb.text = formatTime(left);
    },
    leave,
  );

  protected override childrenCreated(): void {
    this.on('tap', () => {
      App.SoundManager?.playEffect(SoundConst.button_effect);
      this.callback?.();
    });
  }

  /** Name of a picture. */
  set bgImg(picture: string) {
    this.make();
    this.shipImg.source = picture;
  }

  setCallback(tapped: () => unknown, owner?: unknown): void {
    this.callback = tapped.bind(owner);
  }

  updateCd(seconds: number): void {
    this.make();
    if (seconds > 0) this.clock.start(new Countdown(seconds));
    else leave();
  }

  stopUpdateHandler(): void {
    this.clock.stop();
  }
}
