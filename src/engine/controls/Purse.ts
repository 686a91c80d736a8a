import { assign } from '../assign.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { Control } from './Control.ts';

/** How much of something the player owns. With a plus sign it can be tapped to get more. */
export class Purse extends Control {
  private readonly plate = this.add(new Image('ui/plate'));
  private readonly words = this.add(new Label('', 'c night b s'));
  private readonly picture = this.add(new Image());
  private readonly sign = this.add(assign(new Image('ui/sign-plus'), { visible: false }));

  constructor() {
    super();
    this.touchEnabled = false;
  }

  /** Name of a picture. */
  set icon(name: string) {
    this.picture.source = name;
  }

  set amount(value: string | number) {
    this.words.text = value;
  }

  set plus(plus: boolean) {
    this.sign.visible = plus;
    this.touchEnabled = plus;
    this.invalidate();
  }

  protected override measureContent(): Size {
    return { width: this.sign.visible ? 158 : 124, height: 34 };
  }

  protected override arranged(width: number, height: number): void {
    this.plate.arrange(14, 0, width - 14, height);
    this.words.arrange(36, 0, width - (this.sign.visible ? 74 : 46), height);
    this.picture.arrange(0, -3, 40, 40);
    this.sign.arrange(width - 34, -3, 40, 40);
  }
}
