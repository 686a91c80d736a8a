import { assign } from '#engine/assign.ts';
import { Button } from '#engine/controls/Button.ts';
import type { Scroller } from '#engine/scroll/Scroller.ts';
import { App } from '#framework/App.ts';

/**
 * Arrows are small, and their middle stands `out` beyond the edge, in the gap of 12 that every list has there: so they hide
 * nothing of the rows.
 */
const sides = {
  up: { rotation: -90, across: 0, down: -1, small: 0.5, out: 7 },
  down: { rotation: 90, across: 0, down: 1, small: 0.5, out: 7 },
  left: { rotation: 180, across: -1, down: 0, small: 0.55, out: 5 },
  right: { rotation: 0, across: 1, down: 0, small: 0.55, out: 5 },
} as const;
type Side = keyof typeof sides;
const sideNames = Object.keys(sides) as readonly Side[];

/** A red dot stands below the arrow, whose picture is turned for the left side. */
class Arrow extends Button {
  protected override dotPlace(): readonly [x: number, y: number, side: number] {
    return this.rotation === 180 ? [3, -4, 24] : [3, 56, 24];
  }
}

export interface ArrowLooks {
  /** Name of a picture that points right. */
  readonly source?: string;
  /** Degrees clockwise, for a picture that points elsewhere: 180 if it points left. */
  readonly turn?: number;
  readonly scale?: number;
  /** How much farther out the arrows stand. */
  readonly outwards?: number;
  /** How far single arrows stand to the right of their places, and below them. */
  readonly offsets?: Readonly<Partial<Record<Side, readonly [right: number, down: number]>>>;
}

/** Whether there is more to see: less than a pixel is nothing. */
const isMore = (distance: number): boolean => distance >= 1;

/** Whether contents lie beyond that edge of the view. */
export const hasMore = (scroller: Scroller, side: Side): boolean => isMore(scroller.beyond[side]);

/**
 * An arrow on each side of a scroller or list while more lies there. A tap on it moves on by one view.
 * `new PageArrows(this.rows)` in `childrenCreated` is all that it takes.
 */
export class PageArrows {
  /** Made when they are first needed: the contents of most lists lie in view. */
  private readonly made: Partial<Record<Side, Button>> = {};

  /** `turned` is told of each tap, when the scroller has moved on. */
  constructor(
    private readonly scroller: Scroller,
    private looks: ArrowLooks = {},
    private readonly turned?: () => unknown,
  ) {
    for (const type of ['scroll', 'resize'] as const) scroller.on(type, this.update, this);
    scroller.contents.on('resize', this.update, this);
    scroller.on('added', this.updateLater, this);
    this.update();
  }

  arrow(side: Side): Button {
    const known = this.made[side];
    if (known) return known;
    const { source = 'v1_img_jiantou2_png', turn = 0, scale = 1 } = this.looks;
    const rotation = sides[side].rotation + turn;
    const looks = {
      face: source,
      rotation,
      scale: scale * sides[side].small,
      anchorX: '50%',
      anchorY: '50%',
      inLayout: false,
      visible: false,
    };
    const arrow = assign(new Arrow(), looks as Partial<Arrow>).on('tap', () => this.turn(side));
    this.made[side] = arrow;
    return arrow;
  }

  /** Other looks from now on; what is left out stays. */
  change(looks: ArrowLooks): void {
    this.looks = { ...this.looks, ...looks };
    const { source, turn = 0 } = this.looks;
    for (const [side, arrow] of Object.entries(this.made)) {
      arrow.rotation = sides[side as Side].rotation + turn;
      if (source) arrow.face = source;
    }
    this.update();
  }

  /** A screen that opens is still being filled: asking now where its contents end would arrange it twice. */
  private updateLater(): void {
    App.TimerManager.doFrame(1, 1, this.update, this);
  }

  /** Shows the arrows as the contents stand now. */
  update(): void {
    const { scroller, looks } = this;
    const { parent } = scroller;
    if (!parent || !scroller.onStage) return;
    const { beyond } = scroller;
    for (const side of sideNames) {
      if (!isMore(beyond[side])) {
        const known = this.made[side];
        if (known) known.visible = false;
        continue;
      }
      const arrow = this.arrow(side);
      if (arrow.parent !== parent) parent.add(arrow);
      arrow.visible = true;
      const { across, down, out } = sides[side];
      const inset = -out - (looks.outwards ?? 0) / 2;
      const [right, lower] = looks.offsets?.[side] ?? [0, 0];
      const { x, y, width, height } = scroller;
      arrow.x = x + width / 2 + across * (width / 2 - inset) + right;
      arrow.y = y + height / 2 + down * (height / 2 - inset) + lower;
    }
  }

  private turn(side: Side): void {
    const { scroller } = this;
    const { across, down } = sides[side];
    scroller.halt();
    if (across) scroller.scrollX += across * scroller.width;
    if (down) scroller.scrollY += down * scroller.height;
    this.turned?.();
  }

  /** For lists that are taken away while their screen stays. */
  destroy(): void {
    this.scroller.offAll(this);
    this.scroller.contents.offAll(this);
    App.TimerManager.removeAll(this);
    for (const arrow of Object.values(this.made)) arrow.destroy();
  }
}
