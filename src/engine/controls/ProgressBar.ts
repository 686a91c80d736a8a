import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { Ease } from '../tween/Ease.ts';
import { Tween } from '../tween/Tween.ts';

/** Absent: progress; gold: collecting; lake: growth; red: the enemy. */
export type BarColour = 'gold' | 'lake' | 'red' | 'violet';

/** How far something has come. A new value is reached in a short run while the bar can be seen. */
export class ProgressBar extends Group {
  minimum = 0;
  /** Milliseconds that the run takes. Rows of a list need 0, or they run from what another row showed. */
  slideDuration = 400;
  /** Less than this would distort the ends of the picture. */
  leastFill = 22;

  private readonly trackPicture = this.add(new Image('ui/bar-track'));
  private readonly fillPicture = this.add(new Image('ui/bar-fill'));
  private words: Label | undefined;
  /** Below the words while the bar is gold: light letters can't be read on that. */
  private shade: Image | undefined;
  private most = 100;
  private at = 0;
  /** What is drawn now; the run moves it. */
  private readonly shown = { value: 0 };

  get maximum(): number {
    return this.most;
  }
  set maximum(value: number) {
    this.most = value;
    this.drawFill();
  }

  get value(): number {
    return this.at;
  }
  set value(value: number) {
    if (value === this.at) return;
    this.at = value;
    Tween.remove(this.shown);
    if (this.onStage && this.slideDuration > 0) {
      const onChange = () => this.drawFill();
      Tween.get(this.shown, { onChange }).to({ value }, this.slideDuration, Ease.quadOut);
    } else {
      this.shown.value = value;
      this.drawFill();
    }
  }

  set colour(colour: BarColour | undefined) {
    this.fill = colour ? `ui/bar-fill-${colour}` : 'ui/bar-fill';
    if (colour === 'gold') this.shade ??= this.add(new Image('ui/bar-words'), 2);
    if (this.shade) this.shade.visible = colour === 'gold';
  }

  /** Names of pictures, in place of the kit's. */
  set track(name: string) {
    this.trackPicture.source = name;
  }
  set fill(name: string) {
    this.fillPicture.source = name;
  }

  /** Text over the bar. */
  get label(): string {
    return this.words?.text ?? '';
  }
  set label(text: string | number) {
    this.words ??= this.add(new Label('', 'c lit x'));
    this.words.text = text;
    if (this.shade) this.invalidate();
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (onStage) return;
    Tween.remove(this.shown);
    this.shown.value = this.at;
  }

  protected override measureContent(width: number | undefined): Size {
    return { width: width ?? this.trackPicture.measure().width, height: 26 };
  }

  protected override arranged(width: number, height: number): void {
    this.trackPicture.arrange(0, 0, width, height);
    this.words?.arrange(4, 0, width - 8, height);
    const written = this.words?.text ? Math.min(width - 12, this.words.measure().width + 20) : 0;
    const shaded = Math.max(14, height - 10);
    this.shade?.arrange((width - written) / 2, (height - shaded) / 2, written, shaded);
    this.drawFill();
  }

  /** Without a new layout: a running bar does this in every frame. */
  private drawFill(): void {
    const whole = this.most - this.minimum;
    const share = whole > 0 ? Math.min(1, (this.shown.value - this.minimum) / whole) : 0;
    const width = share > 0 ? Math.max(this.leastFill, this.boxWidth * share) : 0;
    this.fillPicture.alpha = width > 0 ? 1 : 0;
    this.fillPicture.arrange(0, 0, width, this.boxHeight);
  }
}
