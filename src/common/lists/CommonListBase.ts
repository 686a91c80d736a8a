import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import type { Size } from '#engine/display/Part.ts';
import type { ItemTap } from '#engine/scroll/RowGroup.ts';
import { App } from '#framework/App.ts';
import { type ArrowLooks, PageArrows } from '../paging/PageArrows.ts';
import { ListDirection } from './ListDirection.ts';
import { ListMoves } from './ListMoves.ts';
import { gapsOf, type ListOptions, layoutOf } from './listOptions.ts';
import { type RedData, redBeyond } from './redBeyond.ts';

/**
 * The list of nearly every screen: rows, or a grid, that scroll in one direction, with arrows while more lies there.
 *
 *     commonList('list', { row: MailRow, gap: 8, ...between(176) })   // in the layout
 *
 *     this.list.onSelect = (mail) => this.show(mail);
 *     this.list.refreshList(mails);
 */
export class CommonListBase<Entry = unknown> extends ListMoves<Entry> {
  /** The entries as `refreshList` was given them. */
  listData: Entry[] = [];
  /** Called when a row is tapped, which is the chosen one then. */
  onSelect: ListOptions<Entry>['onSelect'];
  canScroller = true;
  redData: RedData | undefined;
  private given: Partial<Size> = {};
  private arrows: PageArrows | undefined;
  private outwards = 0;
  private leadsTo: ListOptions<Entry>['leadsTo'];
  /** Place of the entry to which it has led, −1 for none. */
  private led = -1;
  private offsets: ArrowLooks['offsets'];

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
    const { width, height, innerWidth = width, innerHeight } = options;
    this.make();
    this.given = { ...(width !== undefined && { width }), ...(height !== undefined && { height }) };
    this.direction = options.direction ?? ListDirection.vertical;
    this.isGrid = options.tileLayout ?? false;
    this.isNest = options.isNest ?? false;
    this.redData = options.redData;
    this.onSelect = options.onSelect;
    this.leadsTo = options.leadsTo;
    assign(this.scContent, layoutOf(options));
    if (innerWidth !== undefined) this.scContent.width = innerWidth;
    if (innerHeight !== undefined) this.scContent.height = innerHeight;
    this.initList(options.render);
    this.addArrows(options);
  }

  initList(render: ListOptions<Entry>['render']): void {
    this.scContent.row = render;
    this.scContent.data = this.dataSource;
  }

  private addArrows({ width = 0, innerWidth = width, arrowScale = 1 }: ListOptions<Entry>): void {
    // Rows to the side leave room for them.
    if (this.direction === ListDirection.horizontal && width > 0) this.outwards = (width - innerWidth) / 2;
    const looks = { outwards: this.outwards, scale: arrowScale };
    this.arrows = new PageArrows(this.scContent, looks, () => this.endScroller());
  }

  /** In a holder that fits round its contents the list has the room that it was given, not that of all its rows. */
  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    const known = { width: width ?? this.given.width, height: height ?? this.given.height };
    return { ...super.measureContent(known.width, known.height), ...this.given };
  }

  open(): void {
    this.led = -1;
    this.scContent.on('itemTap', this.onItemTap, this);
    this.scContent.on('scrollEnd', this.endScroller, this);
    this.scContent.on('touchMove', this.moveScroller, this);
  }

  /** Empties the list. It may be opened again. */
  close(): void {
    this.scContent.offAll(this);
    this.dataSource.replaceAll([]);
    this.redData = undefined;
  }

  override destroy(): void {
    this.arrows?.destroy();
    super.destroy();
  }

  // ---- entries ----

  /** Shows other entries; the list stays where it is. Rows are always filled anew, so the flag changes nothing. */
  refreshList(list: readonly Entry[], _refresh = false): void {
    this.listData = list as Entry[];
    this.dataSource.replaceAll(list);
    // Two frames later: the caller may still move the list or disarm its end callback.
    if (this.canScroller) App.TimerManager.doFrame(2, 1, this.endScroller, this);
    if (this.leadsTo) this.lead(list.findIndex(this.leadsTo));
  }

  /**
   * For the `drawAhead` of screens: the rows that will show first, one a step. Off the stage the list does not hear of its entries
   * by itself.
   */
  *fillAhead(list: readonly Entry[], most = 8): Generator<void> {
    for (let count = 1; count <= Math.min(list.length, most); count++) {
      this.refreshList(list.slice(0, count));
      this.refreshDataSource();
      yield;
    }
  }

  /** For the `drawAhead` of screens whose entries only come with a reply: makes so many rows, one a step. */
  *makeRowsAhead(count: number): Generator<void> {
    for (let made = 0; made < count; made++) {
      this.itemList.makeSpareRow();
      yield;
    }
  }

  private lead(at: number): void {
    if (at >= 0 && at !== this.led) this.scrollToItem(this.listData[at], true);
    this.led = at;
  }

  override scrollToTop(): void {
    this.led = -1;
    super.scrollToTop();
  }

  get listDataSource(): Entry[] {
    return this.listData;
  }

  updateSingalItem(entry: Entry, index: number): void {
    if (index in this.listData) this.listData[index] = entry;
    this.dataSource.replace(index, entry);
  }

  refreshDataSource(): void {
    this.itemList.refresh();
  }

  override get rowsClickable(): boolean {
    return this.onSelect !== undefined;
  }

  private onItemTap({ item, index }: ItemTap): void {
    if (!this.onSelect) return;
    this.onSelect(item, index);
    if (index < this.dataSource.length) this.itemList.selectedIndex = index;
  }

  // ---- looks ----

  resetListGap(options: Pick<ListOptions<Entry>, 'gap' | 'horizontalGap' | 'verticalGap'>): void {
    assign(this.scContent, gapsOf(options, this.isGrid));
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

  private place(side: Parameters<PageArrows['arrow']>[0], lower: number): void {
    this.offsets = { ...this.offsets, [side]: [0, lower] };
    this.arrows?.change({ offsets: this.offsets });
  }

  /** Ends scrolling for good: all is in view, and nothing moves. */
  setNoScoller(): void {
    this.arrows?.destroy();
    this.arrows = undefined;
    this.scContent.direction = 'none';
    this.canScroller = false;
  }

  protected override endScroller(): void {
    if (this.redData && this.arrows && !this.node.destroyed) {
      const [left, right] = [this.arrows.arrow('left'), this.arrows.arrow('right')];
      [left.dot, right.dot] = redBeyond(this.listData as readonly object[], this.getScrollH(), this.redData);
    }
    super.endScroller();
  }
}

registerClass('CommonListBase', CommonListBase);
