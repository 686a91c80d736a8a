import { registerClasses } from '#engine/classes.ts';
import { IconLabel } from '#engine/controls/IconLabel.ts';

/** A small picture and an amount. */
export class ResSimple extends IconLabel {
  private handler: (() => unknown) | undefined;

  constructor() {
    super();
    this.setImg('icon/silver');
    this.setNum(0);
    this.on('tap', () => this.handler?.());
  }

  set imgStr(picture: string) {
    this.setImg(picture);
  }
  set resNumStr(text: string) {
    this.text = text;
  }

  setImg(picture: string): void {
    this.icon = picture;
  }

  setNum(count: number | string): void {
    this.text = count;
  }

  /** What a tap does. */
  setClickHandler(handler: () => unknown): void {
    this.handler = handler;
  }
}

registerClasses({ 'com.ResSimple': ResSimple });
