import { assign } from '../assign.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { Control } from './Control.ts';

/** Something that is on or off, shown by one of two pictures. A tap anywhere on it changes it. */
export abstract class Toggle extends Control {
  /** A tap does not turn it off: one of several has to stay chosen. */
  staysOn = false;
  protected readonly mark = this.add(new Image());
  private pictures: readonly [off: string, on: string] = ['', ''];
  private isOn = false;

  get selected(): boolean {
    return this.isOn;
  }
  set selected(value: boolean) {
    this.isOn = value;
    this.stateChanged();
  }

  set marks(pictures: readonly [off: string, on: string]) {
    this.pictures = pictures;
    this.stateChanged();
  }

  protected override stateChanged(): void {
    this.mark.source = this.pictures[this.isOn ? 1 : 0];
    this.grey = !this.enabled;
  }

  protected override tapped(): void {
    super.tapped();
    if (this.isOn && this.staysOn) return;
    this.selected = !this.isOn;
    this.emit('change');
  }
}

/** A box with words behind it. */
export class CheckBox extends Toggle {
  private readonly words = this.add(new Label('', 'night'));

  constructor() {
    super();
    this.marks = ['ui/check-off', 'ui/check-on'];
  }

  get label(): string {
    return this.words.text;
  }
  set label(text: string) {
    this.words.text = text;
  }
  set look(words: string) {
    this.words.look = words;
  }

  protected override measureContent(): Size {
    return { width: 54 + this.words.measure().width, height: 44 };
  }

  protected override arranged(width: number, height: number): void {
    this.mark.arrange(0, (height - 44) / 2, 44, 44);
    this.words.arrange(54, 0, width - 54, height);
  }
}

/** A row with a switch at its right end. What else stands in the row is put into it like into any group. */
export class Switch extends Toggle {
  constructor() {
    super();
    this.marks = ['ui/toggle-off', 'ui/toggle-on'];
    assign(this.mark, { right: 14, centerY: 0, width: 76 });
  }

  /** What the layout puts into the row lies below the switch. */
  override joined(): void {
    this.add(this.mark);
  }
}

/** A button that stays down: its picture fills it, the word stands in the middle. */
export class ToggleButton extends Toggle {
  private readonly word = this.add(new Label('', 'c b'));
  private wordLooks: readonly [off: string, on: string] = ['c b night muted', 'c b'];

  constructor() {
    super();
    this.marks = ['ui/panel-dark', 'ui/panel-chosen'];
  }

  get label(): string {
    return this.word.text;
  }
  set label(text: string) {
    this.word.text = text;
  }

  /** Looks of the word while it is off and on. */
  set looks(looks: readonly [off: string, on: string]) {
    this.wordLooks = looks;
    this.stateChanged();
  }

  protected override stateChanged(): void {
    super.stateChanged();
    this.word.look = this.wordLooks[this.selected ? 1 : 0];
  }

  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    return this.mark.measure(width, height);
  }

  protected override arranged(width: number, height: number): void {
    this.mark.arrange(0, 0, width, height);
    this.word.arrange(6, 0, width - 12, height);
  }
}
