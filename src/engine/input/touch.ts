import { clock } from '../clock.ts';
import { Group } from '../display/Group.ts';
import type { Part } from '../display/Part.ts';
import { Point } from '../pixi.ts';

/** A finger on the stage. It is told to the part under it, and then to each part that holds that one. */
export interface TouchEvent {
  readonly target: Part;
  /** In the stage's units. */
  readonly stageX: number;
  readonly stageY: number;
  /** The touched point within `target`. */
  readonly localX: number;
  readonly localY: number;
  /** Tells fingers apart. */
  readonly finger: number;
  /** The part that has captured the finger. */
  readonly owner: Part | undefined;
  /** Parts further out do not hear of it. */
  stop(): void;
  /**
   * From now on the finger belongs to that part, wherever it goes: a scroll, a slider's knob. What it pressed is let go
   * without a tap.
   */
  capture(part: Part): void;
}

export type TouchType = 'touchBegin' | 'touchMove' | 'touchEnd' | 'touchReleaseOutside' | 'tap';

interface Found {
  readonly part: Part;
  readonly x: number;
  readonly y: number;
}

/** The topmost part that takes a touch at a point given in the coordinates of its parent. */
function find(part: Part, x: number, y: number, ignored?: Part): Found | undefined {
  if (!part.visible || part === ignored) return undefined;
  const { node } = part;
  node.updateLocalTransform();
  const local = node.localTransform.applyInverse(new Point(x, y));
  if (part instanceof Group && part.touchChildren) {
    if (part.clip && !part.contains(local.x, local.y)) return undefined;
    for (let at = part.children.length - 1; at >= 0; at--) {
      const found = find(part.children[at] as Part, local.x, local.y, ignored);
      if (found) return found;
    }
  }
  return part.takesTouch(local.x, local.y) ? { part, x: local.x, y: local.y } : undefined;
}

/** The part that a finger would touch at a point of the stage, if `ignored` and all that it holds were not there. */
export const touchedAt = (root: Group, stageX: number, stageY: number, ignored?: Part): Part | undefined =>
  find(root, stageX, stageY, ignored)?.part;

const isWithin = (part: Part | undefined, holder: Part): boolean =>
  part !== undefined && (part === holder || isWithin(part.parent, holder));

/** Whether a touch there went to the part, to something on it, or to what it lies on. */
export const hasReached = (root: Group, touched: Part, part: Part): boolean =>
  isWithin(touched, part) || (touched !== root && isWithin(part, touched));

/** Whether a finger on the stage would reach the part there, with nothing else above it. */
export function isFree(root: Group, part: Part, stageX: number, stageY: number): boolean {
  const touched = touchedAt(root, stageX, stageY);
  return touched !== undefined && hasReached(root, touched, part);
}

/** Where a point of the stage lies within a part. */
export function toLocal(part: Part, stageX: number, stageY: number): Point {
  const outer = part.parent ? toLocal(part.parent, stageX, stageY) : new Point(stageX, stageY);
  part.node.updateLocalTransform();
  return part.node.localTransform.applyInverse(outer);
}

/** Where a point of a part lies on the stage. */
export function toStage(part: Part, x = 0, y = 0): Point {
  let point = new Point(x, y);
  for (let at: Part | undefined = part; at; at = at.parent) {
    at.settle();
    at.node.updateLocalTransform();
    point = at.node.localTransform.apply(point);
  }
  return point;
}

const nowhere = { x: Number.NaN, y: Number.NaN };

/** Follows the fingers on one stage. */
export class Touches {
  private readonly pressed = new Map<number, Part>();
  private readonly owners = new Map<number, Part>();
  /** When a finger last came or went, by the clock. */
  lastAt = Number.NEGATIVE_INFINITY;
  /** Where that was; nowhere once the player has moved something: what lies there now is no surprise to him. */
  lastSpot = nowhere;

  constructor(private readonly root: Group) {}

  /** Whether a finger lies on the stage. */
  get isDown(): boolean {
    return this.pressed.size + this.owners.size > 0;
  }

  /** Whether a finger moves a map, a list or a knob. */
  get isDragging(): boolean {
    return this.owners.size > 0;
  }

  begin(x: number, y: number, finger = 0): void {
    this.lastAt = clock.now();
    this.lastSpot = { x, y };
    const found = this.at(x, y);
    // A mouse may be let go where the window does not hear of it.
    this.owners.delete(finger);
    this.pressed.set(finger, found.part);
    this.tell('touchBegin', found.part, x, y, finger);
  }

  move(x: number, y: number, finger = 0): void {
    this.tell('touchMove', this.owners.get(finger) ?? this.at(x, y).part, x, y, finger);
  }

  end(x: number, y: number, finger = 0): void {
    this.lastAt = clock.now();
    const owner = this.owners.get(finger);
    this.lastSpot = owner ? nowhere : { x, y };
    const part = owner ?? this.at(x, y).part;
    const begun = this.pressed.get(finger);
    this.pressed.delete(finger);
    this.tell('touchEnd', part, x, y, finger);
    this.owners.delete(finger);
    if (owner) return;
    if (begun && begun === part) this.tell('tap', part, x, y, finger);
    else if (begun?.onStage) this.tell('touchReleaseOutside', begun, x, y, finger);
  }

  /** The device took the finger away: what it pressed or moved is let go without a tap. */
  cancel(finger: number): void {
    const begun = this.owners.get(finger) ?? this.pressed.get(finger);
    this.owners.delete(finger);
    this.pressed.delete(finger);
    if (begun?.onStage) this.tell('touchReleaseOutside', begun, Number.NaN, Number.NaN, finger);
  }

  /** The part that has captured a finger. */
  ownerOf(finger: number): Part | undefined {
    return this.owners.get(finger);
  }

  capture(finger: number, part: Part): void {
    const begun = this.pressed.get(finger);
    this.lastSpot = nowhere;
    this.pressed.delete(finger);
    this.owners.set(finger, part);
    if (begun !== part && begun?.onStage) this.tell('touchReleaseOutside', begun, Number.NaN, Number.NaN, finger);
  }

  /**
   * The wheel of a mouse turned over this point: the innermost part that can scroll by it does. Where nothing goes up and
   * down, it moves what goes to the side.
   */
  wheel(x: number, y: number, across: number, down: number): void {
    const { lastSpot } = this;
    const { part } = this.at(x, y);
    // First: rows come as it scrolls.
    this.lastSpot = nowhere;
    for (const [toSide, toFoot] of [
      [across, down],
      [down, 0],
    ] as const)
      for (let at: Part | undefined = part; at; at = at.parent) if (at.wheeled(toSide, toFoot)) return;
    this.lastSpot = lastSpot;
  }

  /** The part that a touch at this point would reach. */
  partAt(x: number, y: number): Part {
    return this.at(x, y).part;
  }

  private at(x: number, y: number): Found {
    this.root.settle();
    return find(this.root, x, y) ?? { part: this.root, x, y };
  }

  private tell(type: TouchType, target: Part, stageX: number, stageY: number, finger: number): void {
    const event = new Told(target, stageX, stageY, finger, this);
    if (type === 'tap') for (let at: Part | undefined = target; at; at = at.parent) at.emit('beforeTap', event);
    for (let at: Part | undefined = target; at && !event.isStopped; at = at.parent) at.touched(type, event);
  }
}

/** A finger that drags a map is told of in every frame, so an event works out only what is asked for. */
class Told implements TouchEvent {
  isStopped = false;
  private local: Point | undefined;

  constructor(
    readonly target: Part,
    readonly stageX: number,
    readonly stageY: number,
    readonly finger: number,
    private readonly touches: Touches,
  ) {}

  private get point(): Point {
    this.local ??= toLocal(this.target, this.stageX, this.stageY);
    return this.local;
  }
  get localX(): number {
    return this.point.x;
  }
  get localY(): number {
    return this.point.y;
  }
  get owner(): Part | undefined {
    return this.touches.ownerOf(this.finger);
  }

  // Listeners take these out of the event.
  readonly stop = (): void => {
    this.isStopped = true;
  };
  readonly capture = (part: Part): void => this.touches.capture(this.finger, part);
}
