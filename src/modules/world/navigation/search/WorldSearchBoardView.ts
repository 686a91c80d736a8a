import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { SearchKind } from '#framework/ids/SearchKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { TwoNumbersView } from './TwoNumbersView.ts';

/** Sets the lowest and the highest level of a tab of the search. */
export class WorldSearchBoardView extends TwoNumbersView {
  protected readonly deed = 3182;
  private tab: SearchKind = SearchKind.rebel;

  override open(tab: SearchKind, start: number, end: number, field: 0 | 1): void {
    super.open();
    this.tab = tab;
    this.maxNumLimit = WorldConfig.getMaxSearchRange(tab).e;
    this.dlg.title = App.tr(3578);
    this.xTitleLb.text = App.tr(3197);
    this.yTitleLb.text = '–';
    assign(this.xTitleLb, { left: 24, width: 84 });
    for (const [part, left] of [
      [this.xGroup, 116],
      [this.yTitleLb, 278],
      [this.yGroup, 326],
    ] as const)
      part.left = left;
    this.xGroup.width = this.yGroup.width = 162;
    this.xLb.text = start;
    this.yLb.text = end;
    this.select(field);
  }

  protected override select(field: 0 | 1): void {
    super.select(field);
    this.selected.text = 0;
  }

  protected override refuseDigit(): void {
    super.refuseDigit();
    this.selected.text = this.maxNumLimit;
  }

  protected confirm(start: number, end: number): void {
    if (![start, end].every(this.isInRange)) {
      say(3314, WorldConfig.getMaxSearchRange(this.tab).s, this.maxNumLimit);
      return;
    }
    this.controller.model.setSearchRange(this.tab, start, Math.max(start, end));
    App.ViewManager.getOpenView(ViewConst.SearchNewView)?.setRange(this.tab, true);
    App.ViewManager.closeView(this);
  }
}
