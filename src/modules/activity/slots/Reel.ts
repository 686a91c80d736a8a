import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { SlotUtil, signs } from './SlotUtil.ts';

/** Pictures of the signs by their numbers. */
export type SignPictures = Readonly<Record<number, string>>;

/** How the signs of a strip stand: above the first one, between them, and the height of all. */
interface Strip {
  readonly top: number;
  readonly gap: number;
  readonly height: number;
}

/** At rest the first strip begins above the window, which shows its second sign. */
const start = -131;
const sharp: Strip = { top: 25, gap: 66, height: 552 };
const blurred: Strip = { top: -46, gap: -80, height: 704 };
const width = 82;

const order = [1, 2, 3, 4] as const;
/** Milliseconds: it gathers speed, runs, and comes to rest. */
const times = { quick: 1001, run: 1800, round: 800, settle: 2300 } as const;

/** One reel: two equal strips, one above the other, so that it runs on without a seam. */
class Reel extends Group {
  map: SignPictures = {};
  qmap: SignPictures = {};
  private readonly strips = [0, 1].map(() => this.add(new Group()));
  private readonly cells = this.strips.map((strip) => order.map(() => strip.add(new Image())));
  private strip = sharp;
  private moved = 0;

  /** How far the strips have run, in lengths of one. */
  get way(): number {
    return this.moved;
  }
  set way(way: number) {
    this.moved = way;
    // After whole lengths the upper strip stands where the lower one began.
    const shift = way > 0 ? way - Math.ceil(way) + 1 : 0;
    for (const [at, strip] of this.strips.entries()) strip.y = start + (shift - at) * this.strip.height;
  }

  private show(pictures: SignPictures, strip: Strip, shown: readonly number[] = order): void {
    this.strip = strip;
    const { top, gap, height } = strip;
    const cell = (height - top - gap * (signs - 1)) / signs;
    for (const each of this.cells)
      for (const [place, sign] of each.entries())
        assign(sign, {
          source: pictures[shown[place] ?? 0] ?? '',
          x: 0,
          y: top + place * (cell + gap),
          width,
          height: cell,
        });
    this.way = 0;
  }

  rest(): void {
    Tween.remove(this);
    this.show(this.map, sharp);
  }

  /** Runs after a moment, and comes to rest on the sign that `result` tells then. */
  run(delay: number, result: () => number): void {
    Tween.remove(this);
    Tween.get(this)
      .wait(delay)
      .set({ way: 0 })
      .to({ way: 1 }, times.quick, Ease.quintIn)
      .call(() => this.show(this.qmap, blurred))
      .to({ way: times.run / times.round }, times.run)
      .call(() => {
        const sign = result();
        const [above, below, last] = SlotUtil.getSlotById(sign);
        this.show(this.map, sharp, [above, sign, below, last]);
      })
      .to({ way: 1 }, times.settle, Ease.quintOut);
  }

  override destroy(): void {
    Tween.remove(this);
    super.destroy();
  }
}

registerClass('Reel', Reel);

export const reel = leaf<Reel>('Reel');
