import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';

/**
 * What a value is now, and what it becomes. One that stays as it is stands below the others' old values, one that has no
 * next step at the end. Before a gain, "+44", there is no arrow: it would read as the new value.
 */
export class Gain extends Group {
  private readonly picture = this.add(new Image());
  private readonly words = this.add(new Label());
  private readonly before = this.add(new Label('', 'r b'));
  private readonly arrow = this.add(new Image('ui/becomes'));
  private readonly after = this.add(new Label('', 'b good'));

  /** Name of a picture. */
  set icon(name: string) {
    this.picture.source = name;
  }
  set text(text: string) {
    this.words.text = text;
  }
  set now(value: string | number) {
    this.before.text = value;
    this.showGrowth();
  }
  /** '' where there is no next step. */
  set next(value: string | number) {
    this.after.text = value;
    this.showGrowth();
  }

  private showGrowth(): void {
    const { text } = this.after;
    this.after.visible = text !== '' && text !== this.before.text;
    this.arrow.visible = this.after.visible && !text.startsWith('+');
    this.invalidate();
  }

  protected override measureContent(): Size {
    return { width: 564, height: 36 };
  }

  protected override arranged(width: number, height: number): void {
    this.picture.arrange(6, 2, 32, 32);
    this.words.arrange(48, 0, width - 314, height);
    const end = this.after.text === '' ? 36 : this.after.text.startsWith('+') ? 136 : 182;
    this.before.arrange(width - end - 126, 0, 126, height);
    this.arrow.arrange(width - 170, 6, 32, 25);
    this.after.arrange(width - 126, 0, 126, height);
  }
}
