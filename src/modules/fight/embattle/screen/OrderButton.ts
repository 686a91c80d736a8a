import { BaseButton } from '#common/buttons/BaseButton.ts';
import { assign } from '#engine/assign.ts';
import { Label } from '#engine/display/Label.ts';

/** The order in which auto-fill takes the heroes: its sign, and its word below. */
export class OrderButton extends BaseButton {
  private readonly caption = this.add(assign(new Label('', 'c button'), { size: 18, leastScale: 0.8 }));

  set order(text: string) {
    this.caption.text = text;
  }

  protected override stateChanged(): void {
    super.stateChanged();
    if (this.caption) this.caption.look = `c button ${this.enabled ? this.colour : 'off'}`;
  }

  protected override wordHeight(): number {
    return 36;
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    this.caption.arrange(2, this.pressed ? 34 : 31, width - 4, 22);
  }
}
