import { registerClass } from '#engine/classes.ts';
import { Control } from '#engine/controls/Control.ts';

/** How far a group shrinks under the finger: small ones by `share` of their width, wide ones by `most` pixels. */
const [share, most] = [0.06, 8];

/** Several parts that are pressed as one. */
export class TapGroup extends Control {
  constructor() {
    super();
    this.anchorX = '50%';
    this.anchorY = '50%';
  }

  /** Place of the red dot. Most of these buttons are round: in their corner it would hang in the air. */
  protected override dotPlace(width: number): readonly [x: number, y: number, side: number] {
    return [width - 26, -2, 26];
  }

  protected override stateChanged(): void {
    this.scale = this.pressed ? 1 - Math.min(share, most / this.boxWidth) : 1;
  }
}

registerClass('TapGroup', TapGroup);
