import { Group } from '../display/Group.ts';

/** Holds a whole screen. On a stage under `leastHeight` it is not made lower, but scaled down round its middle line. */
export class Column extends Group {
  leastHeight = 0;

  constructor() {
    super();
    this.anchorX = '50%';
  }

  override arrange(left: number | undefined, top: number | undefined, width: number, height: number): void {
    const whole = Math.max(1, height, this.leastHeight);
    this.scale = height / whole;
    super.arrange(left, top, width, whole);
  }
}
