import { Shape } from '#engine/controls/Shape.ts';
import type { Colour } from '#engine/text/colour.ts';

interface SectorLooks {
  /** Radius. */
  readonly r?: number;
  /** Where it begins, in degrees: 0 points right, 270 up. */
  readonly s?: number;
  /** Colour and transparency. */
  readonly c?: Colour;
  readonly a?: number;
}

const middle = 50;

/** A shade over an icon that goes clockwise while something rests: at 100 it is gone. */
export class SectorProgress extends Shape {
  private progress = 0;
  private readonly looks: Required<SectorLooks>;

  constructor({ r, s, c, a }: SectorLooks = {}) {
    super();
    this.looks = { r: r || 40, s: s || 270, c: c || 0, a: a || 0.7 };
    this.width = this.looks.r;
    this.height = this.looks.r;
  }

  getProgress(): number {
    return this.progress;
  }

  setProgress(percent: number): void {
    const { r, s, c, a } = this.looks;
    this.progress = percent;
    this.clear()
      .sector(middle, middle, r, s + percent * 3.6, s + 360)
      .fill(c, a);
  }
}
