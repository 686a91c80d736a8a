import type { Group } from '#engine/display/Group.ts';
import type { Scroller } from '#engine/scroll/Scroller.ts';
import { PageArrows } from '../paging/PageArrows.ts';

/** Paging arrows for a scroller of a screen's layout, from `open` to `close`. */
export class ScrollerArrow {
  private arrows: PageArrows | undefined;
  private outwards = 0;

  /** The contents are the scroller's own: whoever knows the scroller knows them. */
  constructor(
    private readonly scroller: Scroller,
    _contents?: Group,
  ) {}

  open(): void {
    this.arrows ??= new PageArrows(this.scroller, { outwards: this.outwards });
  }

  close(): void {
    this.arrows?.destroy();
    this.arrows = undefined;
  }

  /** Moves all arrows outwards. */
  setJianTouPoint(distance: number): void {
    this.outwards += distance;
    this.arrows?.change({ outwards: this.outwards });
  }

  /** The contents have changed. */
  show_jiantou(): void {
    this.arrows?.update();
  }
}
