import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { conditions } from './conditions.ts';
import { follow } from './follow.ts';
import { OverViewMenuSkin } from './OverViewMenuSkin.ts';
import type { OverViewEntry } from './OverViewMenus.ts';

/** A heading, or one thing to do with the way to it. */
export class OverViewMenuItem extends rowOf(OverViewMenuSkin)<OverViewEntry> {
  private readonly clock = new Ticker(this, (left) => {
    this.timeLb.text = left > 0 ? App.tr(1409, DateUtils.formatByType(1000 * left, 5)) : '';
  });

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
      const { menu1id, menu2id, menu2 } = data.menuItem;
      const [, , lasts] = conditions[menu1id]?.[menu2id] ?? [];
      assign(this.textLb, { text: menu2, bottom: lasts ? 28 : 2 });
      this.timeLb.visible = !!lasts;
      this.clock.start(lasts?.());
      this.goBtn.dot = data.menuItem.red;
    }
  }
}
