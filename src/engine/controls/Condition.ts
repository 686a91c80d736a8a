import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { Button } from './Button.ts';

/** A row that tells whether a condition is met, and leads to where it can be. */
export class Condition extends Group {
  /** Leads to where the condition can be met. Shown while it is not, and only with a word on it. */
  readonly button = new Button();
  private readonly panel = this.add(new Image('ui/panel-light'));
  private readonly mark = this.add(new Image('ui/met'));
  private readonly words = this.add(new Label());
  private readonly stand = this.add(new Label('', 'r s good'));

  private isMet = true;

  constructor() {
    super();
    this.add(this.button).colour = 'blue';
    this.met = true;
  }

  get met(): boolean {
    return this.isMet;
  }
  set met(met: boolean) {
    this.isMet = met;
    this.mark.source = met ? 'ui/met' : 'ui/unmet';
    this.words.look = met ? '' : 'b';
    this.stand.look = met ? 'r s good' : 'r s bad';
    this.button.visible = !met && this.button.label !== '';
  }

  /** Word on the button. */
  set way(text: string) {
    this.button.label = text;
    this.met = this.isMet;
  }

  set text(text: string) {
    this.words.text = text;
  }

  /** How things stand, at the right end. */
  set state(text: string) {
    this.stand.text = text;
  }

  protected override measureContent(): Size {
    return { width: 564, height: 64 };
  }

  protected override arranged(width: number, height: number): void {
    this.panel.arrange(0, 0, width, height);
    this.mark.arrange(14, 15, 32, 32);
    this.words.arrange(58, 0, 260, height - 2);
    const room = this.button.visible ? 132 : 16;
    this.stand.arrange(300, 0, width - 300 - room, height - 2);
    this.button.arrange(width - 116, 7, 104, 50);
  }
}
