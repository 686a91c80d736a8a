import { TextWindow } from './TextWindow.ts';

/** Any text under a title. */
export class HelpDetailView extends TextWindow {
  override open(title: string, text: string): void {
    super.open();
    this.showText(title, text);
  }
}
