import { Strip } from '#engine/display/Strip.ts';
import type { Point } from '#framework/kit/MathUtils.ts';

/** Length of one arrow. */
export const arrowStep = 23;

export const Arrows = {
  green: 'v1_img_lvjian_png',
  red: 'v1_img_hongjian_png',
  blue: 'v1_img_lanjian_png',
  grey: 'v1_img_huijian_png',
} as const;

/** A row of arrows. They seem to flow when the whole row is shifted by up to one arrow, and then jumps back. */
export class ArrowLine extends Strip {
  private start: Point = { x: 0, y: 0 };
  /** Along it the row is shifted. */
  private heading: Point = { x: 0, y: 0 };

  /** `round` makes a whole number of the arrows that the way has room for. */
  span(start: Point, end: Point, round: (arrows: number) => number): void {
    const [across, down] = [end.x - start.x, end.y - start.y];
    this.start = start;
    const radian = Math.atan2(down, across);
    this.heading = { x: Math.cos(radian), y: Math.sin(radian) };
    this.inLayout = false;
    this.anchorY = 9;
    this.width = round(Math.hypot(across, down) / arrowStep) * arrowStep;
    this.rotation = (radian * 180) / Math.PI;
    this.shift(0);
  }

  /** Places it so far from its start. */
  shift(pixels: number): void {
    const { start, heading } = this;
    this.standAt(start.x + pixels * heading.x, start.y + pixels * heading.y);
  }
}
