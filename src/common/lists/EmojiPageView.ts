import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import { Log } from '#engine/Log.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { PageShelf } from './PageShelf.ts';
import { type PageCalls, PageViewDelegate } from './PageViewDelegate.ts';
import { PageViewScrollType } from './PageViewScrollType.ts';

/** Pixels a millisecond: who lets go faster than that turns the page. */
const swipe = 0.7;
/** Milliseconds. */
const rest = 100;
/** How far a finger goes before it means a page and no longer what it touched. */
const slip = 8;

/**
 * Pages that follow the finger freely, each a view of its owner's making. It asks for those round the current one only, and
 * gives them back to be used again.
 */
export class EmojiPageView extends Group {
  /** Speed of all rolls, in pixels a millisecond. */
  static spScrollToPage = 4;

  scrollType: PageViewScrollType = PageViewScrollType.horizontal;
  /** The page that rests. */
  curPage = 0;
  /** The page in the middle, as it was last told. */
  curChangePage = 0;
  readonly grpContent = this.add(new Group());
  private readonly shelf = new PageShelf(this.grpContent);
  private owner: object | undefined;
  private calls: Partial<PageCalls> = {};
  /** Where the finger was last, and when. */
  private last: { readonly place: number; readonly at: number } | undefined;
  private begun = 0;
  /** Pixels a millisecond of the last movement; above 0 towards later pages. */
  private speed = 0;

  constructor() {
    super();
    this.clip = true;
    this.touchEnabled = true;
    this.grpContent.inLayout = false;
    this.on('touchBegin', this.onTouchB, this);
    this.on('touchMove', this.onTouchM, this);
    this.on('touchEnd', this.onTouchE, this);
    this.on('touchReleaseOutside', this.onTouchE, this);
    this.on('removed', this.clear, this);
  }

  /** The owner whose functions are called. It is forgotten when the widget leaves the stage. */
  set delegate(owner: object) {
    this.owner = owner;
  }

  registerDelegate<Kind extends keyof PageCalls>(kind: Kind, call: PageCalls[Kind]): void {
    this.calls[kind] = call;
  }

  private ask<Kind extends keyof PageCalls>(
    kind: Kind,
    ...args: Parameters<PageCalls[Kind]>
  ): ReturnType<PageCalls[Kind]> | undefined {
    const call = this.calls[kind] as ((...args: unknown[]) => ReturnType<PageCalls[Kind]>) | undefined;
    return call?.apply(this.owner, args);
  }

  // ---- pages ----

  /** Tells that the pages have come or changed: they show a moment later. */
  notifyChange(): void {
    Tween.get(this).wait(100).call(this.doChange, this);
  }

  private doChange(): void {
    Tween.remove(this);
    this.settle();
    this.shelf.keepOnly([]);
    this.show(1);
  }

  getViewCount(): number {
    return this.ask(PageViewDelegate.GET_VIEW_COUNT) ?? 0;
  }

  getViewType(page: number): number {
    return this.ask(PageViewDelegate.GET_VIEW_TYPE, page) ?? 0;
  }

  /** The nearest page that exists. */
  checkPage(page: number): number {
    return Math.max(0, Math.min(page, this.getViewCount() - 1));
  }

  private get isVertical(): boolean {
    return this.scrollType === PageViewScrollType.vertical;
  }

  private get axis(): 'x' | 'y' {
    return this.isVertical ? 'y' : 'x';
  }

  /** Length of a page. */
  private get size(): number {
    return this.isVertical ? this.height : this.width;
  }

  /** The page under the middle. */
  getCurContentPageIndex(): number {
    return Math.floor((this.size / 2 - this.grpContent[this.axis]) / this.size);
  }

  /** Makes views for the current page, its neighbours and one more in the direction of the movement. */
  private show(direction: 1 | -1): void {
    if (this.getViewCount() === 0 || this.size === 0) return;
    const current = this.getCurContentPageIndex();
    const pages = [current - 1, current, current + 1, current + 2 * direction].map((page) => this.checkPage(page));
    this.shelf.keepOnly(pages);
    for (const page of new Set(pages)) if (!this.shelf.has(page)) this.place(page);
  }

  private place(page: number): void {
    const type = this.getViewType(page);
    const view = this.ask(PageViewDelegate.GET_VIEW, this.shelf.take(type), page);
    if (!view) {
      Log.error('ERROR: PageView must register PageViewDelegate.GET_VIEW');
      return;
    }
    view[this.axis] = this.size * page;
    this.shelf.put(page, type, view);
  }

  private moved(direction: 1 | -1): void {
    const page = this.checkPage(this.getCurContentPageIndex());
    if (page === this.curChangePage) return;
    this.curChangePage = page;
    this.show(direction);
    this.ask(PageViewDelegate.PAGE_CHANGE, page);
  }

  // ---- fingers ----

  private placeOf({ stageX, stageY }: TouchEvent): number {
    return this.isVertical ? stageY : stageX;
  }

  private onTouchB(event: TouchEvent): void {
    this.stopScrollToPage();
    this.begun = this.placeOf(event);
    this.last = { place: this.begun, at: clock.now() };
    // Or a mere tap would turn the page with the speed of the last swipe.
    this.speed = 0;
  }

  private onTouchM(event: TouchEvent): void {
    const { last } = this;
    const place = this.placeOf(event);
    if (!last) return;
    if (event.owner !== this) {
      if (event.owner || Math.abs(place - this.begun) < slip) return;
      // What the finger touched is not tapped at the end of the swipe.
      event.capture(this);
    }
    const way = place - last.place;
    const now = clock.now();
    this.last = { place, at: now };
    if (way === 0) return;
    this.speed = -way / Math.max(1, now - last.at);
    this.grpContent[this.axis] += way;
    this.moved(way < 0 ? 1 : -1);
  }

  private onTouchE({ owner, stageX }: TouchEvent): void {
    // The pages' own swipe begins: it lets go of what the finger touched.
    if (!this.last || (owner === this && Number.isNaN(stageX))) return;
    // A finger that rested before it let go does not swipe.
    if (clock.now() - this.last.at > rest) this.speed = 0;
    this.last = undefined;
    this.rolling();
  }

  /** What is let go rolls to a page. */
  private rolling(): void {
    const isSwipe = Math.abs(this.speed) > swipe;
    this.rollToPage(isSwipe ? this.curPage + Math.sign(this.speed) : this.getCurContentPageIndex());
  }

  rollToPage(wanted: number): void {
    this.stopScrollToPage();
    const page = this.checkPage(wanted);
    const { axis, grpContent: content } = this;
    const target = -this.size * page || 0;
    const time = Math.abs(target - content[axis]) / EmojiPageView.spScrollToPage;
    const direction = target <= content[axis] ? 1 : -1;
    const end = () => {
      this.curPage = page;
      this.moved(direction);
      this.ask(PageViewDelegate.PAGE_CHANGED, page);
    };
    Tween.get(content, { onChange: () => this.moved(direction) })
      .to({ [axis]: target }, time, Ease.quintOut)
      .call(end);
  }

  /** Leaves the pages where they are. */
  stopScrollToPage(): void {
    Tween.remove(this.grpContent);
  }

  // ---- end ----

  removeAllViews(): void {
    Tween.remove(this);
    this.stopScrollToPage();
    this.shelf.clear();
  }

  private clear(): void {
    this.removeAllViews();
    this.owner = undefined;
    this.calls = {};
    this.last = undefined;
    this.grpContent.x = 0;
    this.grpContent.y = 0;
    this.scrollType = PageViewScrollType.horizontal;
    this.curPage = 0;
    this.curChangePage = 0;
    this.speed = 0;
  }

  override destroy(): void {
    this.removeAllViews();
    super.destroy();
  }
}
