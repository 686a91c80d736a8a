import type { TouchEvent, TouchType } from '../input/touch.ts';
import type { Container } from '../pixi.ts';
import { Anchored } from './Anchored.ts';
import type { Group } from './Group.ts';
import { copyMarks, setMark } from './marks.ts';
import { giveBack, goneNode } from './spareNodes.ts';
import { waitingLabels } from './waitingLabels.ts';

/** Grows when something that stands on the stage may have come into view or gone out of it. */
let changesOfSight = 0;

/** A distance in the stage's units, or a share of the parent such as '50%'. */
export type Length = number | `${number}%`;

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** What every part can tell. Controls add theirs by declaration merging. */
export interface PartEvents {
  touchBegin: TouchEvent;
  touchMove: TouchEvent;
  /** The finger was lifted over this part. */
  touchEnd: TouchEvent;
  /** The finger that began here was lifted elsewhere, or the touch became a scroll. */
  touchReleaseOutside: TouchEvent;
  /** Begun and ended here, without a scroll in between. */
  tap: TouchEvent;
  /** A tap here or on a part within, told before anybody acts on it. Listening to it makes no part take touches. */
  beforeTap: TouchEvent;
  /** The part is now on the stage, with all that holds it. */
  added: undefined;
  removed: undefined;
  /** The part was given another size. */
  resize: undefined;
}

/** What a layout leaves open is absent. */
interface Wish {
  readonly width: number | undefined;
  readonly height: number | undefined;
}

interface Natural {
  readonly forWidth: number | undefined;
  readonly forHeight: number | undefined;
  readonly size: Size;
}

const touches: ReadonlySet<string> = new Set(['touchBegin', 'touchMove', 'touchEnd', 'touchReleaseOutside', 'tap']);

export const lengthOf = (length: Length | undefined, whole: number | undefined): number | undefined => {
  if (typeof length === 'number' || length === undefined) return length;
  return whole === undefined ? undefined : (Number.parseFloat(length) / 100) * whole;
};

const limited = (value: number, least = 0, most = Number.POSITIVE_INFINITY) => Math.max(least, Math.min(most, value));

/**
 * Whatever stands on the stage. A part has a box, which its parent gives it: from its anchors (`left` to `centerY`), its
 * wished size and its natural one; without anchors it stays at `x` and `y`. Sizes are worked out when they are next
 * needed, so any number of changes costs one pass.
 */
export abstract class Part extends Anchored<PartEvents> {
  /** What the drawing library draws for this part. Nothing outside `engine/` touches it. */
  node: Container;
  parent: Group | undefined;
  /** Name in the layout. */
  name = '';

  /**
   * Absent: the part takes touches while it listens to one. True: always, so nothing below it does. False: never; what it
   * holds still may.
   */
  touchEnabled: boolean | undefined;
  /** The wished size; absent: the natural one. */
  protected wishedWidth: Length | undefined;
  protected wishedHeight: Length | undefined;
  protected boxWidth = 0;
  protected boxHeight = 0;
  /** True while the box has to be worked out again. */
  protected dirty = true;
  /** True from `added` to `removed`. */
  onStage = false;

  private anchorAtX: Length = 0;
  private anchorAtY: Length = 0;
  /** Natural sizes by what was given; several, because a holder asks first without and then with a width. */
  protected natural: Natural[] | undefined;
  private greyed = false;
  private wasSeen = true;
  /** What `changesOfSight` was then. */
  private lookedAt = -1;

  constructor(node: Container) {
    super();
    this.node = node;
  }

  // ---- place ----

  get x(): number {
    this.settle();
    return this.node.position.x;
  }
  set x(value: number) {
    if (this.node.position.x === value) return;
    this.node.position.x = value;
    if (this.inLayout) this.parent?.childMoved();
  }

  get y(): number {
    this.settle();
    return this.node.position.y;
  }
  set y(value: number) {
    if (this.node.position.y === value) return;
    this.node.position.y = value;
    if (this.inLayout) this.parent?.childMoved();
  }

  /** Sets `x` and `y` at once: half the work for what moves in every frame. */
  standAt(x: number, y: number): void {
    this.node.position.set(x, y);
    if (this.inLayout) this.parent?.childMoved();
  }

  get width(): number {
    this.settle();
    return this.boxWidth;
  }
  set width(value: Length | undefined) {
    if (value === this.wishedWidth) return;
    this.wishedWidth = value;
    this.invalidate();
  }

  get height(): number {
    this.settle();
    return this.boxHeight;
  }
  set height(value: Length | undefined) {
    if (value === this.wishedHeight) return;
    this.wishedHeight = value;
    this.invalidate();
  }

  /** The point of the part that `x` and `y` place, and round which it is scaled and turned. */
  get anchorX(): Length {
    return this.anchorAtX;
  }
  set anchorX(value: Length) {
    if (value === this.anchorAtX) return;
    this.anchorAtX = value;
    this.invalidate();
  }

  get anchorY(): Length {
    return this.anchorAtY;
  }
  set anchorY(value: Length) {
    if (value === this.anchorAtY) return;
    this.anchorAtY = value;
    this.invalidate();
  }

  // ---- looks ----

  get scaleX(): number {
    return this.node.scale.x;
  }
  set scaleX(value: number) {
    this.node.scale.x = value;
  }

  get scaleY(): number {
    return this.node.scale.y;
  }
  set scaleY(value: number) {
    this.node.scale.y = value;
  }

  /** Both scales. The layout does not see them: neighbours stay where they are. */
  get scale(): number {
    return this.node.scale.x;
  }
  set scale(value: number) {
    this.node.scale.set(value);
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.node.angle;
  }
  set rotation(value: number) {
    this.node.angle = value;
  }

  get alpha(): number {
    return this.node.alpha;
  }
  set alpha(value: number) {
    this.node.alpha = value;
  }

  get visible(): boolean {
    return this.node.visible;
  }
  set visible(value: boolean) {
    if (this.node.visible === value) return;
    this.node.visible = value;
    changesOfSight++;
    if (value && this.onStage) waitingLabels.lookAgain();
    if (this.inLayout && !this.keepsRoom) this.parent?.invalidate();
  }

  /** Something stands before the whole part: it is not drawn, but counts as visible. */
  get covered(): boolean {
    return !this.node.renderable;
  }
  set covered(value: boolean) {
    this.node.renderable = !value;
    changesOfSight++;
    if (!value) waitingLabels.lookAgain();
  }

  /**
   * Whether it and all that hold it are visible and not covered. Each keeps its answer until something changes: this is asked
   * for dozens of parts in every frame.
   */
  get isSeen(): boolean {
    if (this.onStage && this.lookedAt === changesOfSight) return this.wasSeen;
    this.lookedAt = changesOfSight;
    const { visible, renderable } = this.node;
    this.wasSeen = visible && renderable && (this.parent?.isSeen ?? true);
    return this.wasSeen;
  }

  /** Multiplied with the part's colours, and with those of its children. */
  get tint(): number {
    return Number(this.node.tint);
  }
  set tint(value: number) {
    this.node.tint = value;
  }

  /** Without colour: what can't be used, or is not owned. */
  get grey(): boolean {
    return this.greyed;
  }
  set grey(value: boolean) {
    this.greyed = value;
    setMark(this.node, 'grey', value);
  }

  /** Added to what is below it, as light is. */
  set glowing(value: boolean) {
    setMark(this.node, 'glow', value);
  }

  // ---- size ----

  override invalidate(): void {
    this.natural = undefined;
    if (this.dirty && (!this.parent || this.parent.dirty)) return;
    this.dirty = true;
    this.parent?.contentChanged();
  }

  /** The natural size where one or both sides are already fixed. */
  measure(width?: number, height?: number): Size {
    for (const known of this.natural ?? [])
      if (known.forWidth === width && known.forHeight === height) return known.size;
    const size = this.measureContent(width, height);
    this.natural ??= [];
    // A width that changes with every frame must not pile up.
    if (this.natural.length >= 8) this.natural.shift();
    this.natural.push({ forWidth: width, forHeight: height, size });
    return size;
  }

  /** True if some parent has asked for the natural size, so that it matters where children stand. */
  protected get wasMeasured(): boolean {
    return this.natural !== undefined;
  }

  protected abstract measureContent(width: number | undefined, height: number | undefined): Size;

  /** Size that the part wishes within a parent of that size; a side without wish is absent. */
  wished(parentWidth: number | undefined, parentHeight: number | undefined): Wish {
    return { width: this.widthIn(parentWidth), height: this.heightIn(parentHeight) };
  }

  widthIn(parentWidth: number | undefined): number | undefined {
    const width = lengthOf(this.wishedWidth, parentWidth);
    return width === undefined ? undefined : limited(width, this.minWidth, this.maxWidth);
  }

  heightIn(parentHeight: number | undefined): number | undefined {
    const height = lengthOf(this.wishedHeight, parentHeight);
    return height === undefined ? undefined : limited(height, this.minHeight, this.maxHeight);
  }

  /** The size for the sides that are not fixed yet. */
  sized(width: number | undefined, height: number | undefined): Size {
    if (width !== undefined && height !== undefined) return { width, height };
    const natural = this.measure(width, height);
    const fitted = width ?? limited(natural.width, this.minWidth, this.maxWidth);
    // What `maxWidth` makes narrower may wrap, and is higher then.
    const isNarrowed = width === undefined && height === undefined && fitted < natural.width;
    const needed = isNarrowed ? this.measure(fitted).height : natural.height;
    return { width: fitted, height: height ?? limited(needed, this.minHeight, this.maxHeight) };
  }

  /** Called by the parent: where the upper left corner stands (absent: where it is) and how large the part is. */
  arrange(left: number | undefined, top: number | undefined, width: number, height: number): void {
    const resized = width !== this.boxWidth || height !== this.boxHeight;
    this.boxWidth = width;
    this.boxHeight = height;
    if (resized || this.dirty) {
      this.dirty = false;
      this.node.pivot.set(lengthOf(this.anchorAtX, width) ?? 0, lengthOf(this.anchorAtY, height) ?? 0);
      this.arranged(width, height);
    }
    const { pivot, position } = this.node;
    if (left !== undefined) position.x = left + pivot.x;
    if (top !== undefined) position.y = top + pivot.y;
    if (resized) this.emit('resize');
  }

  /** The box is known: place what is inside. */
  protected arranged(_width: number, _height: number): void {}

  /** Works out all sizes that are still open, from the outermost holder down on which they depend. */
  settle(): void {
    let top: Part = this;
    let open = this.dirty;
    while (top.parent && !top.parent.isLoose) {
      top = top.parent;
      open ||= top.dirty;
    }
    // A step that was put off may come when its screen is gone.
    if (open && !this.node.destroyed) top.arrangeAsRoot();
  }

  /** For a holder that places nothing: works out the part's box if that is open, and leaves it where it is. */
  arrangeAlone(): void {
    if (this.dirty) this.arrangeAsRoot();
  }

  protected arrangeAsRoot(): void {
    const { width, height } = this.wished(undefined, undefined);
    const size = this.sized(width, height);
    this.arrange(undefined, undefined, size.width, size.height);
  }

  // ---- touch ----

  /** Whether a finger at this point of the part is meant for it. */
  takesTouch(x: number, y: number): boolean {
    const takes = this.touchEnabled ?? [...touches].some((type) => this.hears(type as keyof PartEvents));
    return takes && this.contains(x, y);
  }

  /** A finger did something here or on a part within. Controls act on it before anybody else hears of it. */
  touched(type: TouchType, event: TouchEvent): void {
    this.emit(type, event);
  }

  /** A mouse shows that a click on it does something. */
  get clickable(): boolean {
    return this.hears('tap');
  }
  /** For lists: a click on a row does something. */
  get rowsClickable(): boolean {
    return false;
  }
  /** One of a list's rows. */
  get isRow(): boolean {
    return false;
  }

  /** The wheel of a mouse turned over this part, by so many units. True: it scrolled. */
  wheeled(_across: number, _down: number): boolean {
    return false;
  }

  contains(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.boxWidth && y < this.boxHeight;
  }

  // ---- life ----

  /** Called when the part comes onto the stage or leaves it, for it and all it holds. */
  setOnStage(onStage: boolean): void {
    if (this.onStage === onStage) return;
    this.onStage = onStage;
    // Nobody else need look again: effects come and go in nearly every frame of a battle.
    this.lookedAt = -1;
    this.emit(onStage ? 'added' : 'removed');
  }

  /** Called when a group has taken the part in. */
  joined(): void {}

  removeFromParent(): void {
    this.parent?.remove(this);
  }

  /** Puts another node in the place of this one, when the part is drawn in another way from now on. */
  protected replaceNode(node: Container): void {
    const old = this.node;
    if (node === old) return;
    node.position.copyFrom(old.position);
    node.scale.copyFrom(old.scale);
    node.pivot.copyFrom(old.pivot);
    node.angle = old.angle;
    node.alpha = old.alpha;
    node.visible = old.visible;
    node.tint = old.tint;
    copyMarks(old, node);
    if (old.parent) old.parent.addChildAt(node, old.parent.getChildIndex(old));
    old.removeFromParent();
    this.node = node;
    giveBack(old);
  }

  /** Frees the part for good. Whoever holds it lets go of it first. */
  destroy(): void {
    this.removeFromParent();
    this.offAll();
    const { node } = this;
    this.node = goneNode;
    giveBack(node);
  }
}
