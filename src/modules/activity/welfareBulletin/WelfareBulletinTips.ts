import { TextWindow } from '#common/help/TextWindow.ts';
import type { Bulletin } from './WelfareBulletinController.ts';

/** A notice in full. */
export class WelfareBulletinTips extends TextWindow {
  protected override _resGroup = 'release_10050';

  override open({ title, context }: Bulletin): void {
    super.open();
    this.showText(title, context);
  }
}
