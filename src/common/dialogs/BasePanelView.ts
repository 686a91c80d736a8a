import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BasePanelSkin } from '../theme/FullDlgSkin.ts';

/** A page by itself, for screens that build their contents in code. It is on none of the view manager's lists. */
export class BasePanelView extends viewOf(BasePanelSkin) {
  get title(): string {
    this.make();
    return this.titleLb.text;
  }
  set title(text: string) {
    this.make();
    this.titleLb.text = text;
  }

  get bgImgStr(): string {
    this.make();
    return this.baseBgImg.source;
  }
  set bgImgStr(name: string) {
    this.make();
    this.baseBgImg.source = name;
  }

  override open(...args: unknown[]): void {
    super.open(...args);
    this.backBtn.on('tap', this.closeSelf, this);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    this.backBtn.off('tap', this.closeSelf, this);
  }

  closeSelf(): void {
    App.ViewManager.closeView(this);
  }
}
