import { registerClass } from '../../../../engine/classes.ts';
import { Control } from '../../../../engine/controls/Control.ts';
import { RedDot } from '../../../../engine/controls/RedDot.ts';

/** Several parts that are pressed as one. It gives way a little under the finger. */
export class TapGroup extends Control {
  constructor() {
    super();
    Object.assign(this, { anchorX: '50%', anchorY: '50%' } as const);
  }

  /** Entries are round: in their corner the dot would hang in the air. */
  override arrange(left: number | undefined, top: number | undefined, width: number, height: number): void {
    super.arrange(left, top, width, height);
    for (const part of this.children) if (part instanceof RedDot) part.arrange(width - 26, -2, 26, 26);
  }

  protected override stateChanged(): void {
    this.scale = this.pressed ? 0.94 : 1;
  }
}

registerClass('TapGroup', TapGroup);
