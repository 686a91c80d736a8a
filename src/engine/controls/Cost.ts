import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { Control } from './Control.ts';

/** From this width on the picture has more room. */
const wide = 150;

/** One of several costs: the needed amount over the owned one. What is lacking is red; a tap leads to where there is more. */
export class Cost extends Control {
  private readonly panel = this.add(new Image('ui/panel-light'));
  private readonly picture = this.add(new Image());
  private readonly needed = this.add(new Label('', 'b'));
  private readonly owned = this.add(new Label('', 's muted'));
  private readonly plus = this.add(new Image('ui/sign-plus'));

  /** For dark ground. */
  private isNight = false;
  private isLacking = false;

  constructor() {
    super();
    // Where four stand side by side there is little room.
    this.owned.leastScale = 0.7;
    this.lacking = false;
  }

  set night(isNight: boolean) {
    this.isNight = isNight;
    this.panel.source = isNight ? 'ui/panel-dark' : 'ui/panel-light';
    this.lacking = this.isLacking;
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
    this.isLacking = lacking;
    this.touchEnabled = lacking;
    this.plus.visible = lacking;
    const ground = this.isNight ? 'night ' : '';
    this.needed.look = `${ground}b${lacking ? ' bad' : ''}`;
    this.owned.look = `${ground}s ${lacking ? 'bad' : 'muted'}`;
  }

  protected override measureContent(): Size {
    return { width: 132, height: 72 };
  }

  protected override arranged(width: number, height: number): void {
    const [side, before, left] = width >= wide ? [46, 10, 62] : [34, 5, 41];
    const middle = before + side / 2;
    this.panel.arrange(0, 0, width, height);
    if (this.isLacking) {
      // Below the picture: the amounts need all the room on the right.
      this.picture.arrange(middle - 16, height / 2 - 32, 32, 32);
      this.plus.arrange(middle - 14, height / 2 + 3, 28, 28);
    } else this.picture.arrange(before, (height - side) / 2, side, side);
    this.needed.arrange(left, 8, width - left - 2, 30);
    this.owned.arrange(left, 40, width - left - 2, 26);
  }
}
