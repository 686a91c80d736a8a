import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { RowGroup } from '#engine/scroll/RowGroup.ts';
import type { Scroller } from '#engine/scroll/Scroller.ts';
import { App } from '#framework/App.ts';
import { hasMore, PageArrows } from '../paging/PageArrows.ts';
import { finishWithin } from './finishWithin.ts';

/** Pictures of arrows that point right, or up. */
const turns: Readonly<Record<number, number>> = { 0: 0, 1: 90 };

/** Scrolls what stands in a scroller of a screen's layout, and tells when its end is reached. */
export class CommScroller<Entry = unknown> {
  private arrows: PageArrows | undefined;
  private outwards = 0;
  private isNest = false;
  private endCallBack: (() => unknown) | undefined;

  constructor(
    private readonly scroller: Scroller,
    private readonly itemGrp: Group = scroller.contents,
    showArrow = true,
  ) {
    scroller.on('scrollEnd', this.changeScr, this);
    itemGrp.on('resize', this.changeScr, this);
    App.TimerManager.doFrame(2, 1, this.changeScr, this);
    if (!showArrow) return;
    this.arrows = new PageArrows(scroller, {}, () => this.changeScr());
  }

  destroy(): void {
    this.scroller.offAll(this);
    this.itemGrp.offAll(this);
    App.TimerManager.removeAll(this);
    this.arrows?.destroy();
    this.arrows = undefined;
  }

  /** The contents hold scrollers of their own. */
  setIsNest(isNest: boolean): void {
    this.isNest = isNest;
  }

  /** Called whenever a scroll, or a change of the contents, leaves the last of them in view. */
  setEndCallback(handler: () => unknown): void {
    this.endCallBack = handler;
  }

  // ---- arrows ----

  /** Moves all arrows inwards. */
  setArrowDes(distance: number): void {
    this.outwards -= distance;
    this.arrows?.change({ outwards: this.outwards });
  }

  /** How far the arrows stand beside the middle of their edges. */
  setArrowPos(offset: number): void {
    const [aside, lower] = [[offset, 0] as const, [0, offset] as const];
    this.arrows?.change({ offsets: { up: aside, down: aside, left: lower, right: lower } });
  }

  setArrowSource(source: string): void {
    this.arrows?.change({ source });
  }

  /** The arrows' picture points right (0) or up (1). */
  setArrowStr(kind: number): void {
    const turn = turns[kind];
    if (turn !== undefined) this.arrows?.change({ turn });
  }

  // ---- scrolling ----

  toTop(): void {
    this.setScrollV(0);
  }

  toBottom(): void {
    this.setScrollV(this.scroller.mostY);
  }

  setScrollV(position: number): void {
    this.scroller.halt();
    this.scroller.scrollY = position;
    this.changeScr();
  }

  setScrollH(position: number): void {
    this.scroller.halt();
    this.scroller.scrollX = position;
    this.changeScr();
  }

  /** Lets the view begin with an entry of the list, once the list has been filled. */
  toItem(entry: Entry | undefined, collection: { indexOf(entry: Entry): number }): void {
    if (entry === undefined) return;
    const go = () => {
      const index = collection.indexOf(entry);
      if (index < 0) return;
      this.scroller.halt();
      if (this.itemGrp instanceof RowGroup) this.itemGrp.scrollToIndex(index);
      else this.showPart(index);
      this.changeScr();
    };
    App.TimerManager.doFrame(2, 1, go, this);
  }

  private showPart(index: number): void {
    const part = this.itemGrp.children[index];
    if (part) assign(this.scroller, { scrollX: part.x, scrollY: part.y });
  }

  private changeScr(): void {
    const { scroller } = this;
    if (scroller.contentHeight === 0 || scroller.contentWidth === 0) return;
    if (this.isNest) finishWithin(this.itemGrp);
    this.arrows?.update();
    if (!hasMore(scroller, 'down')) this.endCallBack?.();
  }
}
