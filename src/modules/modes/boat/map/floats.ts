import { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { BoatraceBoat } from './BoatraceBoat.ts';
import { type Polygon, SAT_SIMPLE } from './sat.ts';

/** Side of a dumpling's box. */
export const rewardSide = 72;

/** A dumpling that a boat can take. */
export class BoatraceReward extends Image {
  constructor() {
    super('v1_bg_zongzi_png');
    this.width = rewardSide;
    this.height = rewardSide;
  }

  getRect(): Polygon {
    const { x, y } = this;
    const [right, bottom] = [x + rewardSide, y + rewardSide];
    return [
      { x, y },
      { x: right, y },
      { x: right, y: bottom },
      { x, y: bottom },
    ];
  }

  test = (boat: BoatraceBoat): boolean => SAT_SIMPLE.sat(this.getRect(), boat.getRect()) === 1;
}

/** A barrel. The server knows whom it holds up. */
export class BoatraceObstacle extends Image {
  constructor() {
    super('v1_bg_mutong_png');
  }
}

/** The flag over the finish. */
export class BoatraceTag extends Image {
  constructor() {
    super('v1_img_ditudian_png');
    this.anchorX = 29;
    this.anchorY = 94;
  }

  pos(x: number, y: number): this {
    Tween.remove(this);
    this.x = x;
    this.y = y;
    Tween.get(this, { loop: true })
      .to({ y: y - 30 }, 1000)
      .to({ y }, 1000);
    return this;
  }

  override destroy(): void {
    Tween.remove(this);
    super.destroy();
  }
}

/** Lanterns across the river. */
export class BoatraceLight extends Image {
  constructor(isFinish: boolean) {
    super(isFinish ? 'v1_bg_longzhou2_png' : 'v1_bg_longzhou_png');
    this.anchorX = '50%';
    this.anchorY = '50%';
  }
}
