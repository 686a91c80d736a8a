import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { jumpToTile } from '../../world/askWorld.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { TwoNumbersView } from './TwoNumbersView.ts';

/** Leads to the tile whose coordinates the player types. */
export class WorldPosKeyBoardView extends TwoNumbersView {
  protected readonly deed = 5149;

  override open(): void {
    super.open();
    this.dlg.title = App.tr(3103);
    this.xTitleLb.text = App.tr(3104);
    this.yTitleLb.text = App.tr(3105);
    this.xLb.text = this.yLb.text = '';
    this.maxNumLimit = WorldConfig.ROW;
    this.select(0);
  }

  protected confirm(x: number, y: number): void {
    if (![x, y].every(this.isInRange)) {
      say(3849);
      return;
    }
    jumpToTile(x, y);
    App.ViewManager.closeView(this);
  }
}
