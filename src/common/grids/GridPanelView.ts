import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { RowGroup } from '#engine/scroll/RowGroup.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

interface GridOptions<Item> {
  /** Class of the cells. */
  readonly itemRenderer?: RowClass<Item>;
  /** Called with the item and its place when a cell is tapped. */
  readonly _handler?: (item: Item, index: number) => unknown;
  readonly colCnt?: number;
  readonly itemWidth?: number;
  readonly itemHeight?: number;
  readonly horizontalGap?: number;
  readonly verticalGap?: number;
  readonly orientation?: 'rows' | 'columns';
  /** Room above the first row. */
  readonly top?: number;
}

/** A grid of cells of one size, as large as they need: rewards, conditions, gear. */
export class GridPanelView<Item = unknown> extends RowGroup<Item> {
  private readonly grid: { columns: number; cell: number; gap: number };

  constructor(options: GridOptions<Item> = {}) {
    super();
    const { itemRenderer, _handler, horizontalGap = 0, verticalGap = 0, orientation = 'rows', top = 0 } = options;
    const [columns, width, height] = [options.colCnt || 4, options.itemWidth || 50, options.itemHeight || 50];
    this.grid = { columns, cell: height, gap: verticalGap };
    this.flow = 'tile';
    this.columns = columns;
    this.rowWidth = width;
    this.rowHeight = height;
    this.gap = horizontalGap;
    this.gapY = verticalGap;
    this.orientation = orientation;
    this.padding = [top, 0, 0, 0];
    this.centerX = 0;
    this.width = width * columns + horizontalGap * (columns - 1);
    if (itemRenderer) this.row = itemRenderer;
    if (!_handler) return;
    this.on('itemTap', ({ item, index }) => {
      App.SoundManager?.playEffect(SoundConst.button_effect);
      _handler(item, index);
    });
  }

  updateList(items: readonly Item[]): void {
    const { columns, cell, gap } = this.grid;
    this.data = [...items];
    this.height = Math.max(0, Math.ceil(items.length / columns) * (cell + gap) - gap);
  }

  getItemData(index: number): Item | undefined {
    return this.items[index];
  }

  /** The grid is emptied when it leaves the stage. */
  override setOnStage(onStage: boolean): void {
    const leaves = this.onStage && !onStage;
    super.setOnStage(onStage);
    if (leaves) this.data = [];
  }
}
