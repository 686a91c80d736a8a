import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { KingBattleConfig } from '../KingBattleConfig.ts';
import type { RiseFrom } from '../KingBattleModel.ts';

const [lit, dark] = ['v1_img_jsstar_liang_b_png', 'v1_img_jsstar_hei_b_png'];
const landing = 'plix_wzdj_zjxx_001';
const effect = { animation: 'bf', fromMiddle: true };
const [width, height, step] = [40, 39, 46];

/** The stars of a segment, of which the player has some. */
class StarRow extends Group {
  override touchChildren = false;
  private readonly slots = this.add(assign(new Group(), { left: 0, right: 0, top: 0, bottom: 0 }));

  /** A segment without a next one has no stars. */
  show({ sg, star }: RiseFrom): void {
    const next = KingBattleConfig.getSegmentById(sg + 1);
    const count = next ? next.claim - 1 : 0;
    const { slots } = this;
    while (slots.children.length < count) slots.add(assign(new Image(), { width, height, centerY: 0 }));
    for (const slot of slots.children.slice(count)) slot.destroy();
    for (const [at, slot] of (slots.children as Image[]).entries())
      assign(slot, { source: at < star ? lit : dark, centerX: this.placeOf(at, count) });
  }

  private placeOf = (star: number, count: number): number => (star - (count - 1) / 2) * step;

  /** The star that was won flies to its place. */
  gain(old: RiseFrom, now: RiseFrom): void {
    this.show(old);
    const count = this.slots.children.length;
    if (now.star < 1 || now.star > count) return;
    const centerX = this.placeOf(now.star - 1, count);
    const star = assign(new Image(lit), {
      width,
      height,
      anchorX: '50%',
      anchorY: '50%',
      alpha: 0.5,
      scale: 20,
    });
    assign(this.add(star), { centerX: centerX + 70, centerY: -120 });
    tweenOf(star)
      .to({ centerX, centerY: 0, scale: 1, alpha: 1 }, 210)
      .call(() => {
        star.destroy();
        this.show(now);
        App.SkeletonUtils?.addUIEffect(this, landing, centerX, 0, 1, effect);
      });
  }
}

export const starRow = leaf(StarRow);
