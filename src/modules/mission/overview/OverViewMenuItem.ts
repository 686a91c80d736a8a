import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { follow } from './follow.ts';
import { OverViewMenuSkin } from './OverViewMenuSkin.ts';
import type { OverViewEntry } from './OverViewMenus.ts';

/** A heading, or one thing to do with the way to it. */
export class OverViewMenuItem extends rowOf(OverViewMenuSkin)<OverViewEntry> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => {
      if (this.data.menuType === 2) follow(this.data.menuItem);
      App.ViewManager.close(ViewConst.OverView);
    });
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (data.menuType === 1) {
      this.currentState = 'heading';
      this.iconImg.source = data.menuIcon;
      this.titleLb.text = data.menuTitle;
    } else {
      this.currentState = data.lastOne ? 'last' : '';
      this.textLb.text = data.menuItem.menu2;
      this.goBtn.dot = data.menuItem.red;
    }
  }
}
