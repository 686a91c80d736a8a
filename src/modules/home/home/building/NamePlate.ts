import { isUnder } from '#common/bars/covers.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';

/** Room beside the name, and the badge with the level, which overlaps the plate. */
const sides = 20;
const badge = { width: 40, overlap: 2 };
/** Sizes of the name. */
const [size, large] = [18, 22];
/** How much higher than the name the plate is. */
const above = 12;

/** The name of a building, with its level and what can be said of it in a sign. It hangs from the middle of its edge. */
export class NamePlate extends Group {
  override touchEnabled = false;
  override touchChildren = false;
  private readonly plate = this.put(new Image('ui/plate'), 0, 0);
  private readonly words = this.put(new Label('', 'c x b night'), 0, 0);
  private badge: { readonly ground: Part; readonly number: Label } | undefined;
  private arrow: Part | undefined;
  private lock: Part | undefined;

  /** How far the name with its level reaches to both sides of its middle. */
  private half = 0;

  constructor() {
    super();
    this.width = 0;
    this.height = 0;
    this.inLayout = false;
    this.isLarge = false;
  }

  /** The Palace has a larger one. */
  set isLarge(isLarge: boolean) {
    this.words.size = isLarge ? large : size;
    this.plate.height = this.words.height = this.words.size + above;
  }

  /** The lower edge. */
  get foot(): number {
    return this.words.size + above;
  }

  /** It hides as long as something lies over it. */
  giveWay(covers: readonly Rect[]): void {
    const { x, y, half, foot } = this;
    const box = { x: x - half, y, width: 2 * half, height: foot };
    this.alpha = isUnder(box, covers) ? 0 : 1;
  }

  private put<Child extends Part>(child: Child, x: number, y: number): Child {
    assign<Part>(child, { inLayout: false, x, y });
    return this.add(child);
  }

  private mark(source: string, scale: number): Part {
    return this.put(assign(new Image(source), { anchorX: '50%', anchorY: '50%', scale } as const), 0, 0);
  }

  /** `level` 0: it has none. */
  show(name: string, level: number, mayGrow: boolean): void {
    this.words.text = name;
    const width = this.words.measure().width + sides;
    this.half = Math.round((width + (level ? badge.width - badge.overlap : 0)) / 2);
    const left = -this.half;
    // The plate reaches under the badge.
    assign(this.plate, { x: left, width: width + (level ? 8 : 0) });
    assign(this.words, { x: left, width });
    this.showLevel(level, left + width - badge.overlap);
    if (mayGrow) this.arrow ??= this.mark('city/may-grow', 0.9);
    if (this.arrow) assign(this.arrow, { visible: mayGrow, x: left - 5, y: 13 });
  }

  private showLevel(level: number, x: number): void {
    if (level && !this.badge) {
      const ground = this.put(new Image('ui/panel-chosen'), 0, -1);
      const number = this.put(new Label('', 'c x b'), 0, -1);
      number.size = this.words.size;
      for (const part of [ground, number]) assign(part, { width: badge.width, height: this.foot + 2 });
      this.badge = { ground, number };
    }
    if (!this.badge) return;
    for (const part of Object.values(this.badge)) assign(part, { visible: level > 0, x });
    this.badge.number.text = level;
  }

  set hasLock(value: boolean) {
    if (value) this.lock ??= assign(this.mark('city/lock', 0.6), { y: -30 });
    if (this.lock) this.lock.visible = value;
  }
}
