import { assign } from '#engine/assign.ts';
import { Control } from '#engine/controls/Control.ts';
import { BootBitmap } from './BootBitmap.ts';

/** A button with a picture that shrinks a little while it is pressed. */
export class BootButton extends Control {
  bgImg: BootBitmap | undefined;

  setBgStr(name: string, width: number, height: number): void {
    this.bgImg ??= this.add(assign(new BootBitmap(), { anchorX: '50%', anchorY: '50%' } as const), 0);
    assign(this.bgImg, { source: name, width, height, x: width / 2, y: height / 2 });
    this.width = width;
    this.height = height;
  }

  protected override stateChanged(): void {
    if (this.bgImg) this.bgImg.scale = this.pressed ? 0.9 : 1;
  }
}
