import { assign } from '#engine/assign.ts';
import { pressedBy } from '#engine/input/keys.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { fitPopup } from '../alerts/fitPopup.ts';
import { CommonListBase } from '../lists/CommonListBase.ts';
import { RewardShowSkin } from './RewardShowSkin.ts';

interface Grid {
  readonly cells: readonly object[];
  /** Class of the icons. */
  // biome-ignore lint/suspicious/noExplicitAny: each shows records of its own
  readonly render: RowClass<any>;
  readonly size?: { readonly width: number; readonly height: number } | undefined;
}

const [room, gap, mostRows] = [456, 8, 4];

/** A popup with rewards in a grid. More than four rows scroll. */
export abstract class RewardPopup extends viewOf(RewardShowSkin) {
  private list: CommonListBase | undefined;

  protected override childrenCreated(): void {
    this.sureBtn.on('tap', this.confirm, this);
    pressedBy('Enter', this.sureBtn);
  }

  protected abstract confirm(): void;

  protected showGrid({ cells, render, size = { width: 104, height: 126 } }: Grid): void {
    const columns = Math.max(1, Math.floor((room + gap) / (size.width + gap)));
    const itemWidth = Math.floor((room + gap) / columns) - gap;
    const shown = Math.min(mostRows, Math.ceil(cells.length / columns));
    const options = {
      render,
      tileLayout: true,
      itemWidth,
      itemHeight: size.height,
      horizontalGap: gap,
      verticalGap: gap,
    };
    this.list?.destroy();
    this.list = this.listGrp.add(new CommonListBase(options));
    assign(this.listGrp, {
      width: Math.min(columns, cells.length) * (itemWidth + gap) - gap,
      height: shown * (size.height + gap) - gap,
    });
    this.list.open();
    this.list.refreshList([...cells]);
    fitPopup(this.dlg, this.midGrp, this.sureBtn.visible);
  }
}
