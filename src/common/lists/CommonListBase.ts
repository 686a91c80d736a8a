import { registerClass } from '../../engine/classes.ts';
import type { Size } from '../../engine/display/Part.ts';
import { Component, withSkin } from '../../engine/layout/Component.ts';
import { Collection } from '../../engine/scroll/Collection.ts';
import type { ItemTap, RowGroup } from '../../engine/scroll/RowGroup.ts';
import { App } from '../../framework/App.ts';
import { UIUtils } from '../look/UIUtils.ts';
import { type ArrowLooks, PageArrows } from '../paging/PageArrows.ts';
import type { CommonListBaseSkin } from './CommonListBaseSkin.ts';
import { finishWithin } from './finishWithin.ts';
import { ListDirection } from './ListDirection.ts';
import { gapsOf, type ListOptions, layoutOf } from './listOptions.ts';
import { type RedData, redBeyond } from './redBeyond.ts';

type Callback = () => unknown;

/**
 * The list of nearly every screen: rows, or a grid, that scroll in one direction, with arrows while more lies there.
 *
 *     this.list = new CommonListBase({ render: MailRow, gap: 8, onSelect: (mail) => this.show(mail) });
 *     this.listGrp.add(this.list);
 *     this.list.open();
 *     this.list.refreshList(mails);
 */
// biome-ignore lint/suspicious/noExplicitAny: layouts name the class of the rows, not the type of the entries
export class CommonListBase<Entry = any> extends withSkin<typeof CommonListBaseSkin>()(
  Component,
  'CommonListBaseSkin',
) {
  readonly dataSource = new Collection<Entry>();
  /** As `refreshList` was given it. */
  listData: Entry[] = [];
  direction: ListDirection = ListDirection.vertical;
  canScroller = true;
  /** The next end of a scroll is told, and no other until it is set again. */
  isCanCallback = true;
  isNest = false;
  redData: RedData | undefined;
  private isGrid = false;
  private given: Partial<Size> = {};
  private arrows: PageArrows | undefined;
  private outwards = 0;
  private offsets: ArrowLooks['offsets'];
  private onSelectHandler: ListOptions<Entry>['onSelect'];
  private moveHandler: Callback | undefined;
  private endHandler: Callback | undefined;

  constructor(options?: ListOptions<Entry>) {
    super();
    if (!options) return;
    this.width = '100%';
    this.height = '100%';
    this.build(options);
  }

  /** For layouts: such a list opens by itself. */
  set options(options: ListOptions<Entry>) {
    this.build(options);
    this.on('added', this.open, this);
  }

  private build(options: ListOptions<Entry>): void {
    const { width, height, innerWidth = width, innerHeight, arrowScale = 1 } = options;
    this.make();
    this.given = { ...(width !== undefined && { width }), ...(height !== undefined && { height }) };
    this.direction = options.direction ?? ListDirection.vertical;
    this.isGrid = options.tileLayout ?? false;
    this.isNest = options.isNest ?? false;
    this.redData = options.redData;
    this.onSelectHandler = options.onSelect;
    const { scContent: scroller } = this;
    Object.assign(scroller, layoutOf(options));
    if (innerWidth !== undefined) scroller.width = innerWidth;
    if (innerHeight !== undefined) scroller.height = innerHeight;
    this.initList(options.render);
    this.arrows = new PageArrows(scroller);
    const { up, down } = this.arrows.arrows;
    up.scale = arrowScale;
    down.scale = arrowScale;
    for (const arrow of Object.values(this.arrows.arrows)) arrow.on('tap', this.endScroller, this);
  }

  initList(render: ListOptions<Entry>['render']): void {
    this.scContent.row = render;
    this.scContent.data = this.dataSource;
  }

  /** The rows, which the scroller moves. */
  get itemList(): RowGroup<Entry> {
    return this.scContent.contents;
  }

  /** In a holder that fits round its contents the list has the room that it was given, not that of all its rows. */
  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    const known = { width: width ?? this.given.width, height: height ?? this.given.height };
    return { ...super.measureContent(known.width, known.height), ...this.given };
  }

  open(): void {
    this.scContent.on('itemTap', this.onItemTap, this);
    this.scContent.on('scrollEnd', this.endScroller, this);
    this.scContent.on('touchMove', this.moveScroller, this);
  }

  /** It is empty then, and may be opened again. */
  close(): void {
    this.scContent.offAll(this);
    this.dataSource.replaceAll([]);
    this.redData = undefined;
  }

  // ---- entries ----

  /** Shows other entries; the list stays where it is. Rows are always filled anew, so the flag only documents. */
  refreshList(list: Entry[], _refresh = false): void {
    this.listData = list;
    this.dataSource.replaceAll(list);
    // Owners go on with the list before they hear that it has come to rest.
    if (this.canScroller) App.TimerManager.doFrame(2, 1, this.endScroller, this);
  }

  updateSingalItem(entry: Entry, index: number): void {
    if (index in this.listData) this.listData[index] = entry;
    this.dataSource.replace(index, entry);
  }

  refreshDataSource(): void {
    this.itemList.refresh();
  }

  getItemIndex(entry: Entry): number {
    return this.dataSource.indexOf(entry);
  }

  private onItemTap({ item, index }: ItemTap): void {
    if (!this.onSelectHandler) return;
    this.onSelectHandler(item, index);
    if (index < this.dataSource.length) this.itemList.selectedIndex = index;
  }

  // ---- looks ----

  resetListGap(options: Pick<ListOptions, 'gap' | 'horizontalGap' | 'verticalGap'>): void {
    Object.assign(this.scContent, gapsOf(options, this.isGrid));
  }

  resestScContent(width: number): void {
    this.scContent.width = width;
  }

  /** Another picture for the arrows. It points right, or left if it is flipped. */
  setArrowStr(source: string, flipped = false): void {
    this.arrows?.change({ source, turn: flipped ? 180 : 0 });
  }

  /** Moves all arrows outwards. */
  setJianTouPoint(distance: number): void {
    this.outwards += distance;
    this.arrows?.change({ outwards: this.outwards });
  }

  /** How far the arrows stand below their places. */
  setArrowOff(offset: number): void {
    const isHorizontal = this.direction === ListDirection.horizontal;
    for (const side of isHorizontal ? (['left', 'right'] as const) : (['up', 'down'] as const))
      this.place(side, offset);
  }

  setUpArrowTop(top: number): void {
    this.place('up', top);
  }

  private place(side: keyof PageArrows['arrows'], lower: number): void {
    this.offsets = { ...this.offsets, [side]: [0, lower] };
    this.arrows?.change({ offsets: this.offsets });
  }

  /** For good: all is in view, and nothing moves. */
  setNoScoller(): void {
    this.arrows?.destroy();
    this.arrows = undefined;
    this.scContent.direction = 'none';
    this.canScroller = false;
  }

  // ---- scrolling ----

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

  /** Whether the player pulls a vertical list past its end. */
  getIsBottom(): boolean {
    const { scContent: list } = this;
    return this.direction === ListDirection.vertical && list.height + list.scrollY > list.contentHeight;
  }

  getScrollV(): number {
    return this.scContent.scrollY;
  }

  getScrollH(): number {
    return this.scContent.scrollX;
  }

  setScrollV(position: number): void {
    this.scContent.stop();
    this.scContent.scrollY = position;
    this.endScroller();
  }

  setScrollH(position: number): void {
    this.scContent.stop();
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
    this.scContent.stop();
    // Its rows may turn out longer than was thought: only then is it known where the end lies.
    this.itemList.scrollToIndex(this.dataSource.length - 1);
    this.setScrollV(this.scContent.mostY);
  }

  /** Lets the view begin with an entry, once others have had their say in this frame. Grids stay where they are. */
  scrollToItem(entry: Entry | undefined): void {
    if (entry === undefined) return;
    this.scContent.stop();
    this.itemList.visible = false;
    const show = () => {
      if (this.node.destroyed) return;
      this.scrollToItem2(entry);
      this.itemList.visible = true;
    };
    App.TimerManager.doFrame(2, 1, show, this);
  }

  scrollToItem2(entry: Entry | undefined): void {
    const index = entry === undefined ? -1 : this.getItemIndex(entry);
    if (index < 0 || this.isGrid) return;
    this.itemList.scrollToIndex(index);
    this.endScroller();
  }

  /** Ends a throw where it is. */
  scrollerFinish(): void {
    UIUtils.scrollerFinish(this.scContent);
  }

  /** The same for the lists within the rows. */
  scrollerStop(): void {
    finishWithin(this.itemList);
  }

  private moveScroller(): void {
    this.moveHandler?.();
  }

  private endScroller(): void {
    if (this.node.destroyed) return;
    if (this.isNest) this.scrollerStop();
    if (this.redData) this.showRed(this.redData);
    if (!this.endHandler || !this.isCanCallback) return;
    this.isCanCallback = false;
    this.endHandler();
    // What it did to the list does not count.
    this.isCanCallback = false;
  }

  private showRed(red: RedData): void {
    if (!this.arrows) return;
    const { left, right } = this.arrows.arrows;
    [left.dot, right.dot] = redBeyond(this.listData as readonly object[], this.getScrollH(), red);
  }
}

registerClass('CommonListBase', CommonListBase);
