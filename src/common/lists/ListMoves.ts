import { Component, withSkin } from '#engine/layout/Component.ts';
import { Collection } from '#engine/scroll/Collection.ts';
import type { RowGroup } from '#engine/scroll/RowGroup.ts';
import { App } from '#framework/App.ts';
import { UIUtils } from '../look/UIUtils.ts';
import { CommonListBaseSkin } from './CommonListBaseSkin.ts';
import { finishWithin } from './finishWithin.ts';
import { ListDirection } from './ListDirection.ts';

type Callback = () => unknown;

/** Where a `CommonListBase` stands, how it gets elsewhere, and what it tells of that. */
export class ListMoves<Entry> extends withSkin(Component, CommonListBaseSkin) {
  readonly dataSource = new Collection<Entry>();
  direction: ListDirection = ListDirection.vertical;
  /** The next end of a scroll is told, and no other until it is set again. */
  isCanCallback = true;
  isNest = false;
  protected isGrid = false;
  private isPulledByWheel = false;
  private moveHandler: Callback | undefined;
  private endHandler: Callback | undefined;

  /** The rows, which the scroller moves. */
  get itemList(): RowGroup<Entry> {
    return this.scContent.contents;
  }

  getItemIndex(entry: Entry): number {
    return this.dataSource.indexOf(entry);
  }

  // ---- what it tells ----

  /** Called whenever a finger moves over the list. */
  setListMoveCallBack(handler: Callback): void {
    this.moveHandler = handler;
  }

  /** Called once when a scroll has ended, wherever; `setIsCanCallback(true)` asks for one more call. */
  setListEndCallback(handler: Callback): void {
    this.endHandler = handler;
    // The first entries may all be in view: who wants more pulls them.
    this.scContent.pullsAlways = true;
  }

  setIsCanCallback(isArmed: boolean): void {
    this.isCanCallback = isArmed;
  }

  protected moveScroller(): void {
    this.moveHandler?.();
  }

  /** Comes only when the rows can't go on. A finger would pull the list past its end there, to get more. */
  override wheeled(_across: number, down: number): boolean {
    if (down <= 0 || !this.endHandler || this.direction !== ListDirection.vertical) return false;
    this.isPulledByWheel = true;
    this.moveScroller();
    this.endScroller();
    this.isPulledByWheel = false;
    return true;
  }

  protected endScroller(): void {
    if (this.node.destroyed) return;
    if (this.isNest) this.scrollerStop();
    if (!this.endHandler || !this.isCanCallback) return;
    this.isCanCallback = false;
    this.endHandler();
    // What it did to the list does not count.
    this.isCanCallback = false;
  }

  // ---- positions ----

  /** Whether the player pulls a vertical list past its end. */
  getIsBottom(): boolean {
    const { scContent: list } = this;
    const isPulled = this.isPulledByWheel || list.height + list.scrollY > list.contentHeight;
    return this.direction === ListDirection.vertical && isPulled;
  }

  getScrollV(): number {
    return this.scContent.scrollY;
  }

  getScrollH(): number {
    return this.scContent.scrollX;
  }

  setScrollV(position: number): void {
    this.scContent.halt();
    this.scContent.scrollY = position;
    this.endScroller();
  }

  setScrollH(position: number): void {
    this.scContent.halt();
    this.scContent.scrollX = position;
    this.endScroller();
  }

  scrollToTop(): void {
    this.setScrollV(0);
  }

  scrollToLeft(): void {
    this.setScrollH(0);
  }

  scrollToEnd(): void {
    this.scContent.halt();
    // Its rows may turn out longer than was thought: only then is it known where the end lies.
    this.itemList.scrollToIndex(this.dataSource.length - 1);
    this.setScrollV(this.scContent.mostY);
  }

  /**
   * Lets the view begin with an entry, once others have had their say in this frame. Grids stay where they are. It goes there
   * before the next frame is drawn, so that an opening screen is put together only once; and again a frame later, for entries
   * that come with that frame. `unlessSeen`: it stays where it is if all of the entry is in view there.
   */
  scrollToItem(entry: Entry | undefined, unlessSeen = false): void {
    if (entry === undefined) return;
    this.scContent.halt();
    this.itemList.covered = true;
    const at = this.getItemIndex(entry);
    const show = () => {
      if (this.node.destroyed) return;
      // News may have renewed all entries meanwhile: another one stands in its place then.
      const isGone = at >= 0 && this.getItemIndex(entry) < 0;
      this.scrollToItem2(isGone ? this.dataSource.at(at) : entry, unlessSeen);
      this.itemList.covered = false;
    };
    App.TimerManager.doFrame(1, 2, show, this);
  }

  scrollToItem2(entry: Entry | undefined, unlessSeen = false): void {
    const index = entry === undefined ? -1 : this.getItemIndex(entry);
    if (index < 0 || this.isGrid || (unlessSeen && this.showsWhole(index))) return;
    this.itemList.scrollToIndex(index);
    this.endScroller();
  }

  private showsWhole(index: number): boolean {
    const { scContent: list } = this;
    const row = list.rowAt(index);
    if (!row) return false;
    const [from, length, position, view] =
      this.direction === ListDirection.horizontal
        ? [row.x, row.width, list.scrollX, list.width]
        : [row.y, row.height, list.scrollY, list.height];
    return from >= position && from + length <= position + view;
  }

  /** Ends a throw where it is. */
  scrollerFinish(): void {
    UIUtils.scrollerFinish(this.scContent);
  }

  /** Ends the throws of the lists within the rows. */
  scrollerStop(): void {
    finishWithin(this.itemList);
  }
}
