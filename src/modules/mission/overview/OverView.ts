import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { OverViewMenus } from './OverViewMenus.ts';
import { OverViewSkin, panelWidth } from './OverViewSkin.ts';

/** Milliseconds. */
const slideTime = 1;

/** What the player could do right now, on a panel that slides in over the city. */
export class OverView extends viewOf(OverViewSkin) {
  protected override childrenCreated(): void {
    this.setResGp('release_overview');
    for (const part of [this.bgGp, this.backGp]) part.on('tap', this.slideOut, this);
  }

  override open(): void {
    super.open();
    this.fill();
    this.moveGp.x = -panelWidth;
    this.slide(0);
  }

  override updateByModel(): void {
    this.fill();
  }

  private fill(): void {
    this.menuList.refreshList(OverViewMenus.getOverViewMenuShow());
  }

  private slide(x: number) {
    Tween.remove(this.moveGp);
    return Tween.get(this.moveGp).to({ x }, slideTime);
  }

  private slideOut(): void {
    this.slide(-panelWidth).call(() => App.ViewManager.closeView(this));
  }

  override close(): void {
    super.close();
    Tween.remove(this.moveGp);
    OverViewMenus.setOverViewChecked();
    App.ViewManager.getOpenView(ViewConst.HomeHead)?.updateOverViewBtnShow();
  }
}
