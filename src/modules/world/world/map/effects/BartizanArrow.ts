import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { WorldConfig } from '../../WorldConfig.ts';

const millisecondsPerPixel = 888 / (1.5 * WorldConfig.UNIT_WIDTH);

/** Degrees by which a shot in that direction is aimed higher; steep ones less. */
export function bendOf(degrees: number): number {
  const isSteep = (degrees >= 65 && degrees <= 115) || (degrees >= 245 && degrees <= 295);
  return (degrees > 90 && degrees <= 270 ? 1 : -1) * (isSteep ? 15 : 30);
}

const directionOf = (from: Point, to: Point): number =>
  App.MathUtils.getAngle(Math.atan2(to.y - from.y, to.x - from.x));

/** The arrow of a watchtower, which flies in an arc. */
export class BartizanArrow extends Image {
  private start: Point = { x: 0, y: 0 };
  private control = this.start;
  private end = this.start;

  constructor() {
    super('gongt_sa_jjj_01_png');
    this.anchorX = 88;
    this.anchorY = 26;
  }

  initData(start: Point, end: Point, arrived: () => void): void {
    const { MathUtils } = App;
    const angle = MathUtils.getAngleIn360(directionOf(start, end));
    const distance = MathUtils.getDistance(start.x, start.y, end.x, end.y);
    const [x, y] = MathUtils.getAngelPos(start.x, start.y, angle + bendOf(angle), 0.65 * distance);
    this.start = start;
    this.control = { x, y };
    this.end = end;
    this.x = start.x;
    this.y = start.y;
    this.rotation = directionOf(start, this.pointAt(0.5));
    Tween.get(this)
      .to({ factor: 1 }, distance * millisecondsPerPixel)
      .call(arrived);
  }

  /** The share of the way, for the tween: every flight begins at 0. */
  get factor(): number {
    return 0;
  }
  set factor(share: number) {
    if (share === 0) return;
    const point = this.pointAt(share);
    assign<BartizanArrow>(this, point, { rotation: directionOf(this.start, point) });
  }

  release(): void {
    Tween.remove(this);
  }

  private pointAt(share: number): Point {
    const { start, control, end } = this;
    const [a, b, c] = [(1 - share) ** 2, 2 * share * (1 - share), share ** 2];
    return { x: a * start.x + b * control.x + c * end.x, y: a * start.y + b * control.y + c * end.y };
  }
}
