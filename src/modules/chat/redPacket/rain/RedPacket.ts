import { Image } from '#engine/display/Image.ts';
import type { Size } from '#engine/display/Part.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { RainEntry } from '../../chat/ChatController.ts';
import { RedPacketConst } from '../RedPacketConst.ts';

/** A packet on its way from one point to another; `lifeTime` are the seconds that it has left. */
export interface Fall {
  readonly red: RainEntry;
  readonly lifeTime: number;
  readonly x: number;
  readonly y: number;
  readonly toX: number;
  readonly toY: number;
}

const [width, height] = [125, 150];
/** Units a second. */
const speed = 100;
/** How far to the side it may drift. */
const drift = 300;

const pictures: Readonly<Record<number, string | undefined>> = {
  [ChatChannel.WORLD]: 'v1_img_qianghongbao_hb2_png',
  [ChatChannel.LEAGUE]: 'v1_img_lmhb_hb2_png',
};

/** From above the stage to somewhere on its ground. */
export function newFall(red: RainEntry, stage: Size): Fall {
  const x = width / 2 + Math.random() * (stage.width - width);
  const toX = Math.max(0, Math.min(stage.width - width, x + (Math.random() * 2 - 1) * drift));
  return { red, lifeTime: red.lifeTime, x, y: -height, toX, toY: stage.height - height };
}

/** A packet that falls, lies on the ground for a while, and then calls `ended`. */
export class RedPacket extends Image {
  private lifeTime: number;

  constructor(
    private readonly fall: Fall,
    ended: () => void,
  ) {
    super(pictures[fall.red.channel]);
    const { x, y, toX, toY, lifeTime } = fall;
    const seconds = Math.max(0, toY - y) / speed;
    this.inLayout = false;
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
    this.lifeTime = lifeTime;
    this.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketConst.ENVELOPE_CHECK_REQ, this.rid),
    );
    let ticks = Math.ceil(lifeTime + seconds);
    const tick = () => {
      this.lifeTime -= 1;
      if (--ticks === 0) ended();
    };
    App.TimerManager.doTimer(1000, ticks, tick, this);
    Tween.get(this).to({ x: toX, y: toY }, seconds * 1000);
  }

  get rid(): number {
    return this.fall.red.rid;
  }

  toData(): Fall {
    return { ...this.fall, lifeTime: this.lifeTime, x: this.x, y: this.y };
  }

  override destroy(): void {
    App.TimerManager.removeAll(this);
    Tween.remove(this);
    super.destroy();
  }
}
