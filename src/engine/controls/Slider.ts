import { assign } from '../assign.ts';
import { Image } from '../display/Image.ts';
import type { Size } from '../display/Part.ts';
import type { TouchEvent, TouchType } from '../input/touch.ts';
import { Control } from './Control.ts';
import { ProgressBar } from './ProgressBar.ts';

/**
 * A number between two others, chosen with the finger: the knob is dragged, or jumps to a tap on the track. `change` is
 * told for each new value while the finger moves, `changeEnd` when it lets go. Values from code are told to nobody.
 */
export class Slider extends Control {
  readonly bar = this.add(assign(new ProgressBar(), { slideDuration: 0 }));
  private readonly knob = this.add(new Image('ui/knob'));
  private least = 0;
  private most = 100;
  private stepSize = 1;
  /** As it was set; limits and steps apply when it is read, so that all of them can be set in any order. */
  private asked = 0;
  private dragged = false;

  get minimum(): number {
    return this.least;
  }
  set minimum(value: number) {
    this.least = value;
    this.bar.minimum = value;
    this.moveKnob();
  }

  get maximum(): number {
    return this.most;
  }
  set maximum(value: number) {
    this.most = value;
    this.bar.maximum = value;
    this.moveKnob();
  }

  /** Values are the minimum and whole steps from there; 0 allows any. */
  get step(): number {
    return this.stepSize;
  }
  set step(value: number) {
    this.stepSize = value;
    this.moveKnob();
  }

  get value(): number {
    const { least, most, stepSize, asked } = this;
    const way = stepSize > 0 ? Math.round((asked - least) / stepSize) * stepSize : asked - least;
    // Sums of fractions such as 0.1 leave a crumb behind.
    return Math.max(least, Math.min(most, Number((least + way).toFixed(9))));
  }
  set value(value: number) {
    this.asked = value;
    this.moveKnob();
  }

  /** Name of the knob's picture. */
  set thumb(name: string) {
    this.knob.source = name;
  }

  // ---- finger ----

  override touched(type: TouchType, event: TouchEvent): void {
    super.touched(type, event);
    if (type === 'touchBegin' && this.enabled) {
      // The finger may leave the slider and still move it, and a list that holds it does not scroll.
      event.capture(this);
      this.dragged = true;
    }
    if (!this.dragged) return;
    if (type === 'touchBegin' || type === 'touchMove') this.follow(event.localX);
    else this.letGo();
  }

  private follow(x: number): void {
    const before = this.value;
    const share = this.boxWidth > 0 ? Math.max(0, Math.min(1, x / this.boxWidth)) : 0;
    this.value = this.least + share * (this.most - this.least);
    if (this.value !== before) this.emit('change');
  }

  private letGo(): void {
    if (!this.dragged) return;
    this.dragged = false;
    this.emit('changeEnd');
  }

  override setOnStage(onStage: boolean): void {
    if (!onStage) this.letGo();
    super.setOnStage(onStage);
  }

  /** A slider makes no sound of a button. */
  protected override tapped(): void {}

  /** The knob stands out on both sides by half its width. */
  override takesTouch(x: number, y: number): boolean {
    const half = this.knob.width / 2;
    const inside = x >= -half && x < this.boxWidth + half ? Math.max(0, Math.min(this.boxWidth - 1, x)) : x;
    return super.takesTouch(inside, y);
  }

  // ---- drawing ----

  private moveKnob(): void {
    this.bar.value = this.value;
    const whole = this.most - this.least;
    const share = whole > 0 ? (this.value - this.least) / whole : 0;
    const { width, height } = this.knob.measure();
    this.knob.arrange(this.boxWidth * share - width / 2, (this.boxHeight - height) / 2, width, height);
  }

  protected override measureContent(width: number | undefined): Size {
    return { width: width ?? 200, height: this.knob.measure().height };
  }

  protected override arranged(width: number, height: number): void {
    const tall = this.bar.measure().height;
    this.bar.arrange(0, (height - tall) / 2, width, tall);
    this.moveKnob();
  }
}
