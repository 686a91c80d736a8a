import { registerClasses } from '#engine/classes.ts';
import { Slider } from '#engine/controls/Slider.ts';

type Handler = () => unknown;

/** A slider that tells every new value, also one that its screen sets. */
export class HorizontalSlider extends Slider {
  private changeHandler: Handler | undefined;
  private startHandler: Handler | undefined;
  private given = 0;
  private isTelling = false;

  /** From now on the slider tells what the player does. */
  openListener(): void {
    this.on('touchBegin', this.started, this);
    this.on('change', this.followed, this);
  }

  removeListener(): void {
    this.offAll(this);
  }

  setSliderChangeHandler(handler: Handler | null, owner?: unknown): void {
    this.changeHandler = handler?.bind(owner);
  }

  setSliderStartHandler(handler: Handler | null, owner?: unknown): void {
    this.startHandler = handler?.bind(owner);
  }

  get miniNum(): number {
    return this.minimum;
  }
  set miniNum(value: number) {
    this.minimum = value;
  }

  get maxiNum(): number {
    return this.maximum;
  }
  set maxiNum(value: number) {
    this.maximum = value;
  }

  /** As it was set or dragged. It may lie beyond the limits: 1 of 0, where the player has nothing but the least count is 1. */
  get sliderValue(): number {
    return this.given;
  }
  set sliderValue(value: number) {
    // Handlers set the value that they have just been told, once they have limited it: that is the end of it.
    const isKnown = this.isTelling && value === this.given;
    this.resetSliderValue(value);
    if (!isKnown) this.tell();
  }

  /** Sets the value and tells nobody. */
  resetSliderValue(value: number): void {
    this.given = value;
    this.value = value;
  }

  private started(): void {
    this.startHandler?.();
  }

  private followed(): void {
    this.given = this.value;
    this.tell();
  }

  private tell(): void {
    const outer = this.isTelling;
    this.isTelling = true;
    try {
      this.changeHandler?.();
    } finally {
      this.isTelling = outer;
    }
  }
}

registerClasses({ 'com.HorizontalSlider': HorizontalSlider });
