import { assign } from '#engine/assign.ts';
import { registerClasses } from '#engine/classes.ts';
import { Image } from '#engine/display/Image.ts';
import { BaseButton } from './BaseButton.ts';
import { ButtonType } from './ButtonType.ts';

/**
 * A button that screens fill with a picture and a second text: a price, a duration. In its row stand the word (`labelEx`,
 * or else `label`), the picture (`resIcon`) and the amount (`text2`, or `label` behind a `labelEx`).
 */
export class ResButton extends BaseButton {
  private readonly texts = { label: '', labelEx: '', text2: '', resIcon: '' };
  /** What stands before the word. */
  private shownIcon = '';
  private dotLooks = { right: -8, top: -8, scale: 1 };

  override get label(): string {
    return this.texts.label;
  }
  override set label(text: string | number) {
    this.show({ label: String(text) });
  }

  set labelEx(text: string | number) {
    this.show({ labelEx: String(text) });
  }

  set text2(text: string | number) {
    this.show({ text2: String(text) });
  }

  /** Name of a picture; '' for none. */
  get resIcon(): string {
    return this.texts.resIcon;
  }
  set resIcon(resIcon: string) {
    this.show({ resIcon });
  }

  private show(change: Partial<ResButton['texts']>): void {
    assign(this.texts, change);
    const { label, labelEx, text2, resIcon } = this.texts;
    const [word, amount] = labelEx ? [labelEx, label] : [label, text2];
    super.label = word;
    this.price = amount ? { icon: resIcon, amount } : undefined;
    const icon = amount ? '' : resIcon;
    if (icon !== this.shownIcon) this.icon = icon;
    this.shownIcon = icon;
  }

  /** The glow in a size of its own. */
  playBtnEffect(scaleX = 1, scaleY = scaleX): void {
    this.glow(scaleX, scaleY);
  }

  setRedPointScale(scale: number): void {
    this.dotLooks = { ...this.dotLooks, scale };
    this.invalidate();
  }

  /** Distances from the right and the upper edge. */
  setRedPointPos(right = -8, top = -8): void {
    this.dotLooks = { ...this.dotLooks, right, top };
    this.invalidate();
  }

  protected override dotPlace(width: number) {
    const { right, top, scale } = this.dotLooks;
    const side = 28 * scale;
    return [width - right - side, top, side] as const;
  }

  override setButtonType(type: ButtonType): void {
    if (type !== ButtonType.SGREEN && type !== ButtonType.SYELLOW) super.setButtonType(type);
  }
}

class ShareButton extends ResButton {}
class TimeButton extends ResButton {}

/** With a sign on its corner that recommends it. */
class ButtonRecomSkin extends ResButton {
  private readonly sign = this.add(new Image());

  /** Name of a picture; '' for none. */
  set iconRecom(name: string) {
    this.sign.source = name;
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    const size = this.sign.measure();
    this.sign.arrange(-8, -8, size.width, size.height);
  }
}

registerClasses({ 'com.Button': ResButton, 'com.ShareButton': ShareButton, 'com.TimeButton': TimeButton });
registerClasses({ 'com.ButtonRecomSkin': ButtonRecomSkin });
