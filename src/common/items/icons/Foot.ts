import { NameLabel } from './NameLabel.ts';
import type { NameColour } from './nameColour.ts';

/** The name below an icon. Most icons show none, and have no label for it. */
export class Foot {
  label: NameLabel | undefined;
  private given: Parameters<NameLabel['show']> | undefined;
  private letters: number | undefined;
  private isPlated = false;

  constructor(private readonly add: (label: NameLabel) => unknown) {}

  get visible(): boolean {
    return this.label?.visible ?? false;
  }
  set visible(visible: boolean) {
    if (visible && !this.label) {
      const label = new NameLabel();
      if (this.letters !== undefined) label.size = this.letters;
      label.plated = this.isPlated;
      if (this.given) label.show(...this.given);
      this.label = label;
      this.add(label);
    }
    if (this.label) this.label.visible = visible;
  }

  /** A plate lies behind it. */
  set plated(isPlated: boolean) {
    this.isPlated = isPlated;
    if (this.label) this.label.plated = isPlated;
  }

  /** Size of its letters. */
  set size(size: number) {
    this.letters = size;
    if (this.label) this.label.size = size;
  }

  show(text: string, quality: number | undefined, colour: NameColour): void {
    this.given = [text, quality, colour];
    this.label?.show(text, quality, colour);
  }
}
