/*
 * Draws a progress bar whose text follows its numbers: the setters pass their change on to the
 * base class or store it, and then one private method writes the text anew.
 */
import { registerClasses } from '#engine/classes.ts';
import { ProgressBar } from '#engine/controls/ProgressBar.ts';

/** A progress bar that tells its value, until its screen writes something else on it. */
class ComProgressBar extends ProgressBar {
  private isVisible = true;
  private isWritten = false;

  get labelVis(): boolean {
    return this.isVisible;
  }
  set labelVis(visible: boolean) {
    this.isVisible = visible;
    this.tell();
  }

  /** Names of pictures. */
  set bgStr(name: string) {
    this.track = name;
  }
  set fullImg(name: string) {
    this.fill = name;
  }

  /**
   * Overriding only the setter would hide the inherited getter, so each pair is repeated in full.
   */
  override get label(): string {
    return super.label;
  }
  override set label(text: string | number) {
    // Nothing clears this again, so later changes of value leave the screen's text alone.
    this.isWritten = true;
    super.label = text;
  }

  override get maximum(): number {
    return super.maximum;
  }
  override set maximum(value: number) {
    super.maximum = value;
    this.tell();
  }

  override get value(): number {
    return super.value;
  }
  override set value(value: number) {
    super.value = value;
    this.tell();
  }

  private tell(): void {
    // Writes through super.label, because the setter above would count the text as the screen's
    // own and end the updates. Value 3 of 10 reads "3 / 10".
    if (!this.isVisible) super.label = '';
    else if (!this.isWritten) super.label = `${this.value} / ${this.maximum}`;
  }
}

registerClasses({ 'com.ProgressBar': ComProgressBar });
