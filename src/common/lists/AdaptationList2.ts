import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { RowGroup } from '#engine/scroll/RowGroup.ts';
import { App } from '#framework/App.ts';
import { PageArrows } from '../paging/PageArrows.ts';
import { copyTab } from '../records/copyTab.ts';
import { AdaptationListSkin } from './AdaptationListSkin.ts';

/** What a row shows, and how high it is. */
export interface TallRow {
  readonly height: number;
}

interface TallRowOptions<Row> {
  /** Class of the rows. */
  readonly objectKey: RowClass<Row>;
  readonly gap?: number;
}

/** Where a list stands after `refresh`. */
const Go = { top: 1, bottom: 2, row: 3 } as const;

/** Rows may change what they are given: the screen's own records stay as they are. */
const drawingCopies = <Row>(type: RowClass<Row>): RowClass<Row> =>
  class extends type {
    override get data(): Row {
      return super.data;
    }
    override set data(row: Row) {
      super.data = copyTab(row);
    }
  };

/**
 * Rows whose heights the screen knows beforehand, such as reports. It opens when it is added to the stage, and is empty when
 * it has left it.
 */
export class AdaptationList2<Row extends TallRow = TallRow> extends withSkin(Component, AdaptationListSkin) {
  datas: readonly Row[] = [];
  private arrows: PageArrows | undefined;
  private endHandler: (() => unknown) | undefined;

  constructor(options?: TallRowOptions<Row>) {
    super();
    this.on('added', this.open, this);
    this.on('removed', this.close, this);
    if (!options) return;
    this.width = '100%';
    this.height = '100%';
    this.options = options;
  }

  /** For layouts. */
  set options({ objectKey, gap = 0 }: TallRowOptions<Row>) {
    this.make();
    const row = drawingCopies(objectKey);
    assign(this.itemScroller, { gap, row, lengths: ({ height }: Row) => height });
    this.arrows = new PageArrows(this.itemScroller, {}, () => this.endScroller());
  }

  /** The rows, which the scroller moves. */
  get scrollerGrp(): RowGroup<Row> {
    return this.itemScroller.contents;
  }

  open(): void {
    this.itemScroller.on('scrollEnd', this.endScroller, this);
    this.itemScroller.scrollY = 0;
  }

  close(): void {
    this.itemScroller.offAll(this);
    this.datas = [];
    this.itemScroller.data = [];
  }

  override destroy(): void {
    this.arrows?.destroy();
    super.destroy();
  }

  /** Shows other rows. With a mode it goes to the top (1), to the bottom (2) or to a row (3); else it stays where it is. */
  refresh(rows: readonly Row[], mode?: number, row?: Row): void {
    this.datas = rows;
    this.itemScroller.data = rows;
    const timers = App.TimerManager;
    if (mode === Go.top) timers.doTimer(1, 1, this.scrollToTop, this);
    else if (mode === Go.bottom) timers.doTimer(1, 1, this.scrollToBottom, this);
    else if (mode === Go.row) timers.doTimer(1, 1, () => this.scrollToItem(row), this);
  }

  scrollToTop(): void {
    this.scrollTo(0);
  }

  scrollToBottom(): void {
    this.scrollTo(this.itemScroller.mostY);
  }

  /** Lets the view begin with the row. Nothing happens if it is not here. */
  scrollToItem(row: Row | undefined): void {
    const index = this.datas.indexOf(row as Row);
    if (index < 0) return;
    this.itemScroller.halt();
    this.scrollerGrp.scrollToIndex(index);
    this.endScroller();
  }

  private scrollTo(position: number): void {
    this.itemScroller.halt();
    this.itemScroller.scrollY = position;
    this.endScroller();
  }

  /** Called at the end of every scroll, by hand or by code. */
  setListEndCallback(handler: () => unknown): void {
    this.endHandler = handler;
  }

  private endScroller(): void {
    if (this.onStage) this.endHandler?.();
  }
}

registerClass('AdaptationList2', AdaptationList2);
