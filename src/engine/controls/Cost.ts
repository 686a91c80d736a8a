import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { Control } from './Control.ts';

/** One of several costs: the needed amount over the owned one. What is lacking is red; a tap leads to where there is more. */
export class Cost extends Control {
  private readonly panel = this.add(new Image('ui/panel-light'));
  private readonly picture = this.add(new Image());
  private readonly needed = this.add(new Label('', 'b'));
  private readonly owned = this.add(new Label('', 's muted'));

  constructor() {
    super();
    this.lacking = false;
  }

  /** Name of a picture. */
  set icon(name: string) {
    this.picture.source = name;
  }
  set need(amount: string | number) {
    this.needed.text = amount;
  }
  set have(amount: string | number) {
    this.owned.text = amount;
  }
  set lacking(lacking: boolean) {
    this.touchEnabled = lacking;
    this.needed.look = lacking ? 'b bad' : 'b';
  }

  protected override measureContent(): Size {
    return { width: 132, height: 72 };
  }

  protected override arranged(width: number, height: number): void {
    this.panel.arrange(0, 0, width, height);
    this.picture.arrange(8, 14, 44, 44);
    this.needed.arrange(54, 10, width - 60, 28);
    this.owned.arrange(54, 36, width - 60, 24);
  }
}
