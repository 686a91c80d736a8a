import { assign } from '../assign.ts';
import { Group } from '../display/Group.ts';
import { type Stage, stageOf } from '../display/Stage.ts';
import type { TouchEvent, TouchType } from '../input/touch.ts';
import type { Axis } from './Axis.ts';
import { Drag } from './Drag.ts';
import { Holder } from './Holder.ts';
import { Motion } from './Motion.ts';
import { ScrollBar } from './ScrollBar.ts';

declare module '../display/Part.ts' {
  interface PartEvents {
    /** The contents of a scroller moved, by hand or by code. */
    scroll: undefined;
    /** The contents have come to rest after a drag, a throw or a glide. */
    scrollEnd: undefined;
  }
}

/** Jumps by code after which more are to be expected. */
const fewJumps = 5;

export type Direction = 'vertical' | 'horizontal' | 'both' | 'none';

/**
 * A view of contents that may be larger than it. What is put into it goes into `contents`, a group that moves as a whole;
 * `flow`, `gap` and the like are those of the contents.
 */
export class Scroller<Contents extends Group = Group> extends Holder<Contents> {
  /** Thin bars at the edges: while it moves, always or never. */
  bars: 'moving' | 'always' | 'never' = 'moving';
  /** False: contents show beyond the view's edges too. A map that fills the screen needs no clip, which costs time. */
  cuts = true;
  /** True: code may place the contents beyond their ends, from where a finger brings them back. */
  strays = false;
  private readonly motion = new Motion(
    () => this.place(),
    () => this.rested(),
  );
  private readonly finger = new Drag(this, this.motion);
  private stage: Stage | undefined;
  private jumps = 0;
  private way: Direction | undefined;
  private shownBars: readonly [across: ScrollBar, down: ScrollBar] | undefined;

  constructor(contents: Contents = new Group() as Contents) {
    super(contents);
  }

  // ---- how it scrolls ----

  protected get sideways(): boolean {
    return this.flow === 'row';
  }

  /** The direction in which the contents scroll; by default that of their flow. */
  get direction(): Direction {
    return this.way ?? (this.sideways ? 'horizontal' : 'vertical');
  }
  set direction(value: Direction) {
    this.way = value;
    this.invalidate();
  }

  /** False: the contents stop dead at their ends. */
  set bounces(value: boolean) {
    this.motion.across.bounces = value;
    this.motion.down.bounces = value;
  }

  /** False: what is let go stays where it is. */
  set throws(value: boolean) {
    this.motion.throws = value;
  }

  /** True: also contents that fit into the view can be pulled, for those who load more at the end. */
  set pullsAlways(value: boolean) {
    this.motion.pullsAlways = value;
  }

  // ---- position ----

  /**
   * How far the contents have moved; setting it moves them at once. While they are pulled over an end it is negative or
   * beyond `most…`.
   */
  get scrollX(): number {
    return this.position(this.motion.across);
  }
  set scrollX(value: number) {
    if (this.node.destroyed) return;
    this.jump(this.motion.across, value);
    this.place();
  }

  get scrollY(): number {
    return this.position(this.motion.down);
  }
  set scrollY(value: number) {
    if (this.node.destroyed) return;
    this.jump(this.motion.down, value);
    this.place();
  }

  get contentWidth(): number {
    this.settle();
    return this.motion.across.content;
  }

  get contentHeight(): number {
    this.settle();
    return this.motion.down.content;
  }

  /** The farthest positions. */
  get mostX(): number {
    this.settle();
    return this.motion.across.most;
  }

  get mostY(): number {
    this.settle();
    return this.motion.down.most;
  }

  /** How far the contents reach beyond each edge of the view. */
  get beyond(): Readonly<Record<'up' | 'down' | 'left' | 'right', number>> {
    this.settle();
    const { across, down } = this.motion;
    return {
      up: down.position,
      down: down.most - down.position,
      left: across.position,
      right: across.most - across.position,
    };
  }

  /** Sets both positions with one `scroll` event: nobody sees the point between. */
  jumpTo(x: number, y: number): void {
    if (this.node.destroyed) return;
    this.jump(this.motion.across, x);
    this.jump(this.motion.down, y);
    this.place();
  }

  /** A throw or a glide ends where it is, with `scrollEnd` in the next frame. A finger keeps its hold. */
  stopThrow(): void {
    this.motion.across.hold();
    this.motion.down.hold();
  }

  /** Glides there; `scrollEnd` tells when it has arrived. A finger may stop it. */
  glideTo({ x, y }: { readonly x?: number; readonly y?: number }): void {
    if (this.node.destroyed) return;
    this.settle();
    this.motion.glideTo(x, y);
  }

  /** True from the first movement by a finger, a throw or a glide until `scrollEnd`. */
  get moving(): boolean {
    return this.motion.active;
  }

  /** Ends any movement at once, within the contents' ends. */
  stop(): void {
    if (this.halt()) this.emit('scrollEnd');
  }

  /**
   * As `stop`, without `scrollEnd`: for who moves the contents elsewhere and tells of the end there. False: nothing
   * moved.
   */
  halt(): boolean {
    this.finger.forget();
    if (!this.motion.stop()) return false;
    this.place();
    this.fadeBars();
    return true;
  }

  private position(axis: Axis): number {
    this.settle();
    return axis.position;
  }

  private jump(axis: Axis, value: number): void {
    // Where the contents begin is known without arranging them, and opening screens want no more.
    if (value > 0 || this.strays) this.settle();
    // Before it is on the stage nobody knows how far it goes: the wish is kept.
    axis.jumpTo(this.strays ? value : this.onStage ? axis.inside(value) : Math.max(0, value));
  }

  private place(): void {
    // A screen may be destroyed while its list still glides.
    if (this.node.destroyed) {
      this.motion.stop();
      return;
    }
    const { position } = this.contents.node;
    const { across, down } = this.motion;
    // The contents move by whole pixels: texts are painted for where they stand, and would be blurred between two of
    // them.
    const pixels = this.stage?.density ?? 1;
    const x = 0 - Math.round(across.position * pixels) / pixels;
    const y = 0 - Math.round(down.position * pixels) / pixels;
    if (position.x === x && position.y === y) return;
    position.set(x, y);
    // From now on moving the contents costs nothing, however much stands in them. A screen that opens only puts them where they
    // begin: a layer would have it put together twice.
    if (this.motion.active || this.strays || ++this.jumps > fewJumps) this.contents.ownLayer = true;
    if (this.motion.active) this.showBars();
    this.emit('scroll');
  }

  private fadeBars(): void {
    if (this.bars === 'moving') for (const bar of this.shownBars ?? []) bar.fade();
  }

  private rested(): void {
    if (this.node.destroyed) return;
    this.fadeBars();
    this.emit('scrollEnd');
  }

  private showBars(): void {
    if (this.bars === 'never') return;
    const { across, down } = this.motion;
    this.shownBars ??= [this.addAbove(new ScrollBar(across, 'x')), this.addAbove(new ScrollBar(down, 'y'))];
    this.shownBars[0].follow(this.boxHeight);
    this.shownBars[1].follow(this.boxWidth);
  }

  // ---- for the lists within ----

  /** Whether it scrolls to the side, or else up and down. */
  moves(sideways: boolean): boolean {
    return this.direction === 'both' || this.direction === (sideways ? 'horizontal' : 'vertical');
  }

  /** The stretch of the contents that is in view, as far as is known while they are being arranged. */
  view(sideways: boolean): readonly [from: number, to: number] {
    const { position, view } = sideways ? this.motion.across : this.motion.down;
    return [position, position + view];
  }

  /** The contents grew or shrank before the view: what is seen there stays in its place. */
  shift(sideways: boolean, distance: number): void {
    if (distance === 0) return;
    (sideways ? this.motion.across : this.motion.down).shift(distance);
    this.place();
  }

  // ---- layout ----

  protected override arranged(width: number, height: number): void {
    const { contents, motion, direction } = this;
    const { across, down } = motion;
    motion.ways = { across: this.moves(true), down: this.moves(false) };
    const wish = contents.wished(width, height);
    const size = contents.sized(
      wish.width ?? (motion.ways.across ? undefined : width),
      wish.height ?? (motion.ways.down ? undefined : height),
    );
    assign(across, { view: width, content: size.width });
    assign(down, { view: height, content: size.height });
    if (this.onStage && !motion.active && !this.strays)
      for (const axis of [across, down]) axis.position = axis.inside(axis.position);
    contents.arrange(undefined, undefined, Math.max(size.width, width), Math.max(size.height, height));
    this.place();
    // What fits needs no clip, which costs as much as a whole row; and what glows at its edges is not cut off.
    // By the axes, not by `size`: rows that turned out longer have arranged it all once more by now.
    const overflows = across.content > width || down.content > height;
    this.clip = this.cuts && direction !== 'none' && (motion.pullsAlways || overflows);
    this.drawClip();
    if (this.bars === 'always') this.showBars();
  }

  // ---- touch ----

  override takesTouch(x: number, y: number): boolean {
    return (this.direction !== 'none' && this.touchEnabled !== false && this.contains(x, y)) || super.takesTouch(x, y);
  }

  override touched(type: TouchType, event: TouchEvent): void {
    if (this.direction !== 'none') this.finger.touched(type, event);
    super.touched(type, event);
  }

  override wheeled(across: number, down: number): boolean {
    return this.motion.turn(across, down);
  }

  override setOnStage(onStage: boolean): void {
    // Silently: whoever takes a screen away does not wait for the end of a throw.
    if (!onStage) this.motion.stop();
    else this.invalidate();
    this.stage = onStage ? stageOf(this) : undefined;
    super.setOnStage(onStage);
  }
}
