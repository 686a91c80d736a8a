import { registerClass } from '../../../../engine/classes.ts';
import { Control } from '../../../../engine/controls/Control.ts';

const shade = 0xd9cbb4;

/** A panel that is pressed as one, with all that stands on it. */
export class TapPanel extends Control {
  protected override stateChanged(): void {
    this.tint = this.pressed ? shade : 0xffffff;
  }
}

registerClass('TapPanel', TapPanel);
