import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { Collection } from '#engine/scroll/Collection.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { RowGroup } from '#engine/scroll/RowGroup.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { hasMore } from '../paging/PageArrows.ts';
import { finishWithin } from './finishWithin.ts';
import { PageViewScrollType } from './PageViewScrollType.ts';
import { PageViewSkin } from './PageViewSkin.ts';

export interface PageOptions<Entry> {
  /** Class of the pages. */
  readonly render: RowClass<Entry>;
  readonly width?: number;
  readonly height?: number;
  /** Absent: horizontal. */
  readonly scrollType?: PageViewScrollType;
  readonly showArrow?: boolean;
}

/** Milliseconds: a swipe that takes longer is a drag. */
const swipe = 500;

/**
 * Pages as large as the widget, one for each entry. A swipe turns one page, a drag has to go half the way, and what is let
 * go between two pages glides to one of them.
 */
export class PageView<Entry = unknown> extends withSkin(Component, PageViewSkin) {
  readonly dataSource = new Collection<Entry>();
  listData: Entry[] = [];
  /** The current page. */
  page = 0;
  /** The one before it; none until the first page has been told. */
  prev: number | undefined;
  scrollType: PageViewScrollType = PageViewScrollType.horizontal;
  isShowArrow = true;
  /** Milliseconds of a glide for each pixel. */
  pageChangeSpeed = 0.7;
  /** False while it goes to a page: whoever asks for another one then is not heard. */
  private isReady = true;
  /** Where the pages stood when a finger came, and when that was. */
  private touch: { readonly from: number; readonly at: number } | undefined;
  private changed: ((page: number) => unknown) | undefined;
  private pageLength: number | undefined;

  constructor(options?: PageOptions<Entry>) {
    super();
    if (!options) return;
    const { width, height } = options;
    if (width !== undefined) this.width = width;
    if (height !== undefined) this.height = height;
    this.options = options;
  }

  /** For layouts. */
  set options({ render, scrollType = PageViewScrollType.horizontal, showArrow = true }: PageOptions<Entry>) {
    this.make();
    this.scrollType = scrollType;
    this.isShowArrow = showArrow;
    const direction = this.isVertical ? 'vertical' : 'horizontal';
    assign(this.scroll, {
      direction,
      flow: this.isVertical ? 'column' : 'row',
      row: render,
      data: this.dataSource,
    });
  }

  protected override childrenCreated(): void {
    this.on('touchBegin', this.onTouchBegin, this);
    this.scroll.on('scrollEnd', this.onTouchEnd, this);
    for (const arrow of [this.upArrow, this.leftArrow]) arrow.on('tap', this.changeToPrePage, this);
    for (const arrow of [this.downArrow, this.rightArrow]) arrow.on('tap', this.changeToNextPage, this);
  }

  protected override arranged(width: number, height: number): void {
    const length = this.isVertical ? height : width;
    // Only if it is another one: all pages are filled anew.
    if (length !== this.pageLength) this.scroll[this.isVertical ? 'rowHeight' : 'rowWidth'] = length;
    this.pageLength = length;
    super.arranged(width, height);
  }

  private get isVertical(): boolean {
    return this.scrollType === PageViewScrollType.vertical;
  }

  private get itemList(): RowGroup<Entry> {
    return this.scroll.contents;
  }

  /** Length of a page. */
  private get size(): number {
    return this.isVertical ? this.height : this.width;
  }

  private get along(): 'scrollX' | 'scrollY' {
    return this.isVertical ? 'scrollY' : 'scrollX';
  }

  // ---- pages ----

  /** Called with the new page whenever another one has come to rest, and once with the first. */
  setPageViewChangeHandler(handler: (page: number) => unknown, owner?: unknown): void {
    this.changed = handler.bind(owner);
  }

  refreshList(list: Entry[], _refresh = false, check = true): void {
    this.listData = list;
    this.dataSource.replaceAll(list);
    this.page = Math.max(0, Math.min(this.page, list.length - 1));
    if (check) App.TimerManager.doFrame(1, 1, this.settled, this);
  }

  updateSingalItem(entry: Entry, index: number): void {
    if (index in this.listData) this.listData[index] = entry;
    this.dataSource.replace(index, entry);
  }

  getCurPageData(): Entry | undefined {
    return this.listData[this.page];
  }

  pageToIndex(index: number, animate = true): void {
    if (!this.isReady) return;
    this.isReady = false;
    this.setPage(index);
    // At once as well, or the page on which it stood would be painted and seen for two frames.
    if (!animate) this.scroll[this.along] = this.page * this.size;
    // The pages may just have been given, and have no places yet.
    App.TimerManager.doFrame(2, 1, () => this.movePanel(animate), this);
  }

  changeToPrePage(): void {
    this.turn(-1);
  }

  changeToNextPage(): void {
    this.turn(1);
  }

  private turn(step: number): void {
    if (!this.isReady) return;
    this.setPage(this.page + step);
    this.movePanel();
  }

  private setPage(page: number): void {
    if (page === this.page || page < 0 || page >= this.listData.length) return;
    this.prev = this.page;
    this.page = page;
  }

  /** Goes to `page`, which a screen may have set itself. */
  movePanel(animate = true): void {
    Tween.remove(this.scroll);
    this.isReady = true;
    if (this.node.destroyed || this.page < 0 || this.page >= this.listData.length) return;
    const target = this.page * this.size;
    const way = Math.abs(target - this.scroll[this.along]);
    if (!animate || way === 0) {
      this.scroll[this.along] = target;
      this.onMoveEnd();
      return;
    }
    this.isReady = false;
    // Over many pages it goes faster than over two.
    const longest = this.width * (way > 2 * this.width ? 0.6 : 1);
    const time = this.pageChangeSpeed * Math.min(way, longest);
    Tween.get(this.scroll)
      .to({ [this.along]: target }, time, Ease.quadOut)
      .call(this.onMoveEnd, this);
  }

  private settled(): void {
    if (this.isReady && !this.node.destroyed) this.onMoveEnd();
  }

  private onMoveEnd(): void {
    this.isReady = true;
    const { page, prev } = this;
    this.prev = page;
    this.showArrows();
    if (page !== prev) this.changed?.(page);
  }

  // ---- fingers ----

  private onTouchBegin(): void {
    this.touch = { from: this.scroll[this.along], at: clock.now() };
  }

  private onTouchEnd(): void {
    this.scrollerStop();
    // The glide that still runs brings the pages to their place.
    if (!this.isReady) return;
    const { from, at } = this.touch ?? { from: this.page * this.size, at: Number.NEGATIVE_INFINITY };
    this.touch = undefined;
    const way = this.scroll[this.along] - from;
    const least = this.size / (clock.now() - at <= swipe ? 5 : 2);
    if (Math.abs(way) > least) this.setPage(this.page + Math.sign(way));
    this.movePanel();
  }

  scrollerStop(): void {
    finishWithin(this.itemList);
  }

  // ---- arrows ----

  /** Another picture for the arrows, which points left. A large one is 29 by 46. */
  setArrowStr(source: string, large = false): void {
    const turns = [
      [this.leftArrow, 0],
      [this.upArrow, 90],
      [this.rightArrow, 180],
      [this.downArrow, -90],
    ] as const;
    for (const [arrow, rotation] of turns) {
      const size = large ? { width: 29, height: 46 } : { width: undefined, height: undefined };
      assign(arrow, { face: source, rotation, ...size });
    }
  }

  private showArrows(): void {
    const { scroll, isShowArrow, isVertical } = this;
    this.upArrow.visible = isShowArrow && isVertical && hasMore(scroll, 'up');
    this.downArrow.visible = isShowArrow && isVertical && hasMore(scroll, 'down');
    this.leftArrow.visible = isShowArrow && !isVertical && hasMore(scroll, 'left');
    this.rightArrow.visible = isShowArrow && !isVertical && hasMore(scroll, 'right');
  }
}

registerClass('PageView', PageView);
