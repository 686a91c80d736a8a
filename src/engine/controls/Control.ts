import { Group } from '../display/Group.ts';
import type { TouchEvent, TouchType } from '../input/touch.ts';
import { type Dot, RedDot } from './RedDot.ts';

declare module '../display/Part.ts' {
  interface PartEvents {
    /** The player changed what the control holds. Changes made by code are not told. */
    change: undefined;
    /** The finger that changed it has let go. */
    changeEnd: undefined;
    /** A tap on a control that is not enabled: the place to say why. */
    tapDisabled: undefined;
  }
}

/** Smaller areas are hard to hit. */
const leastTouch = 56;

/** Whatever the player presses. It is touched as a whole, on an area that a finger can hit even if less is drawn. */
export class Control extends Group {
  /** Plays the sound of a tap. The game sets it once for all controls. */
  static tapSound: ((control: Control) => void) | undefined;

  override touchChildren = false;
  private isEnabled = true;
  private isPressed = false;
  private redDot: RedDot | undefined;

  get enabled(): boolean {
    return this.isEnabled;
  }
  set enabled(value: boolean) {
    if (value === this.isEnabled) return;
    this.isEnabled = value;
    this.isPressed = false;
    this.stateChanged();
  }

  override get clickable(): boolean {
    return this.isEnabled;
  }

  /** True while a finger holds it down. */
  get pressed(): boolean {
    return this.isPressed;
  }

  /** The mark on its upper right corner. */
  get dot(): Dot {
    return this.redDot?.value ?? false;
  }
  set dot(value: Dot | undefined) {
    if (!value && !this.redDot) return;
    this.redDot ??= this.add(new RedDot());
    this.redDot.value = value ?? false;
  }

  /** Enabled or not, pressed or not: show it. */
  protected stateChanged(): void {}

  /** A tap that counts, before others hear of it. */
  protected tapped(): void {
    Control.tapSound?.(this);
  }

  private press(value: boolean): void {
    if (value === this.isPressed) return;
    this.isPressed = value;
    this.stateChanged();
  }

  override touched(type: TouchType, event: TouchEvent): void {
    if (!this.isEnabled) {
      if (type !== 'tap') return;
      event.stop();
      this.emit('tapDisabled');
      return;
    }
    if (type !== 'touchMove') this.press(type === 'touchBegin');
    if (type === 'tap') this.tapped();
    super.touched(type, event);
  }

  override takesTouch(x: number, y: number): boolean {
    if (this.touchEnabled === false) return false;
    const aside = Math.max(0, (leastTouch - this.boxWidth) / 2);
    const above = Math.max(0, (leastTouch - this.boxHeight) / 2);
    return x >= -aside && y >= -above && x < this.boxWidth + aside && y < this.boxHeight + above;
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (!onStage) this.press(false);
  }

  override arrange(left: number | undefined, top: number | undefined, width: number, height: number): void {
    super.arrange(left, top, width, height);
    // Most controls place their parts themselves, and would forget the dot.
    const [x, y, side] = this.dotPlace(width);
    this.redDot?.arrange(x, y, side, side);
  }

  /** Place and side of the dot on a control of that width. */
  protected dotPlace(width: number): readonly [x: number, y: number, side: number] {
    return [width - 20, -8, 28];
  }
}
